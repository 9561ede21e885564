/*
 * Shows the first step of the authenticator set-up, with links to the stores that offer the app.
 * The platform selects the links through `ITEMS`, and a press passes the link to
 * `DeviceFunction.openLink`. The step keeps no state and does not check whether an app was
 * installed.
 */
import { IMAGE_SRC } from '#/constants/images';
import { AUTHENTICATOR_STORES } from '#/constants/settings';
import { useText } from '#/data/ui/useText';
import { SvImage, SvPressable, SvText, SvView } from '#/kit';
import { EnableGAFooter } from '#/layouts';
import { type OsName, osName } from '#/platform/appInfo';
import { GlobalStyles } from '#/theme/globalStyles';
import { DeviceFunction } from '#/utils/deviceFunction';
import { StepPage } from './StepPage';

const { GA } = IMAGE_SRC;
const { googlePlay, bazaar, appStore } = AUTHENTICATOR_STORES;

/**
 * `alt` is also the React key and the accessible name of the link. It has to be unique across both
 * lists, because the web joins them.
 */
const ANDROID = [
  { href: googlePlay, image: GA.GOOGLE_PLAY, alt: 'google play' },
  { href: bazaar, image: GA.BAZAR, alt: 'bazar' },
];
const IOS = [{ href: appStore, image: GA.APP_STORE, alt: 'app store' }];

/** Browsers show all stores, because the user's phone may be of either type. */
const ITEMS: Record<OsName, typeof ANDROID> = {
  android: ANDROID,
  ios: IOS,
  web: [...ANDROID, ...IOS],
};

/**
 * `ITEMS[osName]` needs no fallback, since the `Record` type demands an entry for each `OsName`.
 * Android gets two links, iOS one and the web three.
 */
const EnableGAFirstView = () => {
  const text = useText({ namespace: 'security' });
  return (
    <>
      <SvText variant="body1-regular" color="textSecondary">
        {text('gaSection.download')}
      </SvText>
      <SvView style={[GlobalStyles.flexRow, GlobalStyles.gp4, { flexWrap: 'wrap' }]}>
        {ITEMS[osName].map(({ href, image, alt }) => (
          <SvPressable
            key={alt}
            touchable
            role="link"
            aria-label={alt}
            onPress={() => void DeviceFunction.openLink(href)}
          >
            <SvImage source={image} width={140} height={40} />
          </SvPressable>
        ))}
      </SvView>
    </>
  );
};

export const EnableGAFirstScreen = () => (
  <StepPage footer={<EnableGAFooter step={1} />}>
    <EnableGAFirstView />
  </StepPage>
);

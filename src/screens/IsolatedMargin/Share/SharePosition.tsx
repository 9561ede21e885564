/*
 * Adds a share button that opens a sheet with a picture of the position, and passes that picture
 * on to be shared. The picture is an ordinary view on the sheet: a ref points to it, and
 * sharePicture receives the ref together with the pair's name.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvIconButton, SvModal } from '#/kit';
import { ConfirmModalLayout } from '#/layouts';
import type { IsolatedMarginPosition } from '#/models/isolatedMarginPosition';
import { GlobalStyles } from '#/theme/globalStyles';
import { useOneAtATime } from '#/utils/secondTap';
import { InWindow } from './InWindow';
import { SharePositionMainView } from './SharePositionMainView';
import { sharePicture } from './sharePicture';

/** As high as the "close position" button next to it. */
const SQUARE = { width: 32, height: 32, borderWidth: 1 };

/** A button that opens a picture of the position, which the user can share. */
export const SharePosition = ({ position }: { position: IsolatedMarginPosition }) => {
  // All hooks have to stay above the early return below, since `pnl` can change from `null` to a
  // number between renders.
  const text = useText({ namespace: 'isolatedMargin' });
  const { colors } = useAppTheme();
  const { open, onOpen, onClose } = useOpenClose();
  // Points to the View inside InWindow, beneath the scaling. That View has `collapsable={false}`
  // because Android may otherwise flatten a View without visual effect, and the ref would have no
  // native view to refer to.
  const picture = useRef<View>(null);
  // The English name of the pair is passed whatever the app's language is.
  const share = useOneAtATime(() => sharePicture(picture, position.pair.name.en));

  // Without a known profit or loss, the picture would show a wrong result.
  if (position.pnl === null) return null;
  // A closed position has no close button beside this one, so its share button is wide and has a
  // text; otherwise a square icon is enough. A profit of exactly 0 is a known result and gets this
  // far.
  return (
    <>
      {position.isClosed() ? (
        <SvButton2
          fullWidth
          variant="outlined"
          color="secondary"
          size="sm"
          endIcon="share"
          onPress={onOpen}
        >
          {text('share.share')}
        </SvButton2>
      ) : (
        <SvIconButton
          icon="share"
          variant="outlined"
          style={[SQUARE, { borderColor: colors.textPrimary }]}
          onPress={onOpen}
        />
      )}
      <SvModal noHeader enableDynamicSizing open={open} onClose={onClose}>
        <ConfirmModalLayout
          enableDynamicSizing
          style={GlobalStyles.pt4}
          contentStyle={GlobalStyles.alignItemsCenter}
          confirmSlot={
            <SvButton2
              fullWidth
              variant="outlined"
              color="secondary"
              endIcon="share"
              style={GlobalStyles.flexShrink}
              onPress={() => void share()}
            >
              {text('share.shareImage')}
            </SvButton2>
          }
        >
          <InWindow>
            <View ref={picture} collapsable={false}>
              <SharePositionMainView position={position} />
            </View>
          </InWindow>
        </ConfirmModalLayout>
      </SvModal>
    </>
  );
};

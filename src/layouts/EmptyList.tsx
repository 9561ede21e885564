/*
 * Shows a picture with a centred title where a list has no rows, and a second line below it if
 * there is a description.
 */
import { IMAGE_SRC } from '#/constants/images';
import { useText } from '#/data/ui/useText';
import { SvImage, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

const Line = ({ children }: { children: string }) => (
  <SvText variant="body1-regular" color="textSecondary" textAlign="center">
    {children}
  </SvText>
);

export const EmptyList = ({ text, description }: { text?: string; description?: string }) => {
  const t = useText();
  // An empty `text` falls back to the translated default too, which `??` would not do.
  const title = text || t('nothingFound');
  return (
    <SvView
      style={[
        GlobalStyles.center,
        GlobalStyles.p4,
        GlobalStyles.gp4,
        { paddingTop: 64, minHeight: 220 },
      ]}
    >
      <SvImage source={IMAGE_SRC.EMPTY_STATE} width={86} height={88} />
      {description ? (
        <SvView>
          <Line>{title}</Line>
          <Line>{description}</Line>
        </SvView>
      ) : (
        <Line>{title}</Line>
      )}
    </SvView>
  );
};

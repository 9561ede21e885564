/*
 * Explains, from top to bottom, how the identity selfie has to look: a title, a card with the
 * points the picture must meet, the commitment text and a sample picture. `isForeigner` switches
 * both the commitment text and the sample, so the wording and the picture fit the same document:
 * passport if true, national code if false.
 */
import { ImageSample } from '#/components/ImageSample/ImageSample';
import { IMAGE_SRC } from '#/constants/images';
import { useText } from '#/data/ui/useText';
import { SvCard, SvListItem, SvText, SvView } from '#/kit';
import { GlobalStyles } from '#/theme/globalStyles';

/**
 * Endings of the translation keys and also the React keys of the items: 2 shows
 * `pictureStructure.2`. A number added here needs a text in the `kyc` namespace.
 */
const POINTS = [1, 2, 3] as const;

/** Instructions for the photo of the user with an identity document and a written commitment. */
export const AuthSelfieExplanation = ({ isForeigner = false }: { isForeigner?: boolean }) => {
  const text = useText({ namespace: 'kyc' });
  return (
    <SvView style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp4]}>
      <SvText variant="body1-medium" color="textTitle">
        {text('baseDocTitle')}
      </SvText>
      <SvCard
        topRounded
        bottomRounded
        bgColor="backgroundPaper"
        style={[GlobalStyles.w100, GlobalStyles.gp2]}
      >
        <SvText variant="body2-medium">{text('pictureStructureTitle')}</SvText>
        <SvView style={[GlobalStyles.flexRow, { flexWrap: 'wrap', columnGap: 8 }]}>
          {POINTS.map((n) => (
            <SvListItem
              key={n}
              variant="simple"
              title={
                <SvText variant="subtitle2-regular" style={GlobalStyles.py1}>
                  {text(`pictureStructure.${n}`)}
                </SvText>
              }
            />
          ))}
        </SvView>
      </SvCard>
      <SvView style={[GlobalStyles.w100, GlobalStyles.gp2]}>
        <SvText variant="body2-medium">{text('commitmentTitle')}</SvText>
        <SvText textAlign="justify" color="textSecondary">
          {text(isForeigner ? 'commitmentForeignerText' : 'commitmentText')}
        </SvText>
      </SvView>
      <ImageSample
        source={IMAGE_SRC.KYC_SELFIE[isForeigner ? 'PASSPORT' : 'NATIONAL_CODE']}
        width={360}
        height={200}
      />
    </SvView>
  );
};

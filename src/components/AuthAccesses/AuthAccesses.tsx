import { useEffect, useState } from 'react';
import { IMAGE_SRC } from '#/constants/images';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { useText } from '#/data/ui/useText';
import { SvIcon, SvImage, SvText, SvView } from '#/kit';
import type { KYCLevel } from '#/models/kycLevel';
import { GlobalStyles } from '#/theme/globalStyles';

export const LEVEL_ACCESSES = [
  'rialDeposit',
  'rialWithdraw',
  'cryptoDeposit',
  'cryptoWithdraw',
] as const;

type AuthAccessesProps = {
  accesses: KYCLevel['accesses'];
  levelId: number;
  /** Lists only the accesses that the level grants. */
  activeOnly?: boolean;
  disableImage?: boolean;
};

const PICTURES: Partial<Record<number, string>> = IMAGE_SRC.KYC_LEVELS;
/** Milliseconds before the picture is shown or hidden: the card around it starts moving first. */
const IMAGE_DELAY = 100;
const GAP = 4;
/** Space for a label. Where two labels don't fit side by side, each gets its own line. */
const ITEM = { minWidth: 100, flexGrow: 1 };
const PICTURE = { width: 80, height: 50 };

/** The deposits and withdrawals that a verification level unlocks. */
export const AuthAccesses = ({
  accesses,
  levelId,
  activeOnly = false,
  disableImage = false,
}: AuthAccessesProps) => {
  const text = useText({ namespace: 'kyc' });
  const { colors } = useAppTheme();
  const [hasImage, setHasImage] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setHasImage(!disableImage), IMAGE_DELAY);
    return () => clearTimeout(timer);
  }, [disableImage]);

  const shown = LEVEL_ACCESSES.filter((key) => accesses[key] || !activeOnly);
  return (
    <SvView style={[GlobalStyles.flexRowBetween, { minHeight: PICTURE.height }]}>
      <SvView style={[GlobalStyles.flexRow, GlobalStyles.flex, { flexWrap: 'wrap', rowGap: GAP }]}>
        {shown.map((key) => (
          <SvView
            key={key}
            style={[
              GlobalStyles.flexRowStart,
              GlobalStyles.w50,
              GlobalStyles.gp1,
              GlobalStyles.pr1,
              ITEM,
            ]}
          >
            <SvIcon
              name="fiber_manual_record_Fill"
              size={6}
              color={accesses[key] ? colors.success : colors.iconDisabled}
            />
            <SvView style={GlobalStyles.flex}>
              <SvText
                fitView
                variant="caption-regular"
                color={accesses[key] ? 'textTitle' : 'textDisabled'}
              >
                {text(`access.${key}`)}
              </SvText>
            </SvView>
          </SvView>
        ))}
      </SvView>
      {hasImage ? <SvImage source={PICTURES[levelId]} {...PICTURE} /> : null}
    </SvView>
  );
};

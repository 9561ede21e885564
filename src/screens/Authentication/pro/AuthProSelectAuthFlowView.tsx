/*
 * Draws the start of the identity check, with one radio card per flow. The choice stays local
 * while the user compares the cards and reaches the shared context only on confirmation. Each card
 * builds its translation keys from the flow name, so every entry in FLOWS needs matching texts
 * under flow in the kyc namespace.
 */
import { useState } from 'react';
import { useAppTheme } from '#/data/ui/useAppTheme';
import { numericKeys, useText } from '#/data/ui/useText';
import { SvCard, SvDivider, SvIcon, SvPressable, SvRadioButton, SvText, SvView } from '#/kit';
import { PartOfControl } from '#/kit/SvPressable';
import { FormLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { type AuthFlow, useAuthenticationProContext } from './AuthenticationProProvider';

type AuthProFlowCardProps = {
  selected: boolean;
  type: AuthFlow;
  onSelect: (type: AuthFlow) => void;
};

const AuthProFlowCard = ({ selected, type, onSelect }: AuthProFlowCardProps) => {
  const text = useText({ namespace: 'kyc' });
  const { colors } = useAppTheme();
  // Reads the step keys once per mount, by asking for the whole translation object. Once is enough
  // for the type, because the cards are keyed by flow and a mounted card therefore keeps its type.
  const [steps] = useState(() =>
    numericKeys(text(`flow.${type}.steps`, { ns: 'kyc', returnObjects: true })),
  );
  // The card and the radio button inside it both call onSelect with the same type, so it makes no
  // difference which of them is pressed.
  return (
    <SvPressable role="radio" aria-checked={selected} onPress={() => onSelect(type)}>
      <SvCard
        variant="outlined"
        topRounded
        bottomRounded
        style={[GlobalStyles.gp3, selected && { borderColor: colors.primary }]}
      >
        <SvView style={[GlobalStyles.flexRowBetween, GlobalStyles.gp2]}>
          {/* Offsets the padding of the radio button: its mark aligns with the text below. */}
          <SvView style={[GlobalStyles.flexRowStart, { marginStart: -8 }]}>
            <PartOfControl value>
              <SvRadioButton checked={selected} onPress={() => onSelect(type)} />
            </PartOfControl>
            <SvText variant="body2-bold">{text(`flow.${type}.t`)}</SvText>
          </SvView>
          <SvView style={[GlobalStyles.alignItemsEnd, GlobalStyles.flexShrink]}>
            <SvText variant="caption-regular" color="textSecondary">
              {text('flow.estimate')}
            </SvText>
            <SvText variant="caption-bold">{text(`flow.${type}.estimate`)}</SvText>
          </SvView>
        </SvView>
        <SvView style={[GlobalStyles.flexRowStart, GlobalStyles.gp2]}>
          <SvText variant="body2-medium">{text('flow.steps')}</SvText>
          <SvView style={GlobalStyles.flex}>
            <SvDivider />
          </SvView>
        </SvView>
        {steps.map((number) => {
          // Only the keys are kept from the translation object, and the wording is looked up here:
          // key 1 of the video flow reads flow.video.steps.1.
          const step: string = `flow.${type}.steps.${number}`;
          return (
            <SvView key={number} style={[GlobalStyles.flexRow, GlobalStyles.gp2]}>
              <SvIcon name="circle_Fill" size={6} color={colors.success} style={{ marginTop: 8 }} />
              <SvText style={GlobalStyles.flexShrink}>{text(step)}</SvText>
            </SvView>
          );
        })}
      </SvCard>
    </SvPressable>
  );
};

const FLOWS: AuthFlow[] = ['video', 'image'];

/** Lets the user choose between a short video and photos of an ID document and a selfie. */
export const AuthProSelectAuthFlowView = () => {
  const text = useText({ namespace: 'kyc' });
  const { authFlow, setAuthFlow, onNextStep } = useAuthenticationProContext();
  // The context's flow is only the initial value; a later change of authFlow does not alter the
  // choice while this view is mounted.
  const [choice, setChoice] = useState(authFlow);

  const goOn = () => {
    setAuthFlow(choice);
    // Only the video flow moves to index 1 here. The image flow stays at 0, because the ID
    // document comes first and onSubmitIdImage makes the move to 1; advancing now would skip the
    // document.
    if (choice === 'video') onNextStep();
  };

  return (
    <FormLayout style={GlobalStyles.p4} buttonTitle={text('confirmContinue')} onSubmit={goOn}>
      {FLOWS.map((flow) => (
        <AuthProFlowCard key={flow} type={flow} selected={flow === choice} onSelect={setChoice} />
      ))}
    </FormLayout>
  );
};

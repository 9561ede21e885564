/*
 * Shows the form's submit button in an animated footer. Pressing it passes `onOpen` through
 * `handleSubmit`, both from the screen's context, instead of sending a request from here. An
 * undefined `marketActiveData` hides the footer just as false does, because it is turned into a
 * boolean first.
 */
import { BotCreationModesEnum } from '#/constants/enums';
import { useText } from '#/data/ui/useText';
import { SvButton2, SvView } from '#/kit';
import { AnimatedFooterLayout } from '#/layouts';
import { GlobalStyles } from '#/theme/globalStyles';
import { useSpotGridCreateContext } from './BotSpotGridCreateProvider';

export const SubmitFormView = () => {
  const text = useText({ namespace: 'bot' });
  const { tab, marketActiveData, handleSubmit, onOpen } = useSpotGridCreateContext();
  return (
    <AnimatedFooterLayout
      // Hidden if the tab shows no form.
      show={tab !== BotCreationModesEnum.selection && Boolean(marketActiveData)}
    >
      <SvView style={GlobalStyles.pb4}>
        <SvButton2 fullWidth endIcon="add_circle" onPress={handleSubmit(onOpen)}>
          {text('create.form.submit')}
        </SvButton2>
      </SvView>
    </AnimatedFooterLayout>
  );
};

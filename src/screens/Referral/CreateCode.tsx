/*
 * Offers a button and a sheet for creating an invite link. In the sheet the user picks their own
 * share with a slider and may add a note; the friend gets the rest. A created link is announced,
 * the caller's list is refreshed and the sheet closes with its form reset.
 */
import { useState } from 'react';
import { ModalTextInput } from '#/components';
import { useService } from '#/data/requests/useService';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useLang, useText } from '#/data/ui/useText';
import { SvButton2, SvModal, SvSlider, SvText, SvView } from '#/kit';
import type { SvButton2Props } from '#/kit/SvButton2';
import { ConfirmModalLayout } from '#/layouts';
import { UserChapar } from '#/services/user/userChapar';
import { GlobalStyles } from '#/theme/globalStyles';
import { AppUtils } from '#/utils/appUtils';

/** The share of a friend's trade fees that the user and the friend split, in percent. */
const WHOLE_SHARE = 30;
/**
 * The stops match the slider's range of 0 to 25 in steps of 5. As the maximum is below
 * WHOLE_SHARE, the friend is left with at least 30 - 25 = 5 percent.
 */
const REFERALL_CUSTOM_MARKS = [0, 5, 10, 15, 20, 25];
const NOTE_LENGTH = 20;
/**
 * Shared by the first render and each reset, which works because changes copy the form instead of
 * writing to it. The default flag has no input in the sheet, so it is sent as false.
 */
const INITIAL = { note: '', myPercent: 0, default: false };

const Share = ({ label, percent }: { label: string; percent: number }) => (
  <SvView style={[GlobalStyles.flex1, GlobalStyles.flexRowCenter, GlobalStyles.gp1]}>
    <SvText variant="subtitle2-regular" color="textSecondary">{`${label}:`}</SvText>
    <SvText ltr>{`${percent}%`}</SvText>
  </SvView>
);

/**
 * buttonProps are spread after the button's size and padding but before onPress, so a caller can
 * restyle the button but can't replace what it does.
 */
type CreateCodeProps = { onRefresh: () => unknown; buttonProps?: Partial<SvButton2Props> };

export const CreateCode = ({ onRefresh, buttonProps }: CreateCodeProps) => {
  const text = useText({ namespace: 'referrals' });
  const { isEn } = useLang();
  const { open, onOpen, onClose } = useOpenClose();
  const [form, setForm] = useState(INITIAL);
  const { request } = useService({ serviceFn: UserChapar.createInviteLink });
  // The friend's share isn't stored but worked out as WHOLE_SHARE - myPercent, so the two add up
  // to 30: with 10 for the user, the friend gets 20.
  const { note, myPercent } = form;

  // Resets the form too, so that the sheet opens empty next time, whether it was dismissed or the
  // link was created.
  const close = () => {
    onClose();
    setForm(INITIAL);
  };

  // The share is sent as a string, such as '10', and the note goes out as the description.
  const create = async () => {
    const { success, mayBeDone, message } = await request({
      description: note,
      isDefault: form.default,
      myBonusAmount: String(myPercent),
    });
    // The response was lost: the list behind the sheet shows whether the link was created.
    if (mayBeDone) close();
    // After an ordinary failure the sheet stays open with the form as typed, ready for another
    // try.
    if (!success) return;
    AppUtils.showSnackbar({ variant: 'success', message });
    onRefresh();
    close();
  };

  return (
    <>
      <SvButton2 size="sm" withPaddingX {...buttonProps} onPress={onOpen}>
        {text('defaultSection.create')}
      </SvButton2>
      <SvModal
        open={open}
        title={text('defaultSection.create')}
        enableDynamicSizing
        onClose={close}
      >
        <ConfirmModalLayout
          enableDynamicSizing
          contentStyle={GlobalStyles.gp6}
          confirmText={text('defaultSection.create')}
          onConfirm={create}
        >
          <SvText variant="subtitle2-regular" color="textSecondary">
            {text('defaultSection.shares')}
          </SvText>
          <SvSlider
            aria-label={text('defaultSection.yours')}
            min={0}
            max={25}
            step={5}
            distance={5}
            customMarks={REFERALL_CUSTOM_MARKS}
            value={myPercent}
            onChange={(percent) => setForm({ ...form, myPercent: percent })}
          />
          {/* Keeps the friend's share on the right in both languages. */}
          <SvView style={isEn ? GlobalStyles.flexRowReverse : GlobalStyles.flexRow}>
            <Share label={text('defaultSection.theirs')} percent={WHOLE_SHARE - myPercent} />
            <Share label={text('defaultSection.yours')} percent={myPercent} />
          </SvView>
          <ModalTextInput
            size="sm"
            aria-label={text('defaultSection.note')}
            placeholder={text('defaultSection.maxLetters')}
            maxLength={NOTE_LENGTH}
            value={note}
            onChange={(typed) => setForm({ ...form, note: typed })}
          />
        </ConfirmModalLayout>
      </SvModal>
    </>
  );
};

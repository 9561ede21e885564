/*
 * Runs the offer to save an address as a sheet with three steps: details, form and result. One
 * `step` state decides the content and buttons, while the form state and the checkbox live beside
 * it and so outlast a change of step. The sheet opens after a delay, and both dismissing it and
 * its cancel buttons go through `close`.
 */
import { useEffect, useState } from 'react';
import { useForm } from 'react-hook-form';
import type { AddressInfo } from '#/constants/routes';
import { usePreferenceFlags } from '#/data/app/preferences';
import { usePostRequest } from '#/data/requests/usePostRequest';
import { useOpenClose } from '#/data/ui/useOpenClose';
import { useText } from '#/data/ui/useText';
import { SvModal } from '#/kit';
import { ConfirmModalLayout, type ConfirmModalLayoutProps } from '#/kit/ConfirmModalLayout';
import { AddressTypeEnum } from '#/services/withdraw/types';
import { WithdrawChapar } from '#/services/withdraw/withdrawChapar';
import {
  DEFAULT_FAVORITE_ADDRESS_FORM_FIELD,
  type FavoriteAddressForm,
  SaveAddressForm,
} from './SaveAddressForm';
import { SaveAddressInfo } from './SaveAddressInfo';
import { SaveAddressInvoice } from './SaveAddressInvoice';

const OPENING_DELAY = 1000;

type Invoice = { isSuccessful: boolean; addressName: string };
/**
 * The result step is the object itself, so its outcome and name can't be missing when it is shown.
 */
type Step = 'info' | 'form' | Invoice;

type SaveFavoriteAddressesProps = {
  /** The address of the withdrawal that was just made. Without it, nothing is rendered. */
  addressInfo?: AddressInfo;
  /** Called when the sheet is closed. */
  onNavigate: () => void;
};

/** Offers to save the address of a withdrawal, unless the user has turned such offers off. */
export const SaveFavoriteAddresses = ({ addressInfo, ...props }: SaveFavoriteAddressesProps) =>
  addressInfo ? <Offer addressInfo={addressInfo} {...props} /> : null;

const Offer = ({ addressInfo, onNavigate }: Required<SaveFavoriteAddressesProps>) => {
  const text = useText({ namespace: 'addresses' });
  const { open, onOpen, onClose } = useOpenClose();
  const [step, setStep] = useState<Step>('info');
  const [isLastOffer, setIsLastOffer] = useState(false);
  const { control, handleSubmit } = useForm({
    defaultValues: DEFAULT_FAVORITE_ADDRESS_FORM_FIELD,
    mode: 'onSubmit',
  });
  const { preferenceFlags, setPreferenceFlags } = usePreferenceFlags('favoriteAddress');
  const { onSendPostRequest } = usePostRequest({ service: WithdrawChapar.createAddress });

  // Once the preference is set, the effect below no longer schedules an opening.
  const isUnwanted = Boolean(preferenceFlags.favoriteAddress);
  // biome-ignore lint/correctness/useExhaustiveDependencies: every new address opens the sheet again
  useEffect(() => {
    if (isUnwanted) return;
    const timer = setTimeout(onOpen, OPENING_DELAY);
    // Cancels a pending opening if the component unmounts or the address changes within the
    // second.
    return () => clearTimeout(timer);
  }, [addressInfo, isUnwanted, onOpen]);

  // Stores the checkbox choice first. The `finally` closes the sheet and notifies the caller even
  // if storing fails.
  const close = async () => {
    try {
      if (isLastOffer) await setPreferenceFlags(true);
    } finally {
      onClose();
      onNavigate();
    }
  };

  const save = async ({ title, saveForCurrency }: FavoriteAddressForm) => {
    const { address, network, memo = '', currency } = addressInfo;
    // `tag` is an empty string if there is no memo. The currency ID is sent only when the switch
    // is on; spreading `false` adds no key.
    const { success, noReply } = await onSendPostRequest({
      address,
      networkTypeId: network.typeId,
      tag: memo,
      title,
      type: AddressTypeEnum.FAVORITE,
      ...(saveForCurrency && { currencyId: currency }),
    });
    // Without a reply the outcome is unknown, so the form stays open with its input instead of
    // showing a result.
    if (!noReply) setStep({ isSuccessful: success, addressName: title });
  };

  // Buttons and content for the current step. After both strings are ruled out, `step` can only be
  // an Invoice.
  const stepProps = (): Partial<ConfirmModalLayoutProps> => {
    if (step === 'info') {
      return {
        children: (
          <SaveAddressInfo
            addressInfo={addressInfo}
            isLastOffer={isLastOffer}
            onToggle={() => setIsLastOffer((current) => !current)}
          />
        ),
        confirmText: text('confirmSaveAddress'),
        onConfirm: () => setStep('form'),
        cancelText: text('no'),
        onCancel: close,
      };
    }
    if (step === 'form') {
      return {
        children: <SaveAddressForm control={control} currencyId={addressInfo.currency} />,
        confirmText: text('save'),
        onConfirm: handleSubmit(save),
      };
    }
    return {
      children: <SaveAddressInvoice {...step} />,
      hideConfirmButton: step.isSuccessful,
      enableVerticalActions: !step.isSuccessful,
      confirmText: text('retry'),
      confirmButtonProps: { endIcon: 'repeat', fullWidth: true },
      // Retry leads back to the form instead of resending, and the title entered before is still
      // there.
      onConfirm: () => setStep('form'),
      cancelText: text('close'),
      cancelButtonProps: { fullWidth: true },
      onCancel: close,
    };
  };

  // The key remounts the layout on each change of step, and `closeOnConfirm` is off because
  // confirming leads to another step.
  return (
    <SvModal open={open} title={text('saveFavoriteAddress')} enableDynamicSizing onClose={close}>
      <ConfirmModalLayout
        key={typeof step === 'string' ? step : 'invoice'}
        enableDynamicSizing
        closeOnConfirm={false}
        {...stepProps()}
      />
    </SvModal>
  );
};

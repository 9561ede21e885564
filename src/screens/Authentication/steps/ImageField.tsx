/*
 * Connects an image input to one image field of the surrounding form and adds the size limit and
 * the validation. The busy state goes two ways: into a ref for the validation, and to the optional
 * `onBusy` of the parent.
 */
import { useRef } from 'react';
import { Controller, useFormContext } from 'react-hook-form';
import { SvImageInput } from '#/kit';
import type { SvImageInputProps } from '#/kit/SvImageInput';
import type { PickedFile } from '#/platform/pickers';
import { isRequiredValid } from '#/utils/validationUtils';

/**
 * A form needs just the field that `name` selects.
 */
type ImageForm = { idImage?: PickedFile; selfieImage?: PickedFile };

/** In megabytes. */
const SIZE_LIMIT = 2;

export const ImageField = ({
  name,
  onBusy,
  ...inputProps
}: Omit<SvImageInputProps, 'value'> & { name: keyof ImageForm }) => {
  const { control } = useFormContext<ImageForm>();
  // A ref, because the validation must read the current value when it runs, and a change needs no
  // new render here.
  const isBusy = useRef(false);
  return (
    <Controller
      control={control}
      name={name}
      // While a newly picked image is being prepared, the previous one must not be submitted.
      rules={{ validate: { isReady: () => !isBusy.current, isRequiredValid } }}
      render={({ field, fieldState: { error } }) => (
        <SvImageInput
          {...inputProps}
          sizeLimit={SIZE_LIMIT}
          value={field.value}
          onChange={field.onChange}
          onBusy={(busy) => {
            isBusy.current = busy;
            onBusy?.(busy);
          }}
          error={Boolean(error)}
          helperText={error?.message}
        />
      )}
    />
  );
};

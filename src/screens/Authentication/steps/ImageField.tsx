import { Controller, useFormContext } from 'react-hook-form';
import { SvImageInput } from '#/kit';
import type { SvImageInputProps } from '#/kit/SvImageInput';
import type { PickedFile } from '#/platform/pickers';
import { isRequiredValid } from '#/utils/validationUtils';

type ImageForm = { idImage?: PickedFile; selfieImage?: PickedFile };

/** In megabytes. */
const SIZE_LIMIT = 2;

export const ImageField = ({
  name,
  ...inputProps
}: Omit<SvImageInputProps, 'value'> & { name: keyof ImageForm }) => {
  const { control } = useFormContext<ImageForm>();
  return (
    <Controller
      control={control}
      name={name}
      rules={{ validate: { isRequiredValid } }}
      render={({ field, fieldState: { error } }) => (
        <SvImageInput
          {...inputProps}
          sizeLimit={SIZE_LIMIT}
          value={field.value}
          onChange={field.onChange}
          error={Boolean(error)}
          helperText={error?.message}
        />
      )}
    />
  );
};

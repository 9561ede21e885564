import { useEffect } from 'react';
import { Controller, useFormContext } from 'react-hook-form';
import { ImageSample } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvSelect, SvShimmer, SvView } from '#/kit';
import type { PickedFile } from '#/platform/pickers';
import type { IdType } from '#/services/kyc/types';
import { GlobalStyles } from '#/theme/globalStyles';
import { ImageField } from './ImageField';

type IdentityDocumentProps = {
  /** The documents that the exchange takes. */
  types: IdType[];
  isLoading: boolean;
  enableUploadButton?: boolean;
};

type DocumentForm = { idType?: number; idImage?: PickedFile };

const PICTURE = { width: 250, height: 150 };

/** Which document somebody has, how its picture should look, and the picture. */
export const IdentityDocument = ({
  types,
  isLoading,
  enableUploadButton,
}: IdentityDocumentProps) => {
  const text = useText({ namespace: 'kyc' });
  const { control, getValues, setValue, watch } = useFormContext<DocumentForm>();
  const chosen = types.find(({ id }) => id === watch('idType'));

  const choose = (id: number) => {
    if (id === getValues('idType')) return;
    setValue('idType', id);
    // The picture showed another document.
    setValue('idImage', undefined);
  };
  const firstId = types[0]?.id;
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new list chooses anew
  useEffect(() => {
    if (firstId !== undefined) choose(firstId);
  }, [types]);

  return (
    <>
      <Controller
        control={control}
        name="idType"
        render={({ field }) => (
          <SvSelect
            label={text('chooseDoc')}
            disabled={isLoading}
            items={types.map(({ id, title }) => ({ value: id, label: title }))}
            value={field.value}
            onChange={choose}
          />
        )}
      />
      <SvView style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp6]}>
        {isLoading ? (
          <SvShimmer {...PICTURE} />
        ) : (
          <>
            {chosen ? (
              <ImageSample networkSrc={chosen.sampleImage} title={chosen.title} {...PICTURE} />
            ) : null}
            <ImageField name="idImage" enableUploadButton={enableUploadButton} {...PICTURE} />
          </>
        )}
      </SvView>
    </>
  );
};

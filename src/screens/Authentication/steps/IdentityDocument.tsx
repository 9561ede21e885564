/*
 * Keeps two form fields consistent: the type of document and its picture. A new list of types
 * selects its first entry, and each change of type goes through `choose`, which drops a picture
 * taken for another type. While a picture is being prepared, `ImageField` reports it through
 * `onBusy` and the select is locked. If the types could not be loaded, a retry hint replaces the
 * select.
 */
import { useEffect, useState } from 'react';
import { Controller, useFormContext } from 'react-hook-form';
import { ImageSample, RetryHint } from '#/components';
import { useText } from '#/data/ui/useText';
import { SvSelect, SvShimmer, SvView } from '#/kit';
import type { PickedFile } from '#/platform/pickers';
import { GlobalStyles } from '#/theme/globalStyles';
import { ImageField } from './ImageField';
import type { useIdTypes } from './useIdTypes';

type IdentityDocumentProps = ReturnType<typeof useIdTypes> & { enableUploadButton?: boolean };

type DocumentForm = { idType?: number; idImage?: PickedFile };

/**
 * Shared by the placeholder, the sample and the input, so that they take up the same space.
 */
const PICTURE = { width: 250, height: 150 };

/** Lets the user select a type of document and add its picture, with a sample to compare. */
export const IdentityDocument = ({
  IDTypes: types,
  isLoading,
  onRetry,
  enableUploadButton,
}: IdentityDocumentProps) => {
  const text = useText({ namespace: ['kyc', 'deposit'] });
  const { control, getValues, setValue, watch } = useFormContext<DocumentForm>();
  // Locks the select during preparation; otherwise the type could change first and the finished
  // picture would then be stored under the wrong document.
  const [isPictureBusy, setIsPictureBusy] = useState(false);
  // Undefined while nothing is selected or the list lacks the selected id; no sample is shown
  // then.
  const chosen = types.find(({ id }) => id === watch('idType'));

  const choose = (id: number) => {
    // Read before `setValue` overwrites it. Going from 1 to 2 clears the picture, whereas going
    // from undefined to 1 keeps one that is already in the form.
    const former = getValues('idType');
    if (id === former) return;
    setValue('idType', id);
    // The picture is of the previously selected document.
    if (former !== undefined) setValue('idImage', undefined);
  };
  const firstId = types[0]?.id;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the selection is only reset by a new list
  useEffect(() => {
    // An empty list has no first id and leaves the form alone. If a new list starts with id 1
    // while 2 is selected, the selection returns to 1 and the picture is cleared; if 1 is selected
    // already, `choose` returns early and the picture stays.
    if (firstId !== undefined) choose(firstId);
  }, [types]);

  return (
    <>
      {onRetry ? (
        <RetryHint message={text('notLoaded', { ns: 'deposit' })} onRetry={onRetry} />
      ) : (
        <Controller
          control={control}
          name="idType"
          render={({ field }) => (
            <SvSelect
              label={text('chooseDoc')}
              disabled={isLoading || isPictureBusy}
              items={types.map(({ id, title }) => ({ value: id, label: title }))}
              value={field.value}
              onChange={choose}
            />
          )}
        />
      )}
      <SvView style={[GlobalStyles.alignItemsCenter, GlobalStyles.gp6]}>
        {isLoading && !watch('idImage') ? (
          <SvShimmer {...PICTURE} />
        ) : (
          <>
            {chosen ? (
              <ImageSample networkSrc={chosen.sampleImage} title={chosen.title} {...PICTURE} />
            ) : null}
            <ImageField
              name="idImage"
              onBusy={setIsPictureBusy}
              enableUploadButton={enableUploadButton}
              {...PICTURE}
            />
          </>
        )}
      </SvView>
    </>
  );
};

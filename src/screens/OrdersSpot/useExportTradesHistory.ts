/*
 * Exports the user's trades to a CSV file and opens it. The hook sends downloadTrades through
 * usePostRequest; downloadTrades fetches the text and saves it, and the hook then opens the saved
 * file. Failures to save and to open end in the same error message.
 */
import { usePostRequest } from '#/data/requests/usePostRequest';
import { HAS_DOWNLOADS, openFile, saveTextFile } from '#/platform/files';
import type { ChaparResult } from '#/services/chapar/types';
import { UserChapar } from '#/services/user/userChapar';
import { AppUtils } from '#/utils/appUtils';
import { DeviceFunction } from '#/utils/deviceFunction';
import { Logger } from '#/utils/logger';

const FILE_NAME = 'trades-export.csv';
const FILE_TYPE = 'text/csv';

const failToOpen = (log: unknown) => {
  Logger.log({ fileName: 'ExportTradesHistory', log });
  AppUtils.showSnackbar({ variant: 'error', nsKey: 'ORDERS', messageKey: 'exportOpenError' });
};

/** Resolves to the file's URI, or to null if the trades were loaded but could not be saved. */
const downloadTrades = async (): Promise<ChaparResult<string | null>> => {
  const answer = await UserChapar.exportUserOrders();
  // A failed request is passed on unchanged, so usePostRequest sees the original answer.
  if (!answer.success) return answer;
  try {
    // Thrown inside the try on purpose: the catch below then reports it like a failed save.
    if (typeof answer.data !== 'string') throw new Error('The export holds no text');
    return { success: true, data: await saveTextFile(FILE_NAME, answer.data, FILE_TYPE) };
  } catch (error) {
    failToOpen(error);
    // The request itself succeeded and the error has already been shown, so this counts as
    // success, with null telling the caller that there is no file.
    return { success: true, data: null };
  }
};

/** Exports all trades of the user to a CSV file, regardless of the screen's filters. */
export const useExportTradesHistory = () => {
  const { onSendPostRequest } = usePostRequest({
    service: downloadTrades,
    disableSuccessMessage: true,
  });

  const exportTradesHistory = async () => {
    const { success, data: file } = await onSendPostRequest();
    // Nothing is left to announce or open, including when the save failed and file is null.
    if (!success || !file) return;
    if (HAS_DOWNLOADS) {
      AppUtils.showSnackbar({
        variant: 'success',
        nsKey: 'ORDERS',
        messageKey: 'exportDownloaded',
      });
    }
    // Where HAS_DOWNLOADS holds, the success message has been shown by now, as the file is already
    // saved even if opening it fails.
    try {
      await openFile(DeviceFunction.getFilePath(file), FILE_TYPE);
    } catch (error) {
      failToOpen(error);
    }
  };
  return { exportTradesHistory };
};

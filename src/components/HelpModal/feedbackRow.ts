/*
 * Completes a rating and comment with device details and the current time, giving the row that is
 * sent as feedback.
 */
import { getDeviceInfo } from '#/platform/appInfo';
import type { FeedbackRow } from '#/services/core/types';
import { formatDate } from '#/utils/dateUtils';

type Opinion = Pick<FeedbackRow, 'rating' | 'comment'> & { sId?: string };

/**
 * Without a loaded user, `sId` is undefined and becomes an empty string.
 */
export const feedbackRow = ({ rating, comment, sId = '' }: Opinion): FeedbackRow => {
  const { brand, os, osVersion } = getDeviceInfo();
  return {
    rating,
    comment,
    sId,
    device: brand,
    browser: '',
    oS: `${os} ${osVersion}`,
    dashboard: 'App-Native',
    date: formatDate(new Date(), 'YYYY/MM/DD - HH:mm'),
  };
};

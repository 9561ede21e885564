import { toFormFile } from '#/platform/formFile';
import { deletePickedFile } from '#/platform/pickedFiles';
import type { PickedFile } from '#/platform/pickers';
import { AppUtils } from '#/utils/appUtils';
import { BASE_URL, type BaseUrlType } from './baseUrls';
import { onError, readableMessage, setAuthToken } from './chapar';
import { isReachable, noteResponse } from './connection';
import type { ChaparResult, ServerMessage } from './types';

export type FormField = [name: string, value: string | PickedFile];

export interface UploadRequest {
  baseUrl: BaseUrlType;
  /** Path relative to the base URL, without a leading slash. */
  endpoint: string;
  method: string;
  setToken?: boolean;
  /** Fields in the order in which they are sent. */
  body: FormField[];
}

/**
 * Unlike in other results, `data` can be set after a failure, and after a success `message` is the
 * Persian text alone.
 */
export interface UploadResult<Data = unknown> extends ChaparResult<Data> {
  /** HTTP status; 0 when no valid response arrived. */
  statusCode: number;
}

interface UploadReply {
  status?: unknown;
  data?: unknown;
  description?: ServerMessage;
}

function persianSide(description: ServerMessage | undefined): string | undefined {
  const text = typeof description === 'object' ? description?.fa : undefined;
  return Array.isArray(text) ? text.join('\n') : text;
}

/** The reason of a refusal. A text that exists in one language only stands for the other as well. */
function reasonIn(reply: UploadReply): ServerMessage | undefined {
  const message = readableMessage(reply);
  if (typeof message !== 'object') return message;
  const [en, fa] = [message.en, message.fa].map((side) => (side?.length ? side : undefined));
  return en || fa ? { en: en ?? fa, fa: fa ?? en } : undefined;
}

async function toFormData(fields: FormField[]): Promise<FormData> {
  const form = new FormData();
  for (const [name, value] of fields) {
    if (typeof value === 'string') {
      form.append(name, value);
    } else {
      form.append(name, await toFormFile(value), value.name);
    }
  }
  return form;
}

/**
 * Timeouts in milliseconds. Without them, a stalled connection would keep the loading overlay open
 * until the app is restarted.
 */
const TIMEOUT = { texts: 50_000, files: 5 * 60_000 };

function fail(baseUrl: BaseUrlType, statusCode: number, reply: UploadReply): UploadResult {
  const message = reasonIn(reply);
  if (message) AppUtils.showSnackbar({ message, variant: 'error' });
  onError(statusCode, { apiName: baseUrl });
  return { success: false, statusCode, message, data: reply.data };
}

/**
 * Sends a form and never rejects; all file uploads go through this function. Unlike in `chapar`,
 * files have a longer timeout, any HTTP status from 200 to 208 is accepted, and the app's copies of
 * uploaded files are deleted.
 */
export async function fetchFormData({
  baseUrl,
  endpoint,
  method,
  setToken = true,
  body,
}: UploadRequest): Promise<UploadResult> {
  const url = `${BASE_URL[baseUrl]}/${endpoint}`;
  if (!(await isReachable(url))) return { success: false, statusCode: 0, noReply: 'unsent' };
  let response: Response;
  let reply: UploadReply;
  let isUnderWay = false;
  const files = body.flatMap(([, value]) => (typeof value === 'string' ? [] : [value]));
  const aborter = new AbortController();
  const timer = setTimeout(() => aborter.abort(), files.length > 0 ? TIMEOUT.files : TIMEOUT.texts);
  try {
    const form = await toFormData(body);
    isUnderWay = true;
    response = await fetch(url, {
      method,
      headers: setToken ? { Authorization: setAuthToken() } : {},
      body: form,
      signal: aborter.signal,
    });
    noteResponse();
    const answer: unknown = await response.json();
    if (typeof answer !== 'object') throw new Error('Not an answer of the exchange');
    reply = answer ?? {};
  } catch {
    return {
      ...fail(baseUrl, 0, {}),
      ...(isUnderWay && { noReply: 'unreadable', mayBeDone: true }),
    };
  } finally {
    clearTimeout(timer);
  }
  if (response.status < 200 || response.status > 208 || reply.status) {
    return fail(baseUrl, response.status, reply);
  }
  const success = reply.status === 0 || reply.status === undefined;
  if (success) files.forEach(deletePickedFile);
  return {
    success,
    statusCode: response.status,
    // Callers display a general text if there is no `message`.
    message: success ? persianSide(reply.description) : undefined,
    data: reply.data,
  };
}

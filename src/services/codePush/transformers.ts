/*
 * Converts replies of the update server to the app's shapes. Absent `changelogs` become an empty
 * list, and `open_in_app_update`, which may be a number, becomes a boolean.
 */
import type { CodePushResponse, ServerUpdate } from './types';

/**
 * `meta` is rebuilt in the order of `UpdateMeta` and keeps its snake case, because the signature
 * covers names and order. Renaming or moving a member here would change what is compared with it.
 */
export const getLatestVersionDTO = (update: ServerUpdate): CodePushResponse => ({
  type: update.type,
  force: update.force,
  jsForce: update.js_force,
  bundleUrl: update.bundle_url,
  changelogs: update.changelogs ?? [],
  bannerText: update.banner_text,
  nativeForce: update.native_force,
  openInAppUpdate: Boolean(update.open_in_app_update),
  downloadUrl: update.download_url,
  reminderInHour: update.reminder_in_hour,
  latestJsVersion: update.latest_js_version,
  nativeDeadlineDays: update.native_deadline_days,
  latestNativeVersion: update.latest_native_version,
  reminderCountRatio: update.reminder_count_ratio,
  warningStartDayCount: update.warning_start_day_count,
  meta_signature: update.meta_signature,
  bundle_signature: update.bundle_signature,
  meta: {
    created_at: update.meta?.created_at,
    version_code: update.meta?.version_code,
    bundle_url: update.meta?.bundle_url,
    download_url: update.meta?.download_url,
    latest_js_version: update.meta?.latest_js_version,
    latest_native_version: update.meta?.latest_native_version,
  },
});

/**
 * "42" becomes 42, but text such as "1.2.3" becomes NaN.
 */
export const getVersionDTO = ({ version }: { version: number | string }): { version: number } => ({
  version: Number(version),
});

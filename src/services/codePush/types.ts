/** Signed by the update server. The signature covers the member names and their order. */
export interface UpdateMeta {
  created_at?: string;
  version_code?: number | string;
  bundle_url?: string;
  download_url?: string;
  latest_js_version?: number | string;
  latest_native_version?: string;
}

export interface ServerUpdate {
  type?: string;
  force?: boolean;
  js_force?: boolean;
  bundle_url?: string;
  changelogs?: unknown[];
  banner_text?: string;
  native_force?: boolean;
  open_in_app_update?: boolean | number;
  download_url?: string;
  reminder_in_hour?: number;
  latest_js_version?: number | string;
  native_deadline_days?: number;
  latest_native_version?: string;
  reminder_count_ratio?: number;
  warning_start_day_count?: number;
  meta_signature?: string;
  bundle_signature?: string;
  meta?: UpdateMeta;
}

export interface CodePushResponse {
  /**
   * "native_update" offers a new native build, any other text a new script bundle. Empty or absent
   * if there is no update.
   */
  type?: string;
  force?: boolean;
  jsForce?: boolean;
  bundleUrl?: string;
  changelogs: unknown[];
  bannerText?: string;
  nativeForce?: boolean;
  openInAppUpdate: boolean;
  downloadUrl?: string;
  reminderInHour?: number;
  latestJsVersion?: number | string;
  nativeDeadlineDays?: number;
  latestNativeVersion?: string;
  reminderCountRatio?: number;
  warningStartDayCount?: number;
  meta_signature?: string;
  bundle_signature?: string;
  meta: UpdateMeta;
}

export interface UpdateCheck {
  platform: string;
  jsVersion: number | string;
  nativeVersion: string;
  /** Absent if no user is signed in. */
  sId?: string;
}

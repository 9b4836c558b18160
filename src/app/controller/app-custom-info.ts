/** Facts about the page, the mini-game host or the native shell around the client. Filled once at startup. */
export class AppCustomInfo {
  /** Selects the entry of the version file and the update server. */
  appFlag: string | null = null;
  sdkType: string | null = null;
  customVersionName = '0.0.0';
  customVersionCode = 0;
  statusHeight = 0;
  barHeight = 0;
  appName = '';
  appVersionName = '';
  appVersionCode = '';
  systemName = '';
  systemVersion = '';
  deviceModel = '';
  channel = '';
  /** URL of the publishing channel. */
  url = '';
  bgUrl = '';
  logoUrl = '';
  versionFlag = '';

  // Only set in a browser: the page's URL, its query and the query's parameters.
  webUrl: string | undefined;
  webUrlParam: string | undefined;
  tmUrlParam: Readonly<Record<string, string>> | undefined;
}

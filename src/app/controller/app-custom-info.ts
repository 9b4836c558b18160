/** What the page, the mini-game host or the native shell around the client says of itself. Filled once at the start. */
export class AppCustomInfo {
  /** Selects the entry of the version file and where updates come from. */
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
  /** The channel's address. */
  url = '';
  bgUrl = '';
  logoUrl = '';
  versionFlag = '';

  // In a browser only: the page's address, its query and the query's parameters.
  webUrl: string | undefined;
  webUrlParam: string | undefined;
  tmUrlParam: Readonly<Record<string, string>> | undefined;
}

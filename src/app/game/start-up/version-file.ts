import { requestJson } from '#platform/host/http';
import { resources } from '#platform/host/resources';

/** Name of the file with the settings of this build, in the client's folder. */
export const versionFile = 'version.json';

/** Settings of one build. Only `url` is required. */
export interface VersionEntry {
  url: string;
  url_server?: string;
  channel?: string;
  version?: string;
  versionCode?: number | string;
  version_type?: number | string;
  name?: string;
  sdkType?: string;
  gmOpen?: unknown;
  edit?: number | string;
  miniGameType?: string;
  miniGameDiff?: string;
  versionKey?: string;
  appCode?: string;
  playCG?: number | string;
  login_bg?: string;
  appUrl?: string;
  trackType?: string;
  encryption_sign?: string;
  encryption_key?: string;
}

/** Version file, which can contain several builds. */
export interface VersionFile {
  /** Builds by app flag. */
  tl: Readonly<Record<string, VersionEntry | undefined>>;
  /** Flag of the default build, for hosts that don't name one. */
  index: string;
}

resources.addSource('json', path => (path === versionFile ? requestJson(versionFile) : undefined));

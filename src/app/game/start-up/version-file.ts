import { requestJson } from '#platform/host/http';
import { resources } from '#platform/host/resources';

/** Lies beside the client's own files and says what tells this build from others. */
export const versionFile = 'version.json';

/** What is said of one build. Whoever writes the file may leave out everything but `url`. */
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

/** One file can serve several builds. */
export interface VersionFile {
  /** The builds by their app flags. */
  tl: Readonly<Record<string, VersionEntry | undefined>>;
  /** The flag of the build that a host without a flag runs. */
  index: string;
}

resources.addSource('json', path => (path === versionFile ? requestJson(versionFile) : undefined));

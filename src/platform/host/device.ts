import { system } from './system';

/** The network information that some browsers offer. */
interface Connection {
  type?: string;
}

export enum NetworkType {
  none = 0,
  /** Cable or Wi-Fi. Also used when the type is unknown. */
  local = 1,
  mobile = 2,
}

export function networkType(): NetworkType {
  const { onLine, connection } = navigator as Navigator & { connection?: Connection };
  if (onLine === false) return NetworkType.none;
  return connection?.type === 'cellular' ? NetworkType.mobile : NetworkType.local;
}

/** Most browsers also list the names of similar ones, so the first match in this order counts. */
const browserNames = ['MicroMessenger', 'Edg', 'OPR', 'Firefox', 'Chrome', 'Safari'];

/** Returns the browser's name, such as `Firefox`, or an empty text if it is unknown or there is no browser. */
export function browserName(): string {
  if (system.platform !== 'browser') return '';
  return browserNames.find(name => navigator.userAgent.includes(name)) ?? '';
}

/**
 * Returns the version of the operating system, such as `14` or `17.4`, or an empty text if the browser doesn't tell.
 */
export function systemVersion(): string {
  const [, version = ''] = /(?:Android|Windows NT|Mac OS X|OS) ([\d._]+)/.exec(navigator.userAgent) ?? [];
  return version.replaceAll('_', '.');
}

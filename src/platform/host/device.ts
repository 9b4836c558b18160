import { system } from './system';

/** What browsers tell of the connection, where they do. */
interface Connection {
  type?: string;
}

export enum NetworkType {
  none = 0,
  /** By cable or wireless. */
  local = 1,
  mobile = 2,
}

export function networkType(): NetworkType {
  const { onLine, connection } = navigator as Navigator & { connection?: Connection };
  if (onLine === false) return NetworkType.none;
  return connection?.type === 'cellular' ? NetworkType.mobile : NetworkType.local;
}

/** Most browsers also name those that they are like: the first that is found tells them apart. */
const browserNames = ['MicroMessenger', 'Edg', 'OPR', 'Firefox', 'Chrome', 'Safari'];

/** The browser's name, such as `Firefox`; an empty text elsewhere. */
export function browserName(): string {
  if (system.platform !== 'browser') return '';
  return browserNames.find(name => navigator.userAgent.includes(name)) ?? '';
}

/** The version of the operating system, such as `14` or `17.4`, as far as it is told. */
export function systemVersion(): string {
  const [, version = ''] = /(?:Android|Windows NT|Mac OS X|OS) ([\d._]+)/.exec(navigator.userAgent) ?? [];
  return version.replaceAll('_', '.');
}

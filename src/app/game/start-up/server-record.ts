/** Values of a server's `state`. 0 also means open; servers with values above 3 aren't listed. */
export enum ServerState {
  Open = 1,
  /** Accepts no new players. */
  Full = 2,
  Maintenance = 3,
}

/** A game server in the login's list. */
export interface ServerRecord {
  id: number;
  name: string;
  parentId: unknown;
  /** 1 if the publisher recommends it. */
  label: number;
  hosts: { host_default: string };
  port: number;
  /** Sorting value, the highest first. */
  sort: number;
  /** Opening time in milliseconds; `undefined` if the list lacks it. */
  serverOpenTime: number | undefined;
  showVerCode: unknown;
  entryVercode: unknown;
  /** Range of client versions that can see the server. `NaN` stands for no limit. */
  versionCode: [oldest: number, newest: number];
  gmPort: unknown;
  tips: string;
  /** A `ServerState`. */
  state: number;
  /** 3 to 5: test servers, 6: never listed. */
  serverType: number;
}

/** A server in the publisher's list. */
export interface RawServer {
  serverId?: number | string;
  id?: number | string;
  name: string;
  pid?: unknown;
  recommend?: unknown;
  host?: string;
  port?: number | string;
  extConsts?: { wssHost?: string; wssPort?: number | string } | null;
  priority?: number;
  serverOpenTime?: number | null;
  showVerCode?: number | string;
  entryVercode?: number | string;
  gmPort?: unknown;
  warning?: string;
  status?: number;
  serverType?: number;
}

export interface ServerListAnswer {
  serverList?: RawServer[];
  data?: RawServer[];
}

/** @param isSecure - whether to use the host and port for encrypted sockets, if there are any */
export function toServerRecords(list: readonly RawServer[], isSecure: boolean): ServerRecord[] {
  return list.map(raw => {
    const { wssHost, wssPort } = raw.extConsts ?? {};
    const [host, port] = isSecure && wssHost ? [wssHost, wssPort] : [raw.host, raw.port];
    return {
      id: Number.parseInt(String(raw.serverId || raw.id), 10),
      name: raw.name,
      parentId: raw.pid,
      label: raw.recommend ? 1 : 0,
      hosts: { host_default: host?.replace('https://', '') ?? '' },
      port: Number(port),
      sort: raw.priority ?? 0,
      serverOpenTime: raw.serverOpenTime ?? undefined,
      showVerCode: raw.showVerCode,
      entryVercode: raw.entryVercode,
      versionCode: [toVersionCode(raw.showVerCode), toVersionCode(raw.entryVercode)],
      gmPort: raw.gmPort,
      tips: raw.warning ?? '',
      state: raw.status ?? 0,
      serverType: raw.serverType ?? 0,
    };
  });
}

function toVersionCode(value: number | string | undefined): number {
  return Number.parseInt(String(value), 10);
}

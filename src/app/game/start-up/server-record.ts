/** What a server's `state` says. 0 is open, too; servers with larger ones are not listed. */
export enum ServerState {
  Open = 1,
  /** Takes no new players. */
  Full = 2,
  Maintenance = 3,
}

/** A game server as the login offers it. */
export interface ServerRecord {
  id: number;
  name: string;
  parentId: unknown;
  /** 1 when the publisher recommends it. */
  label: number;
  hosts: { host_default: string };
  port: number;
  /** Lists show the largest first. */
  sort: number;
  /** When it opened or will open, in milliseconds. Some servers say nothing of it. */
  serverOpenTime: number | undefined;
  showVerCode: unknown;
  entryVercode: unknown;
  /** The oldest and the newest client that sees it; no numbers where any client does. */
  versionCode: [oldest: number, newest: number];
  gmPort: unknown;
  tips: string;
  /** See `ServerState`. */
  state: number;
  /** 3 to 5: for tests, 6: never offered. */
  serverType: number;
}

/** A server as the publisher's list has it. */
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

/** @param isSecure - whether servers are reached over secure sockets, for which they may have another address */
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

import { type ServerRecord, ServerState } from '#app/game/start-up/server-record';

/** Settings of the publisher and facts about the client that decide which servers are listed. */
export interface ListRules {
  /** Number of servers in a group. */
  groupSize: number;
  versionCode: number;
  /** Current time in milliseconds. */
  now: number;
  /** Testers also see servers that aren't open yet or belong to other client versions. */
  isTester?: boolean;
  /** Treats all servers as open. */
  forceOpen?: boolean;
  /** Shows all servers but the newest as full. */
  limitNewServer?: boolean;
}

const neverOffered = 6;
const recommended = 1;

/** Returns whether players may choose the server from a list. */
export function isOffered({ serverType }: ServerRecord): boolean {
  return serverType !== neverOffered;
}

/** Server lists for a client, sorted by `sort` in descending order. */
export class ServerLists {
  readonly listed: readonly ServerRecord[];
  /** Servers that can be entered. */
  readonly usable: readonly ServerRecord[];
  /** Servers for new players: all, if the publisher recommends none. */
  readonly recommended: readonly ServerRecord[];
  readonly byId: ReadonlyMap<number, ServerRecord>;
  /** The only server that accepts new players; `undefined` if there is no such limit. */
  readonly newest: ServerRecord | undefined;
  /** Groups by number, from 1. The first one holds the servers with the lowest `sort`. */
  readonly groups = new Map<number, ServerRecord[]>();
  /** Group number by server id. */
  readonly groupOf = new Map<number, number>();

  constructor(list: readonly ServerRecord[], rules: ListRules) {
    const listed = list.filter(server => isListed(server, rules));
    if (rules.forceOpen) for (const server of listed) server.state = ServerState.Open;
    const usable = listed.filter(server => isUsable(server, rules));
    this.newest = rules.limitNewServer ? findNewest(usable) : undefined;
    if (this.newest) fillUpOthers(usable, this.newest);
    this.listed = largestFirst(listed);
    this.usable = largestFirst(usable);
    const marked = this.listed.filter(({ label }) => label === recommended);
    this.recommended = marked.length ? marked : this.listed;
    this.byId = new Map(listed.map(server => [server.id, server]));
    this.divide(
      listed.toSorted((a, b) => a.sort - b.sort),
      rules.groupSize,
    );
  }

  private divide(smallestFirst: readonly ServerRecord[], groupSize: number): void {
    for (let at = 0; at < smallestFirst.length; at += groupSize) {
      const number = this.groups.size + 1;
      const group = smallestFirst.slice(at, at + groupSize);
      this.groups.set(number, group);
      for (const { id } of group) this.groupOf.set(id, number);
    }
  }
}

function largestFirst(servers: readonly ServerRecord[]): ServerRecord[] {
  return servers.toSorted((a, b) => b.sort - a.sort);
}

function fillUpOthers(servers: readonly ServerRecord[], newest: ServerRecord): void {
  for (const server of servers) {
    if (server !== newest && server.state < ServerState.Full) server.state = ServerState.Full;
  }
}

function isListed({ state, serverOpenTime, versionCode }: ServerRecord, rules: ListRules): boolean {
  if (state > ServerState.Maintenance) return false;
  if (rules.isTester) return true;
  if (serverOpenTime !== undefined) {
    if (serverOpenTime > rules.now) return false;
    // A server without an opening date has a placeholder in the past.
    if (new Date(serverOpenTime).getFullYear() <= 2000) return false;
  }
  const [oldest, newest] = versionCode;
  const isForOthers = rules.versionCode < oldest || rules.versionCode > newest;
  return Number.isNaN(oldest) || Number.isNaN(newest) || !isForOthers;
}

function isUsable(server: ServerRecord, { isTester }: ListRules): boolean {
  return server.state !== ServerState.Maintenance || (!!isTester && isOffered(server));
}

function findNewest(servers: readonly ServerRecord[]): ServerRecord | undefined {
  const openTime = ({ serverOpenTime = 0 }: ServerRecord) => serverOpenTime;
  return servers.reduce<ServerRecord | undefined>(
    (newest, server) => (newest && openTime(newest) >= openTime(server) ? newest : server),
    undefined,
  );
}

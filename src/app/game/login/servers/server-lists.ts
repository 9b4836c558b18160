import { type ServerRecord, ServerState } from '#app/game/start-up/server-record';

/** Who looks at the servers, and what the publisher wants of them. */
export interface ListRules {
  /** How many servers a group holds. */
  groupSize: number;
  versionCode: number;
  /** Milliseconds. */
  now: number;
  /** Testers also see what is not open yet and what other versions of the client play on. */
  isTester?: boolean;
  /** Every server counts as open. */
  forceOpen?: boolean;
  /** All but the newest server count as full. */
  limitNewServer?: boolean;
}

const neverOffered = 6;
const recommended = 1;

/** Whether players may choose the server from a list. */
export function isOffered({ serverType }: ServerRecord): boolean {
  return serverType !== neverOffered;
}

/** The servers that a client sees. Every list begins with the largest `sort`. */
export class ServerLists {
  readonly listed: readonly ServerRecord[];
  /** Those that can be entered. */
  readonly usable: readonly ServerRecord[];
  /** Those that take new players: all, where the publisher recommends none. */
  readonly recommended: readonly ServerRecord[];
  readonly byId: ReadonlyMap<number, ServerRecord>;
  /** There only when the newest server alone takes new players. */
  readonly newest: ServerRecord | undefined;
  /** By their numbers from 1 on; the first holds the servers with the smallest `sort`. */
  readonly groups = new Map<number, ServerRecord[]>();
  /** The group of each server, by its id. */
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
    // A server whose opening is not settled yet has an old date.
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

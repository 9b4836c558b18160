import { int64ToText } from '#framework/proto/int64';
import type { RequestName } from '#framework/proto/messages';
import type { Connection, Link } from '#sandbox/core/connection';
import type { Player } from '#sandbox/core/player';
import { decode, requestName } from '#sandbox/core/wire';
import type { World } from '#sandbox/core/world';
import { lowerIds, raiseIds } from './large-ids';

/** The server's reaction to a request. */
export interface Answer {
  readonly request: RequestName;
  /** The request's fields as JSON. */
  readonly body: string;
  /** The refusal's text, or `undefined` if the request succeeded. */
  readonly refusal: string | undefined;
  /** Whether the player lost currency or items. */
  readonly hasPaid: boolean;
  /** Whether any record of the player changed. */
  readonly hasChanged: boolean;
}

/** Requests that the client sends automatically. */
const background = new Set<string>(['CmdHeartBeatReqMsg', 'CmdPlayerLoginReqMsg', 'CmdPlayerDataReqMsg']);

/** Records that also change without an action of the player. */
const free = new Set<string>(['CmdRedPointVO', 'CmdGuideVO', 'CmdFormationVO']);

/**
 * Sits between a client and the stand-in server. Records requests and answers, and can delay or drop answers or use ids
 * above 2^53.
 */
export class ConnectionProxy {
  /** Answers since the watcher last read them. */
  readonly answers: Answer[] = [];
  /** Set this to drop the answer to the next request, which the server still executes. */
  onLostAnswer: (() => void) | undefined;

  private held: (() => void)[] | undefined;

  constructor(
    world: World,
    private readonly hasLargeIds: boolean,
  ) {
    const connect = world.connect.bind(world);
    world.connect = link => this.watch(connect, link);
  }

  /** Delays the server's messages until `release`. */
  hold(): void {
    this.held ??= [];
  }

  release(): void {
    const { held = [] } = this;
    this.held = undefined;
    for (const send of held) send();
  }

  private watch(connect: World['connect'], link: Link): Connection {
    const connection = connect({
      close: () => link.close(),
      send: bytes => {
        const send = () => link.send(this.hasLargeIds ? raiseIds(bytes) : bytes);
        if (this.held) this.held.push(send);
        else send();
      },
    });
    const receive = connection.receive.bind(connection);
    connection.receive = bytes => {
      const known = this.hasLargeIds ? lowerIds(bytes) : bytes;
      this.note(connection, known, () => receive(known));
    };
    return connection;
  }

  private note(connection: Connection, bytes: Uint8Array, answer: () => void): void {
    const { messageId, data } = decode('ClientCmdData', bytes);
    const request = requestName(messageId);
    const { player } = connection;
    if (!request || !player?.hasRole || background.has(request)) {
      answer();
      return;
    }
    const before = currenciesOf(player);
    const ownedBefore = ownedBy(player);
    const { onLostAnswer } = this;
    this.onLostAnswer = undefined;
    const refusal = this.listen(connection, answer, !!onLostAnswer);
    const after = currenciesOf(player);
    const hasPaid = [...before].some(([refId, count]) => (after.get(refId) ?? 0) < count);
    const body = JSON.stringify(decode(request, data), int64ToText);
    const hasChanged = ownedBy(player) !== ownedBefore;
    this.answers.push({ request, body, refusal, hasPaid, hasChanged });
    onLostAnswer?.();
  }

  /** Lets the server answer. Returns the text of its refusal, or `undefined`. */
  private listen(connection: Connection, answer: () => void, isLost: boolean): string | undefined {
    const { link } = connection as unknown as { link: Link };
    const { send } = link;
    let refusal: string | undefined;
    link.send = bytes => {
      const batch = decode('ServerCmdData', bytes);
      if (!batch.result) refusal = batch.data.length ? decode('CmdTips', batch.data).content : '';
      if (!isLost) send(bytes);
    };
    try {
      answer();
    } finally {
      link.send = send;
    }
    return refusal;
  }
}

function ownedBy({ records }: Player): string {
  return JSON.stringify(Object.entries(records).filter(([name]) => !free.has(name)));
}

/** Amounts of gold, diamonds and items. */
function currenciesOf({ records }: Player): Map<number | string, number> {
  const [role] = JSON.parse(JSON.stringify(records.CmdPlayerVO)) as { gold: number; diamond: number }[];
  const items = JSON.parse(JSON.stringify(records.CmdItemVO) ?? '[]') as {
    itemRefId: number;
    count: number;
  }[];
  return new Map<number | string, number>([
    ['gold', role.gold],
    ['diamond', role.diamond],
    ...items.map(({ itemRefId, count }) => [itemRefId, count] as const),
  ]);
}

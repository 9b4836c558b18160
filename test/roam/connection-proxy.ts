import { int64ToText } from '#framework/proto/int64';
import type { RequestName } from '#framework/proto/messages';
import type { Connection, Link } from '#sandbox/core/connection';
import type { Player } from '#sandbox/core/player';
import { decode, requestName } from '#sandbox/core/wire';
import type { World } from '#sandbox/core/world';
import { lowerIds, raiseIds } from './large-ids';

/** What the server did with a request. */
export interface Answer {
  readonly request: RequestName;
  /** The request with all that it says. */
  readonly body: string;
  /** What the player was told; nothing if it was carried out. */
  readonly refusal: string | undefined;
  /** Whether the player has less of anything now. */
  readonly hasPaid: boolean;
  /** Whether the player has something else now, or is somewhere else. */
  readonly hasChanged: boolean;
}

/** Requests that the client sends by itself, again and again. */
const background = new Set<string>(['CmdHeartBeatReqMsg', 'CmdPlayerLoginReqMsg', 'CmdPlayerDataReqMsg']);

/** Records that change although a player does nothing. */
const free = new Set<string>(['CmdRedPointVO', 'CmdGuideVO', 'CmdFormationVO']);

/**
 * The line between a client and the stand-in server: notes what is asked and answered, and can hold answers back, lose
 * them, or give the client ids beyond 2^53.
 */
export class ConnectionProxy {
  /** What was answered since the player last looked. */
  readonly answers: Answer[] = [];
  /** Set to lose the answer to the next request, which the server carries out. */
  onLostAnswer: (() => void) | undefined;

  private held: (() => void)[] | undefined;

  constructor(
    world: World,
    private readonly hasLargeIds: boolean,
  ) {
    const connect = world.connect.bind(world);
    world.connect = link => this.watch(connect, link);
  }

  /** Keeps back what the server sends until `release`. */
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

  /** Lets the server answer. Gives its refusal, if it refuses. */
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

/** Whatever a player pays with. */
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

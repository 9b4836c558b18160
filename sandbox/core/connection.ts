import type { Messages, RequestName } from '#framework/proto/messages';
import { countAction, countDay } from '#sandbox/task/actions';
import { AnswerCache } from './answer-cache';
import { takeAppendedData } from './appended-data';
import { batch, refusalBatch } from './batch';
import type { Player } from './player';
import { Refusal, refuse } from './refusal';
import { servers } from './servers';
import { decode, type EncodedMessage, encodeMessage, requestName } from './wire';
import type { World } from './world';

/** Connection to one client over any transport. */
export interface Link {
  send(bytes: Uint8Array): void;
  close(): void;
}

const requestsWithoutRole: ReadonlySet<RequestName> = new Set([
  'CmdPlayerRegReqMsg',
  'CmdPlayerLoginOutReqMsg',
  'CmdHeartBeatReqMsg',
  'CmdGuideBattleReqMsg',
]);

const maxRequestBytes = 1 << 20;
/** In characters. Limits what is saved, since many texts of players are never deleted. */
const maxTextLength = 10_000;

/** Clients log in again when they get this text. No other refusal may use it. */
const loggedOutError = 'error: Not logged in';

/**
 * A client's connection to the game server. A guest has a second one, to the server that hosts a group of servers.
 * Every request is answered, since clients wait for the answer.
 */
export class Connection {
  player: Player | undefined;
  /** The connection on which the player is in the game. For a guest, that is the one to the player's own server. */
  private home: Connection = this;
  private answers = new AnswerCache();
  /** Whether the `enter` rules have run for the player. */
  private hasEntered = false;

  constructor(
    private readonly world: World,
    private readonly link: Link,
  ) {}

  receive(bytes: Uint8Array): void {
    const envelope = readEnvelope(bytes);
    if (!envelope) {
      this.world.log('Something that is no request came in: closing the connection');
      this.link.close();
      return;
    }
    const { clientIndex, messageId } = envelope;
    const isTooLong = bytes.length > maxRequestBytes;
    this.link.send(isTooLong ? refusalBatch(clientIndex, messageId, '内容过长') : this.answer(envelope));
  }

  /** Runs the `everySecond` rules. The transport must call this once a second. */
  onSecond(): void {
    const { player, world } = this;
    if (!player || !this.hasEntered || this.home !== this) return;
    try {
      world.change(() => {
        for (const follow of world.rules.everySecond) follow(player);
      });
    } catch (error) {
      world.log('What happens by itself failed:', error);
    }
  }

  /** Sends messages that don't answer a request. */
  push(messages: readonly EncodedMessage[]): void {
    this.link.send(batch(0, messages));
  }

  /** Logs the player out and closes the connection. The client shows the text. */
  logOut(text: string): void {
    this.push([encodeMessage('CmdPlayerLoginOutBC', { msg: text })]);
    this.onClosed();
    this.link.close();
  }

  /** Must be called when the connection has closed. */
  onClosed(): void {
    if (this.player?.connection === this) {
      this.player.connection = undefined;
      this.player.lastSeen = this.world.seconds;
      this.world.onChange(this.player);
    }
    this.player = undefined;
    this.hasEntered = false;
  }

  private answer(envelope: Messages['ClientCmdData']): Uint8Array {
    const { clientIndex, messageId } = envelope;
    const name = requestName(messageId);
    if (name === 'CmdPlayerLoginReqMsg') return this.answerAtomically(envelope, () => this.logIn(envelope));
    if (name === 'CmdServerGroupLoginCSReqMsg' && this.player?.connection !== this) {
      return this.answerAtomically(envelope, () => this.joinGroup(envelope));
    }
    const { player } = this;
    if (!player || player.connection !== this.home)
      return refusalBatch(clientIndex, messageId, loggedOutError);
    if (!name || !this.world.rules.requests[name]) {
      this.world.log(
        `No feature of this world answers ${name ?? messageId}. Tests name its folder in sandbox/ in \`features\` or \`rulesOf\`.`,
      );
      return refusalBatch(clientIndex, messageId, '');
    }

    const earlier = this.answers.find(clientIndex);
    if (earlier) return earlier;
    const answer = this.answerAtomically(envelope, () => this.handle(player, name, envelope));
    this.answers.add(clientIndex, answer);
    this.world.onChange(player);
    return answer;
  }

  /** Runs an action and returns the encoded answer. If the action throws, all its changes are undone. */
  private answerAtomically(
    { clientIndex, messageId }: Messages['ClientCmdData'],
    action: () => EncodedMessage,
  ): Uint8Array {
    try {
      const { result, messages: pending } = this.world.runAtomically(action);
      // `logIn` and `joinGroup` have set the player by now.
      const player = this.player!;
      // Guests get changed records only on their home connection: over two connections, older records could overtake
      // newer ones.
      const isAtHome = this.home === this;
      const ownMessages = isAtHome ? (pending.get(player) ?? []) : [];
      if (isAtHome) pending.delete(player);
      this.world.notify(pending);
      return batch(clientIndex, [...ownMessages, result]);
    } catch (error) {
      const isRefusal = error instanceof Refusal;
      if (!isRefusal) this.world.log(`${requestName(messageId)} failed:`, error);
      return refusalBatch(clientIndex, messageId, isRefusal ? error.message : '');
    }
  }

  private handle(player: Player, name: RequestName, envelope: Messages['ClientCmdData']): EncodedMessage {
    if (!player.hasRole && !requestsWithoutRole.has(name)) refuse('请先创建角色');
    takeAppendedData(player, envelope.appendData);
    const { rules } = this.world;
    const isEntering = name === 'CmdPlayerDataReqMsg';
    const isInGame = this.hasEntered || !(isEntering || requestsWithoutRole.has(name));
    // After a reconnect, clients repeat the unanswered request before they ask for their records.
    if (isInGame && !this.hasEntered) for (const enter of rules.enter) enter(player);
    // Must run before the handler: the first request after midnight may depend on the number of login days.
    if (isInGame) countDay(player);
    // The type `Handlers` guarantees that the handler fits the request.
    const handler = rules.requests[name] as (player: Player, request: unknown) => object | undefined;
    const request = decode(name, envelope.data);
    checkValues(request);
    const answer = handler(player, request);
    if (isInGame || isEntering) {
      this.hasEntered = true;
      if (isEntering) countDay(player);
      countAction(player, name);
      for (const follow of rules.afterRequest) follow(player, name);
    }
    return encodeMessage(name.replace(/ReqMsg$/, 'RspMsg') as 'CmdHeartBeatRspMsg', answer);
  }

  private logIn({ clientIndex, data }: Messages['ClientCmdData']): EncodedMessage {
    const { clientVO } = decode('CmdPlayerLoginReqMsg', data);
    const { openId, loginCheckTime, sign } = clientVO;
    const { account, time } = this.world.accounts.check(openId, loginCheckTime, sign);
    if (!servers.some(({ id }) => id === clientVO.serverId)) refuse('服务器不存在');
    const player = this.world.playerOf(account.id, clientVO.serverId);
    const { connection, latestLogin } = player;
    // The client has reconnected since it sent this login. A restarted client counts from 1 again and is never late.
    const isLate = time === latestLogin.time && clientIndex < latestLogin.clientIndex && clientIndex > 1;
    if (isLate) refuse('登录已失效，请重新登录');
    if (connection !== this) connection?.logOut('您的账号已在别处登录');
    this.onClosed();
    player.latestLogin = { time, clientIndex };
    this.player = player;
    this.home = this;
    player.connection = this;
    player.lastLogin = this.world.seconds;
    this.answers = player.answers;
    this.answers.selectLogin(time, clientIndex);
    this.world.onChange(player);
    return encodeMessage('CmdPlayerLoginRspMsg', { playerId: player.hasRole ? player.id : 0 });
  }

  /** Lets a player into a group of servers that another server hosts. The player must be logged in at home. */
  private joinGroup({ clientIndex, data }: Messages['ClientCmdData']): EncodedMessage {
    const { type, playerId, clientVO } = decode('CmdServerGroupLoginCSReqMsg', data);
    const { openId = '', loginCheckTime = 0, sign = '', serverId = 0 } = clientVO ?? {};
    const { account, time } = this.world.accounts.check(openId, loginCheckTime, sign);
    const player = this.world.findPlayer(playerId);
    const isHis = player?.accountId === account.id && player.serverId === serverId;
    if (!isHis || !player.connection) refuse('角色未登录');
    this.player = player;
    this.home = player.connection;
    this.hasEntered = true;
    this.answers = player.guestAnswersFor(type);
    this.answers.selectLogin(time, clientIndex);
    return encodeMessage('CmdServerGroupLoginCSRspMsg', { type });
  }
}

/** Refuses overlong texts, and integers that exceed `Number.MAX_SAFE_INTEGER`, which handlers can't calculate with. */
function checkValues(value: unknown): void {
  if (typeof value === 'bigint') refuse('数据不存在');
  if (typeof value === 'string' && value.length > maxTextLength) refuse('内容过长');
  if (typeof value === 'object' && value) for (const part of Object.values(value)) checkValues(part);
}

/**
 * Returns `undefined` for bytes that aren't a request. Requests count from 1, because an answer with the number 0 is a
 * push.
 */
function readEnvelope(bytes: Uint8Array): Messages['ClientCmdData'] | undefined {
  try {
    const envelope = decode('ClientCmdData', bytes);
    return envelope.clientIndex > 0 ? envelope : undefined;
  } catch {
    return undefined;
  }
}

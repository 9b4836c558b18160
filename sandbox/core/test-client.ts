import { inflateSync } from 'node:zlib';
import { CmdGenderEnum } from '#app/generated/enums';
import type { CmdPlayerLoginRspMsg } from '#app/generated/messages';
import { messageId } from '#framework/proto/message-id';
import type { AnswerOf, Body, MessageName, Messages, RequestName } from '#framework/proto/messages';
import type { Connection } from './connection';
import type { Player } from './player';
import { Refusal } from './refusal';
import { rulesOf } from './rules-of';
import { decode, encode, schema } from './wire';
import { World, type WorldOptions } from './world';

const rules = await rulesOf();

type Batch = Messages['ServerCmdData'];

export interface Received {
  name: MessageName;
  message: object;
}

/** Message names by the id that clients receive. */
const receivedNames = new Map(
  schema
    .namesOf('g')
    .filter(name => /(?:RspMsg|BC|CacheAppMsg)$/.test(name))
    .map(name => [messageId(name), name as MessageName]),
);

/** A client without a screen, for tests of the server. Requests are answered synchronously. */
export class TestClient {
  /** All batches received so far. */
  readonly batches: Batch[] = [];
  isClosed = false;
  private connection: Connection;
  private clientIndex = 0;

  constructor(readonly world: World) {
    this.connection = this.connect();
  }

  get player(): Player {
    return this.connection.player!;
  }

  /** Replaces the connection, as after a network failure. The client has to log in again. */
  reconnect(): void {
    this.connection.onClosed();
    this.connection = this.connect();
  }

  /** Sends a request and returns the answer. Throws the text of a refusal. */
  ask<Name extends RequestName>(name: Name, request?: Body<Messages[Name]>): AnswerOf<Name> {
    const batch = this.send(name, request);
    if (!batch.result) {
      const text = batch.data.length ? decode('CmdTips', batch.data).content : '';
      throw new Refusal(text || `${name} was refused without a text`);
    }
    const answerName = name.replace(/ReqMsg$/, 'RspMsg');
    return messagesOf(batch).find(({ name }) => name === answerName)!.message as AnswerOf<Name>;
  }

  /** Sends a request and returns the batch that answers it. To repeat a request, pass its old number. */
  send<Name extends RequestName>(
    name: Name,
    request?: Body<Messages[Name]>,
    clientIndex = ++this.clientIndex,
  ): Batch {
    const data = encode(name, request);
    this.connection.receive(encode('ClientCmdData', { messageId: messageId(name), clientIndex, data }));
    return this.batches.findLast(batch => batch.clientIndex === clientIndex)!;
  }

  logIn({ accountId = 1, serverId = 1 } = {}): CmdPlayerLoginRspMsg {
    const openId = String(accountId);
    const { accounts, now } = this.world;
    const sign = accounts.signatureOf(accounts.find(openId)!, now);
    return this.ask('CmdPlayerLoginReqMsg', { clientVO: { serverId, openId, loginCheckTime: now, sign } });
  }

  /** Logs in, creates a role and enters the game. */
  enterAsNewRole(nickname: string, login?: { accountId?: number; serverId?: number }): this {
    this.logIn(login);
    this.ask('CmdPlayerRegReqMsg', { nickname, gender: CmdGenderEnum.MALE, avatarRefId: '310001' });
    this.ask('CmdPlayerDataReqMsg');
    return this;
  }

  private connect(): Connection {
    return this.world.connect({
      send: bytes => this.batches.push(decode('ServerCmdData', bytes)),
      close: () => {
        this.isClosed = true;
      },
    });
  }
}

export function messagesOf({ messageIds, splits, data, compress }: Batch): Received[] {
  const bytes = compress ? inflateSync(data) : data;
  return messageIds.map((id, at) => {
    const name = receivedNames.get(id)!;
    return { name, message: decode(name, bytes.subarray(splits[at - 1] ?? 0, splits[at])) };
  });
}

/** Creates a world with the accounts 1, 2 and 3. */
export function testWorld(options: Partial<WorldOptions> = {}): World {
  const list = [1, 2, 3].map(id => ({ id, name: `player${id}`, created: 0, hash: '', salt: '' }));
  return new World({ rules, saved: { accounts: { list, secret: 'test' } }, ...options });
}

/**
 * Returns a client whose player has just entered the game, in a world of its own.
 *
 * ```ts
 * const client = enterAsNewRole();
 * client.player.gain({ refId: 200001, number: 5 });
 * client.ask('CmdItemSaleReqMsg', { itemRefId: 200001, saleCount: 2 });
 * expect(client.player.count(200001)).toBe(3);
 * ```
 */
export function enterAsNewRole(options?: Partial<WorldOptions>): TestClient {
  return new TestClient(testWorld(options)).enterAsNewRole('玄德');
}

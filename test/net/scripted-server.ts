import { messageId } from '#framework/proto/message-id';
import type { MessageRecord } from '#framework/proto/message-type';
import { ProtoMgr } from '#framework/proto/proto-mgr';

type Message = readonly [name: string, fields?: object];

/** A received request. */
export interface Arrival {
  readonly name: string;
  readonly index: number;
  readonly body: MessageRecord;
}

/** Encodes a batch of messages. `clientIndex` is the number of the request that it answers. */
function batchOf(messages: readonly Message[], clientIndex = 0): Uint8Array {
  const protoMgr = ProtoMgr.get();
  const bodies = messages.map(([name, fields]) => protoMgr.encodeDataByName(name as 'CmdTips', fields)!);
  let end = 0;
  return protoMgr.encodeDataByName('ServerCmdData', {
    clientIndex,
    messageIds: messages.map(([name]) => messageId(name)),
    splits: bodies.map(body => (end += body.length)),
    data: new Uint8Array(Buffer.concat(bodies)),
    result: true,
  })!;
}

/** Encodes the refusal of a request. `text` may be empty. */
function refusalOf(name: string, text: string, clientIndex: number): Uint8Array {
  const protoMgr = ProtoMgr.get();
  const data = text ? protoMgr.encodeDataByName('CmdTips', { content: text })! : new Uint8Array(0);
  return protoMgr.encodeDataByName('ServerCmdData', { clientIndex, messageIds: [messageId(name)], data })!;
}

/**
 * A game server without a network. It records requests and answers as the test says. `Socket` replaces `WebSocket`.
 *
 * ```ts
 * const server = new ScriptedServer();
 * vi.stubGlobal('WebSocket', server.Socket);
 * server.onRequest = (socket, request) => socket.answer(request, ['CmdMailDeleteRspMsg']);
 * ```
 */
export class ScriptedServer {
  /** All received requests, over all sockets. */
  readonly arrivals: Arrival[] = [];
  readonly sockets: ScriptedSocket[] = [];
  /** Whether new sockets can connect. */
  isUp = true;
  /** Handles requests. By default none is answered. */
  onRequest: (socket: ScriptedSocket, arrival: Arrival) => void = () => {};

  readonly Socket = connectingTo(this);

  get socket(): ScriptedSocket {
    return this.sockets.at(-1)!;
  }

  /** Names of the received requests, without `Cmd` and `ReqMsg`. */
  get names(): string[] {
    return this.arrivals.map(({ name }) => name.slice(3, -6));
  }
}

/** The client's end of a connection to a scripted server. */
export class ScriptedSocket {
  readyState = 0;
  bufferedAmount = 0;
  onopen = (_event: object): void => {};
  onmessage = (_event: { data: ArrayBufferLike }): void => {};
  onerror = (_event: object): void => {};
  onclose = (_event: object): void => {};

  constructor(
    private readonly server: ScriptedServer,
    readonly url: string,
  ) {
    server.sockets.push(this);
    queueMicrotask(() => {
      if (!server.isUp) return this.drop();
      this.readyState = 1;
      this.onopen({});
    });
  }

  send(data: ArrayBuffer): void {
    const protoMgr = ProtoMgr.get();
    const envelope = protoMgr.decodeDataByName('ClientCmdData', new Uint8Array(data))!;
    const name = protoMgr.getReqMsg(envelope.messageId)!;
    const body = protoMgr.decodeDataByName(name, envelope.data)!;
    const arrival = { name, index: envelope.clientIndex, body };
    this.server.arrivals.push(arrival);
    queueMicrotask(() => this.server.onRequest(this, arrival));
  }

  /** Fires `onclose` asynchronously, like any socket. */
  close(): void {
    if (this.readyState > 1) return;
    this.readyState = 2;
    queueMicrotask(() => this.drop());
  }

  /** Simulates a broken connection. */
  drop(): void {
    if (this.readyState === 3) return;
    this.readyState = 3;
    this.onclose({});
  }

  push(...messages: Message[]): void {
    this.receive(batchOf(messages));
  }

  answer({ index }: Arrival, ...messages: Message[]): void {
    this.receive(batchOf(messages, index));
  }

  refuse({ name, index }: Arrival, text = ''): void {
    this.receive(refusalOf(name, text, index));
  }

  receive(bytes: Uint8Array): void {
    if (this.readyState === 1) this.onmessage({ data: bytes.buffer });
  }
}

function connectingTo(server: ScriptedServer) {
  return class extends ScriptedSocket {
    constructor(url: string) {
      super(server, url);
    }
  };
}

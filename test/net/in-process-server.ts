import { UIExtendMgr } from '#app/base/ui-extend-mgr';
import { DI } from '#app/controller/di';
import { receiveBatch } from '#app/net/receive-batch';
import { NetSocket } from '#framework/net-socket';
import type { RequestName } from '#framework/proto/messages';
import { ProtoMgr } from '#framework/proto/proto-mgr';
import type { RequestMsg } from '#framework/proto/request-msg';
import { Schema } from '#framework/proto/schema';
import { enterAsNewRole, type TestClient } from '#sandbox/core/test-client';
import { schema } from '#sandbox/core/wire';
import type { WorldOptions } from '#sandbox/core/world';
import { createServices } from '#test/headless/create-services';

/** The client's services and a stand-in server in one process, without sockets between them. */
export class InProcessServer {
  private constructor(readonly client: TestClient) {}

  /**
   * Starts client services and server. The player has just entered the game with a new role, and badges are up to date.
   */
  static async open(options?: Partial<WorldOptions>): Promise<InProcessServer> {
    await startServices();
    const server = InProcessServer.logIn(options);
    const { ModelRedDot } = DI.ModelMgr;
    // An earlier example may have entered the game already.
    await ModelRedDot.exit();
    await ModelRedDot.afterEnterGame();
    return server;
  }

  /** Creates another player. Needs services that have been started. */
  static logIn(options?: Partial<WorldOptions>): InProcessServer {
    const line = new InProcessServer(enterAsNewRole(options));
    line.receive();
    return line;
  }

  /**
   * Makes this server's player the client's current one. Examples of screens call it before they open:
   *
   * ```ts
   * export default screenExample(Mail, { prepare: () => server.activate(), typical: undefined });
   * ```
   */
  activate(): void {
    DI.CacheMgr.clearAll();
    DI.ModelMgr.ModelTime.setServerTimeByPlayerEnter(this.client.world.now);
    DI.Net.send = async request => this.answer(request);
    this.client.send('CmdPlayerDataReqMsg');
    this.receive();
  }

  /** Handles a request like `DI.Net.send`, but synchronously. */
  answer<Answer>(request: RequestMsg<unknown, Answer>): Answer | undefined {
    const name = request.getReqMsgProtoName() as RequestName;
    this.client.send(name, request.cmdReqMsg as object);
    const answer = this.receive(name) as Answer | undefined;
    if (answer) request.success?.call(request.caller, answer);
    else request.failure?.call(request.caller, null);
    return answer;
  }

  /** Processes the messages that the server has sent. Returns the answer to `request`. */
  receive(request?: string): object | undefined {
    const received = this.client.batches.splice(0).flatMap(batch => receiveBatch(batch).messages);
    for (const { name, message } of received) {
      NetSocket.msgEventProxy.execute(name, message as never, 'main');
    }
    return received.find(({ requestName }) => requestName === request && request)?.message;
  }
}

export async function startServices(): Promise<void> {
  Schema.current ??= schema;
  await ProtoMgr.get().protoCoder.init();
  createServices();
  UIExtendMgr.initUIExtend();
  await DI.Ref.initAsync();
  await DI.CacheMgr.init();
}

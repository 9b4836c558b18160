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

/** The services of the client and a stand-in server in one process, without sockets between the two. */
export class InProcessServer {
  private constructor(readonly client: TestClient) {}

  /** Starts both. The player has just entered the game with a new role, and badges are lit. */
  static async open(options?: Partial<WorldOptions>): Promise<InProcessServer> {
    await startServices();
    const server = InProcessServer.logIn(options);
    const { ModelRedDot } = DI.ModelMgr;
    // The example before may have opened one, too.
    await ModelRedDot.exit();
    await ModelRedDot.afterEnterGame();
    return server;
  }

  /** The same where the services have been started. */
  static logIn(options?: Partial<WorldOptions>): InProcessServer {
    const line = new InProcessServer(enterAsNewRole(options));
    line.receive();
    return line;
  }

  /**
   * Makes this player the client's, as if he had just come: examples of screens do so before they open.
   *
   * ```ts
   * export default screenExample(Mail, { prepare: () => server.takeOver(), typical: undefined });
   * ```
   */
  takeOver(): void {
    DI.CacheMgr.clearAll();
    DI.ModelMgr.ModelTime.setServerTimeByPlayerEnter(this.client.world.now);
    DI.Net.send = async request => this.answer(request);
    this.client.send('CmdPlayerDataReqMsg');
    this.receive();
  }

  /** Does what `DI.Net.send` does, but at once. */
  answer<Answer>(request: RequestMsg<unknown, Answer>): Answer | undefined {
    const name = request.getReqMsgProtoName() as RequestName;
    this.client.send(name, request.cmdReqMsg as object);
    const answer = this.receive(name) as Answer | undefined;
    if (answer) request.success?.call(request.caller, answer);
    else request.failure?.call(request.caller, null);
    return answer;
  }

  /** Takes in what the server has sent, and gives the answer to a request. */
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

import { vi } from 'vitest';
import { DI } from '#app/controller/di';
import { createServices } from '#app/create-services';
import { UIExtendMgr } from '#app/game/ui-extend/ui-extend-mgr';
import { receiveBatch } from '#app/net/receive-batch';
import { NetSocket } from '#framework/net-socket';
import { ProtoMgr } from '#framework/proto/proto-mgr';
import type { RequestMsg } from '#framework/proto/request-msg';
import { Schema } from '#framework/proto/schema';
import type { Player } from '../../sandbox/player';
import { enterAsNewRole, type TestClient } from '../../sandbox/test-client';
import { type RequestName, schema } from '../../sandbox/wire';
import type { WorldOptions } from '../../sandbox/world';

/**
 * The whole client in the game with a new role, and the stand-in server that it plays on. Requests are answered at
 * once: there are no sockets between the two.
 *
 * ```ts
 * const game = await LocalGame.enter();
 * game.change(player => player.gain({ refId: 200001, number: 5 }));
 * await DI.ModelMgr.ModelBag.requestSellItem(200001, 2);
 * expect(DI.ModelMgr.ModelBag.getBagItemNum(200001)).toBe(13);
 * ```
 */
export class LocalGame {
  private constructor(private readonly client: TestClient) {}

  static async enter(options?: Partial<WorldOptions>): Promise<LocalGame> {
    Schema.current ??= schema;
    await ProtoMgr.get().protoCoder.init();
    createServices();
    UIExtendMgr.initUIExtend();
    await DI.Ref.initAsync();
    await DI.CacheMgr.init();
    const game = new LocalGame(enterAsNewRole(options));
    game.receive();
    vi.spyOn(DI.Net, 'send').mockImplementation(async request => game.answer(request));
    return game;
  }

  /** The player as the server has him. */
  get player(): Player {
    return this.client.player;
  }

  /** Lets the server change something by itself. The client knows of it afterwards. */
  change(action: (player: Player) => void): void {
    action(this.player);
    this.client.world.settle();
    this.receive();
  }

  private answer<Answer>(request: RequestMsg<unknown, Answer>): Answer | undefined {
    const name = request.getReqMsgProtoName() as RequestName;
    this.client.send(name, request.cmdReqMsg as object);
    const answer = this.receive(name) as Answer | undefined;
    if (answer) request.success?.call(request.caller, answer);
    else request.failure?.call(request.caller, null);
    return answer;
  }

  /** Takes in what the server has sent, and gives the answer to a request. */
  private receive(request?: string): object | undefined {
    const received = this.client.batches.splice(0).flatMap(batch => receiveBatch(batch).messages);
    for (const { name, message } of received) {
      NetSocket.msgEventProxy.execute(name, message as never, 'main');
    }
    return received.find(({ requestName }) => requestName === request && request)?.message;
  }
}

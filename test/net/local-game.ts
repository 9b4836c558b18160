import { vi } from 'vitest';
import { DI } from '#app/controller/di';
import type { Player } from '../../sandbox/player';
import type { WorldOptions } from '../../sandbox/world';
import { DirectLine } from './direct-line';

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
  private constructor(private readonly line: DirectLine) {}

  static async enter(options?: Partial<WorldOptions>): Promise<LocalGame> {
    const line = await DirectLine.open(options);
    vi.spyOn(DI.Net, 'send').mockImplementation(async request => line.answer(request));
    return new LocalGame(line);
  }

  /** The player as the server has him. */
  get player(): Player {
    return this.line.client.player;
  }

  /** Lets the server change something by itself. The client knows of it afterwards. */
  change(action: (player: Player) => void): void {
    action(this.player);
    this.line.client.world.settle();
    this.line.receive();
  }
}

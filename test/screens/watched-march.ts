/*
 * Runs the march system alone, in the design of the city and with an ECS world of its own. The
 * system gets its world and loads before the scene is entered. Entering builds the map and
 * announces the march, and `update` then passes the elapsed time on.
 */
import { GameScene, GameSceneProxy } from '#app/base/game-scene';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { ECSMainCityAutoBattleSystem } from '#app/game/stage/march/ecs-main-city-auto-battle-system';
import { ECSWorld } from '#framework/ecs/ecs-world';

/** A home view with only the marching team: `npm run look -- WatchedMarch --at 3,3.5`. */
export class WatchedMarch extends GameSceneProxy {
  override getUIClass = () => SceneWatchedMarch;
  override getUrl = () => 'ui://主界面/组件_主城';
}

class SceneWatchedMarch extends GameScene<WatchedMarch> {
  private readonly world = new ECSWorld();
  private readonly march = new ECSMainCityAutoBattleSystem();

  override async initAsync(): Promise<void> {
    await super.initAsync();
    this.march.ecs = this.world;
    await this.march.loadAsync();
  }

  override enter(): void {
    this.march.loadMap(this.com);
    DI.DIEvent.dispatchEvent(DIEventType.GOTO_AUTOBATTLE);
    // Undoes `enter` on closing. The system unloads before the world it works in is destroyed.
    this.onClose(() => {
      DI.DIEvent.dispatchEvent(DIEventType.GOTO_CITY);
      this.march.unload();
      this.world.destroy();
    });
  }

  override update(elapsed: number): void {
    this.march.update(elapsed);
  }
}

import { GameScene, GameSceneProxy } from '#app/base/game-scene';
import { MainCityEcs } from './main-city-ecs';

/** The place where the player is while he does nothing else. */
export class MainCity extends GameSceneProxy {
  override getUIClass = () => SceneMainCity;
  override getUrl = () => 'ui://主界面/组件_主城';
}

class SceneMainCity extends GameScene<MainCity> {
  /** The city comes to be while the screen is open already: its last steps open screens themselves. */
  override enter(): void {
    MainCityEcs.instance.load(this.com).catch(reportError);
    this.onClose(() => MainCityEcs.instance.unload());
  }
}

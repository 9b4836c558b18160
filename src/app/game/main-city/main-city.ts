import { GameScene, GameSceneProxy } from '#app/base/game-scene';
import { MainCityEcs } from './main-city-ecs';

/** Home screen of the player. */
export class MainCity extends GameSceneProxy {
  override getUIClass = () => SceneMainCity;
  override getUrl = () => 'ui://主界面/组件_主城';
}

class SceneMainCity extends GameScene<MainCity> {
  /** Loads the city after the screen has opened, because its last steps open other screens. */
  override enter(): void {
    MainCityEcs.instance.load(this.com).catch(reportError);
    this.onClose(() => MainCityEcs.instance.unload());
  }
}

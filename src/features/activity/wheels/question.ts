import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { Toggle } from '#platform/ui/toggle';

export interface Asked {
  /** Called when the player agrees. */
  callFucn(): void;
}

/**
 * Confirmation dialog with a "don't ask again" box. A player who agrees with the box ticked isn't asked again until he
 * logs out.
 */
export abstract class QuestionProxy<Params extends Asked = Asked> extends GameLayerProxy<Params> {
  isNoShow = false;

  /** Asks the player, or calls `callFucn` at once if he has ticked the box before. */
  ask(params: Params): void {
    if (this.isNoShow) params.callFucn();
    else this.load(params);
  }
}

export class LayerQuestion<Params extends Asked = Asked> extends GameLayer<QuestionProxy<Params>> {
  override init({ callFucn }: Params): void {
    this.com.tm('btn_true').setClick(() => {
      this.proxy.isNoShow = this.com.tm('tg', Toggle).selected;
      this.unload();
      callFucn();
    });
  }
}

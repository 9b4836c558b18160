import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { Toggle } from '#platform/ui/toggle';

export interface Asked {
  /** What the player agrees to. */
  callFucn(): void;
}

/**
 * A question with a picture of its own. A tick keeps it from coming back: once the player agreed with it ticked, that is
 * his answer until he logs out.
 */
export abstract class QuestionProxy<Params extends Asked = Asked> extends GameLayerProxy<Params> {
  isNoShow = false;

  /** Goes on if the player agrees, or has agreed for good. */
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

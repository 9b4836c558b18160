/*
 * Shows the prize of a draw on the screen that the wheels share. Drawing again only dispatches
 * LUCKSTAR_AGAIN: no request is sent here, so the draw is up to whoever listens.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { DrawnProxy, LayerDrawn } from '../wheels/drawn';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The player wants to draw again. */
    [DIEventType.LUCKSTAR_AGAIN]: [];
  }
}

/** Prize of a draw. */
export class LuckStarRewardGet extends DrawnProxy {
  override getUIClass = () => LayerLuckStarRewardGet;
  override getUrl = () => 'ui://福星转盘/组件_福星_恭喜获得';
}

class LayerLuckStarRewardGet extends LayerDrawn {
  protected drawAgain(): void {
    DI.DIEvent.dispatchEvent(DIEventType.LUCKSTAR_AGAIN);
  }
}

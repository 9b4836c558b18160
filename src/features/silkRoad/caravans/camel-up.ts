/*
 * Window that celebrates a better camel: it plays a burst effect and puts an animated camel of the
 * new grade on the screen until the window is released.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import type { SoldierAni } from '#app/unit-ani/soldier-ani';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { createCamel } from './silk-road-camel';

/** Shows the new grade of the next camel. Opened with the grade, from 1. */
export class SRCamelUp extends GameLayerProxy<number> {
  override getUIClass = () => LayerSRCamelUp;
  override getUrl = () => 'ui://丝绸之路/组件_丝绸之路_运输_品质提升';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const burst = 3;

class LayerSRCamelUp extends GameLayer<SRCamelUp> {
  override readonly closesForOthers = true;

  private camel: SoldierAni | undefined;

  override init(level: number): void {
    const { com } = this;
    const effect = com.tm('eff_com');
    effect.setSelectedIndex('类型', burst);
    effect.tmt('t0').play();
    this.camel = createCamel(level);
    this.camel.playBigIdle();
    com.tm('pos', Component).addChild(this.camel.container);
    // Pages count from 0 but grades from 1, so grade 3 selects index 2.
    com.setSelectedIndex('q', level - 1);
  }

  /**
   * The camel was created by this layer, which therefore has to destroy it as well.
   */
  override release(): void {
    this.camel?.destroy();
  }
}

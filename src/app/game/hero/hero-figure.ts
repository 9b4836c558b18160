import { DI } from '#app/controller/di';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

const figureScale = 0.9;

/** Shows the large figure of a hero. It stays until another one replaces it. */
export class HeroFigure {
  private figure: SoldierAni | undefined;
  private shown: number | undefined;

  constructor(private readonly place: Component) {}

  /** Shows a hero, or removes the figure if there is no id. */
  show(monsterRefId: number | undefined): void {
    if (monsterRefId === this.shown) return;
    this.release()?.destroy();
    this.shown = monsterRefId;
    if (!monsterRefId) return;
    const figures = DI.Ref.RefMgrornamentRef.getTlRef('type', ORNAMENT_TYPE.style);
    const row = figures.find(({ obtainMethod }) => obtainMethod?.condition === monsterRefId);
    if (!row) {
      FW.Log.error('没找到模型 RefMgrornamentRef', monsterRefId);
      return;
    }
    this.figure = SoldierAni.createHero2(row.refId);
    if (!this.figure) return;
    this.figure.container.setScale(figureScale, figureScale);
    this.place.addChild(this.figure.container);
    this.figure.playBigIdle();
  }

  /** Releases the figure without removing it. The caller has to destroy it. */
  release(): SoldierAni | undefined {
    const { figure } = this;
    this.figure = undefined;
    this.shown = undefined;
    return figure;
  }
}

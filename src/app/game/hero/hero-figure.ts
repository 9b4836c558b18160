import { DI } from '#app/controller/di';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

const figureScale = 0.9;

/** The place for a hero on a stage: his large figure stands there until another one comes. */
export class HeroFigure {
  private figure: SoldierAni | undefined;
  private shown: number | undefined;

  constructor(private readonly place: Component) {}

  /** Lets a kind of hero come; nobody without one. */
  show(monsterRefId: number | undefined): void {
    if (monsterRefId === this.shown) return;
    this.letGo()?.destroy();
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

  /** Gives up the figure, which stays to be seen: whoever takes it destroys it. */
  letGo(): SoldierAni | undefined {
    const { figure } = this;
    this.figure = undefined;
    this.shown = undefined;
    return figure;
  }
}

import { DI } from '#app/controller/di';
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import { MonsterVO } from '#app/game/hero/monster-vo';
import type { CmdMonsterVO } from '#app/generated/messages';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { SkinName } from '#platform/look/skin';
import type { Component } from '#platform/ui/component';
import { Shape } from '#platform/ui/shape';

const camps = ['魏', '蜀', '吴'];
const figureScale = 0.9;

/** One of the two places on which heroes stand while they change: empty until somebody is shown. */
export class SwapDais {
  private figure: SoldierAni | undefined;

  constructor(private readonly com: Component) {}

  show(hero: CmdMonsterVO): void {
    const { com } = this;
    const row = DI.Ref.RefMgrmonsterRef.getRef('refId', hero.monsterRefId)!;
    com.tm('lb_name').text = FW.G_W(row.name);
    com.tm('lb_power').text = BigNum.shortNum(MonsterVO.of(hero).getFightValue());
    com.tm('stars', Shape).skin = `stars${hero.star}` as SkinName;
    com.setSelectedPage('阵营', camps[row.camp - 1]);
    com.setSelectedPage('状态', '有武将');
    this.showFigure(row.refId);
  }

  clear(): void {
    this.removeFigure();
    this.com.setSelectedPage('状态', '无武将');
  }

  private showFigure(heroId: number): void {
    this.removeFigure();
    const figures = DI.Ref.RefMgrornamentRef.getTlRef('type', ORNAMENT_TYPE.style);
    const ornament = figures.find(({ obtainMethod }) => obtainMethod?.condition === heroId);
    if (!ornament) {
      FW.Log.error('没找到模型 RefMgrornamentRef', heroId);
      return;
    }
    this.figure = SoldierAni.createHero2(ornament.refId, false);
    if (!this.figure) return;
    this.figure.container.setScale(figureScale, figureScale);
    this.com.tm<Component>('ani').addChild(this.figure.container);
    this.figure.playBigIdle();
  }

  private removeFigure(): void {
    this.figure?.destroy();
    this.figure = undefined;
  }
}

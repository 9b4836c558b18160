/*
 * Fills one stand with a hero's name, power, stars, camp and figure, or empties it. The caller
 * owns the component and passes it in; the stand keeps one `HeroFigure` for it and reuses that for
 * each hero.
 */
import { DI } from '#app/controller/di';
import { HeroFigure } from '#app/game/hero/hero-figure';
import { MonsterVO } from '#app/game/hero/monster-vo';
import type { CmdMonsterVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { SkinName } from '#platform/look/skin';
import { Component } from '#platform/ui/component';
import { Shape } from '#platform/ui/shape';

const camps = ['魏', '蜀', '吴'];

/** One of the two stands for the heroes of a swap. Empty until a hero is shown. */
export class SwapDais {
  private readonly figure: HeroFigure;

  constructor(private readonly com: Component) {
    this.figure = new HeroFigure(com.tm('ani', Component));
  }

  show(hero: CmdMonsterVO): void {
    const { com } = this;
    const row = DI.Ref.RefMgrmonsterRef.getRef('refId', hero.monsterRefId)!;
    com.tm('lb_name').text = FW.G_W(row.name);
    com.tm('lb_power').text = BigNum.shortNum(MonsterVO.of(hero).getFightValue());
    com.tm('stars', Shape).skin = `stars${hero.star}` as SkinName;
    // Camps count from 1, so camp 2 picks 蜀.
    com.setSelectedPage('阵营', camps[row.camp - 1]);
    com.setSelectedPage('状态', '有武将');
    this.figure.show(row.refId);
  }

  /**
   * Resets just the figure and the page; the labels keep their last texts until the next `show`.
   */
  clear(): void {
    this.figure.show(undefined);
    this.com.setSelectedPage('状态', '无武将');
  }
}

import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdMonsterTacticsVO, CmdMonsterVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { skillRow } from '#app/utils/fight-power-property';
import { findRow } from '#app/utils/fight-power-utils';
import { factsOf } from '#app/widgets/goods-facts';
import { ViewSkilltem } from '#app/widgets/view-skilltem';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { followHero } from '../gear/follow-hero';
import { canPay, showNeed } from '../gear/gear-cost';

/** The hero, the place among his books from 0, and what he has learnt there. */
export type LearntPlace = readonly [heroId: Int64, site: number, learnt: CmdMonsterTacticsVO];

/** What a hero has learnt from a book of war: he goes further into it, or forgets it. */
export class HeroArtofwarSelect extends GameLayerProxy<LearntPlace> {
  static override __cname = 'HeroArtofwarSelect';

  override getUIClass = () => LayerHeroArtofwarSelect;
  override getUrl = () => 'ui://武将/组件_武将_兵书';
}

class LayerHeroArtofwarSelect extends GameLayer<HeroArtofwarSelect> {
  static override __cname = 'LayerHeroArtofwarSelect';

  override readonly closesForOthers = true;
  override readonly tables = ['tacticsRef', 'tacticsLevelRef', 'skillRef'] as const;

  private costs: readonly Goods[] = [];

  override init([heroId, site]: LearntPlace): void {
    this.com.tm('btn_up').setClick(this.raise, this);
    this.com.tm('btn_forget').setClick(() => DI.CtrlMgr.CtrlHero.heroArtofwarForget.load([heroId, site]));
  }

  override enter([heroId]: LearntPlace): void {
    followHero(this, heroId, hero => this.show(hero));
    this.listen(DI.CacheMgr.changed, 'CmdItemVO', this.showCosts);
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.showCosts);
  }

  private show({ tactics }: CmdMonsterVO): void {
    const learnt = tactics.find(({ site }) => site === this.proxy.initParams[1]);
    if (!learnt) {
      this.unload();
      return;
    }
    const { com } = this;
    const { tacticsRefId, level } = learnt;
    const { name, quality } = factsOf(tacticsRefId);
    const skillId = DI.Ref.RefMgrtacticsRef.getRef('refId', tacticsRefId)?.skillId[0] ?? 0;
    const next = DI.Ref.RefMgrtacticsLevelRef.getRef(['quality', 'level'], quality, level);
    const now = skillRow(findRow, skillId, level);
    com.setSelectedIndex('品质', quality - 1);
    com.setSelectedPage('满级', !next);
    com.tm('com_skill_icon', ViewSkilltem).updateByRefId(now?.id ?? 0);
    com.tm('lb_name').text = FW.G_W(name);
    com.tm('lb_lv').text = StringUtil.format(FW.G_W('{0}级'), level);
    com.tm('lb_desc').text = FW.G_W(now?.desc ?? '');
    com.tm('lb_next').text = next ? FW.G_W(skillRow(findRow, skillId, level + 1)?.desc ?? '') : '';
    this.costs = next?.cost ?? [];
    this.showCosts();
  }

  private showCosts(): void {
    for (const [at, cost] of this.costs.entries())
      showNeed(this.com.tm(`icon_cost${at + 1}`), this.com.tm(`lb_cost${at + 1}`), cost);
  }

  private raise(): void {
    const [heroId, site] = this.proxy.initParams;
    if (canPay(this.costs)) void DI.ModelMgr.ModelHero.cmdMonsterTacticsLevelUpReqMsg(heroId, site);
  }
}

import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { StrongerPage } from '#app/game/normal/stronger/stronger-page';
import type { ViewHeroItem } from '#app/widgets/view-hero-item';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { MaterialChoice } from './growth/star-up-material';
import { kindOf, type Need } from './growth/star-up-places';

export interface HeroUpStarResParams {
  /** Whether it is the main place. */
  key: boolean;
  need: Need;
  /** The kind of the hero who is raised, … */
  id: number;
  /** … and he himself. */
  uid: Int64;
  /** Which of the other places it is, from 0. */
  index: number;
}

/** Lets the player pick heroes who are used up for a star. His choice comes as `SELECT_UPSTAR_ITEMS`. */
export class HeroUpStarRes extends GameLayerProxy<HeroUpStarResParams> {
  static override __cname = 'HeroUpStarRes';

  override getUIClass = () => LayerHeroUpStarRes;
  override getUrl = () => 'ui://武将/组件_武将升星材料';
}

class LayerHeroUpStarRes extends GameLayer<HeroUpStarRes> {
  static override __cname = 'LayerHeroUpStarRes';

  private picked = new Set<Int64>();

  override init({ key, need, uid, index, id }: HeroUpStarResParams): void {
    const { com } = this;
    const { ModelHero } = DI.ModelMgr;
    const choices = ModelHero.getChooseUpStarResHeros(key, need, uid, index, id);
    this.picked = new Set(ModelHero.getTempMaterial(this.slot)?.monsterUniqueId);
    const list = com.tm('list', List);
    list.initVirtualList(this, this.showHero, this.choose);
    list.update(choices.sort(spareFirst));
    com.setSelectedPage('武将', choices.length > 0);
    com.tm('btn_sure').setClick(this.confirm, this);
    com.tm('btn_ways').setClick(this.showWays, this);
    this.showCount();
  }

  private showHero(_index: number, row: Component, { cmdMonsterVO: hero, lock }: MaterialChoice): void {
    row.tm<ViewHeroItem>('com').updateByVo(hero);
    row.setSelectedPage('状态', lock ? '上阵' : hero.isLock ? '锁定' : '可选');
    row.setSelectedPage('选中', this.picked.has(hero.monsterUniqueId));
  }

  private choose(_index: number, _row: Component, { cmdMonsterVO: hero, lock }: MaterialChoice): void {
    if (lock) DI.showTipFW('武将已上阵');
    else if (hero.isLock) DI.showTipFW('武将已锁定');
    else this.pick(hero.monsterUniqueId);
    this.com.tm('list', List).refreshVirtualList();
    this.showCount();
  }

  private pick(heroId: Int64): void {
    const { picked } = this;
    const { number } = this.proxy.initParams.need;
    if (picked.delete(heroId)) return;
    // Where one is enough, another takes his place.
    if (number === 1) picked.clear();
    if (picked.size < number) picked.add(heroId);
    else DI.showTipFW('所选武将已足够');
  }

  private showCount(): void {
    const text = StringUtil.format(
      FW.G_W('已选{0}/{1}'),
      this.picked.size,
      this.proxy.initParams.need.number,
    );
    this.com.tm('lb_count').text = text;
  }

  /** The key under which the picks for the place are kept. */
  private get slot(): number {
    const { key: isMain, index } = this.proxy.initParams;
    return isMain ? 0 : index + 1;
  }

  private confirm(): void {
    const { key: isMain, index } = this.proxy.initParams;
    this.unload();
    DI.DIEvent.dispatchEvent(DIEventType.SELECT_UPSTAR_ITEMS, {
      keyIndex: this.slot,
      material: { index, monsterUniqueId: [...this.picked] },
      isMain,
    });
  }

  /** Nobody is there: tells where such heroes come from. */
  private showWays(): void {
    const { key: isMain, need, id } = this.proxy.initParams;
    const kind = isMain ? id : kindOf(need, id);
    this.unload();
    if (kind) DI.CtrlMgr.CtrlBag.showItemFrom(kind);
    else DI.CtrlMgr.CtrlNormal.normalHeroStrongerMain.load(StrongerPage.resources);
  }
}

/** Those who can be picked first, the weakest of them before the others. */
function spareFirst(left: MaterialChoice, right: MaterialChoice): number {
  const isKept = ({ lock, cmdMonsterVO }: MaterialChoice) => Number(lock || cmdMonsterVO.isLock);
  return isKept(left) - isKept(right) || left.cmdMonsterVO.level - right.cmdMonsterVO.level;
}

/*
 * Lets the player choose a badge for one hero. `init` stores the hero, whose id then decides the
 * order of the badges, the look of each row and the target of the request. The list closes itself
 * after a badge was put on, or when the player leaves for the place where badges are won.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { JumpId } from '#app/enum/function-id';
import { powerGain, showPowerGain } from '#app/game/hero/gear/gear-gain';
import type { CmdBadgeVO, CmdMonsterVO } from '#app/generated/messages';
import { ViewEquipItem } from '#app/widgets/goods/view-equip-item';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** List of all the player's badges, from which a hero can put one on. */
export class HeroBadgeList extends GameLayerProxy<CmdMonsterVO> {
  override getUIClass = () => LayerHeroBadgeList;
  override getUrl = () => 'ui://武将徽章/组件_武将_徽章列表';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerHeroBadgeList extends GameLayer<HeroBadgeList> {
  override readonly tables = ['attributeRef'] as const;

  private hero!: CmdMonsterVO;

  override init(hero: CmdMonsterVO): void {
    const { com } = this;
    this.hero = hero;
    com.tm('btn_goto').setClick(this.goWin, this);
    const list = com.tm('list', List);
    list.initVirtualList(this, this.showBadge);
    list.update(this.badges);
    // The page for an empty list depends on the number of items, so the list has to be filled
    // first.
    com.setSelectedPage('空', !list.numItems);
  }

  private async goWin(): Promise<void> {
    // Closes just when the jump succeeded; otherwise the player stays here.
    if (await DI.ModelMgr.ModelTask.openFuncByJumpId(JumpId.expedition)) this.unload();
  }

  /** The hero's own badge first, then those of other heroes, then free ones. Each group is sorted by level. */
  private get badges(): CmdBadgeVO[] {
    const { monsterUniqueId: ownId } = this.hero;
    // A free badge has the id 0, which is falsy.
    const group = ({ monsterUniqueId }: CmdBadgeVO) =>
      monsterUniqueId === ownId ? 0 : monsterUniqueId ? 1 : 2;
    // Levels decide within a group alone: a badge of level 1 on another hero comes before a free
    // one of level 3.
    return DI.ModelMgr.ModelHeroBadge.getHeroBadgeAll().toSorted(
      (left, right) => group(left) - group(right) || right.level - left.level,
    );
  }

  private showBadge(_index: number, row: Component, badge: CmdBadgeVO): void {
    const { hero } = this;
    const { badgeRefId, rank, level, monsterUniqueId } = badge;
    const { name = '', precious } =
      DI.Ref.RefMgrbadgeIconRef.getRef(['refId', 'rank'], badgeRefId, rank) ?? {};
    const isOwn = monsterUniqueId === hero.monsterUniqueId;
    const icon = row.tm('com_icon', ViewEquipItem);
    icon.updateBadgeByRefId(badgeRefId, level, 0, precious ?? 1);
    icon.showTips = true;
    row.tm('text_badge').text = FW.G_W(name);
    row.tm('text_level').text = `Lv.${level}`;
    // The hero's power already includes the own badge, so its gain is 0.
    showPowerGain(row.tm('lb_gain'), isOwn ? 0 : powerGain(hero, { badge }));

    // The virtual list reuses rows, so states like this one are set for both cases.
    row.setSelectedPage('装备中', !!monsterUniqueId);
    const wearer = DI.CacheMgr.getCmdMonsterVO(monsterUniqueId);
    if (wearer) {
      const head = row.tm('apparel_icon', ViewHeroItem);
      head.updateByVo(wearer);
      head.showTips = true;
    }
    row.tm('btn_otherApparel').visible = !isOwn;
    // Both buttons send the same request. Nothing has to be taken off first, since the server also
    // removes the badge from its previous wearer.
    for (const name of ['btn_apparel', 'btn_otherApparel']) {
      row.tm(name).setClick(() => this.putOn(badgeRefId));
    }
    row.tm('btn_attribute').setClick(() => DI.CtrlMgr.CtrlHeroBadge!.heroBadgeAttribute.load({ badge }));
  }

  private async putOn(badgeRefId: number): Promise<void> {
    const { monsterUniqueId } = this.hero;
    const isDone = await this.askOnce(() =>
      DI.ModelMgr.ModelHeroBadge.reqBadgePutOn(badgeRefId, monsterUniqueId),
    );
    // After a failed request the list stays open for another try.
    if (isDone) this.unload();
  }
}

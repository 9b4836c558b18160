/*
 * Shows which heroes have bonds, one camp per tab, and what each of their slots accepts. The tab
 * and the cached heroes of the player decide what `showCamp` lists, and it runs again when either
 * changes. A row describes the player's best hero of that kind if he has one, and otherwise the
 * kind itself. A tap opens the bond screen for that same hero.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { campNames } from '#app/enum/camp';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { GearTabs } from '../gear/gear-tabs';
import { strangerPicture } from '../stranger';
import { campOf } from './bond-rules';

type HeroRow = RefRow<'monsterRef'>;

/** Lists possible bonds by camp. A tap opens those of the player's own hero. */
export class HeroUnion extends GameLayerProxy {
  override getUIClass = () => LayerHeroUnion;
  override getUrl = () => 'ui://武将/组件_武将_羁绊图鉴';
}

class LayerHeroUnion extends GameLayer<HeroUnion> {
  override readonly closesForOthers = true;

  private campTabs!: GearTabs;

  override init(): void {
    const { com } = this;
    com.tm('list', List).init(this, this.showHero, this.open);
    // `showCamp` reads the chosen tab, so the tabs have to exist before its first call below.
    this.campTabs = new GearTabs(com.tm('list_tab', List), () => this.showCamp());
    this.campTabs.show(campNames);
    this.showCamp();
  }

  override enter(): void {
    this.listen(DI.CacheMgr.changed, 'CmdMonsterVO', this.showCamp);
  }

  private showCamp(): void {
    // Tabs count from 0 and camps from 1, so the first tab shows camp 1.
    const heroes = DI.Ref.RefMgrmonsterRef.getTlRef('camp', this.campTabs.chosen + 1);
    // Leaves out heroes without a single bond row.
    const withBonds = heroes.filter(({ refId }) =>
      DI.Ref.RefMgrmonsterFetterRef.getRef('monsterRefId', refId),
    );
    this.com.tm('list', List).update(withBonds);
  }

  private showHero(_index: number, row: Component, hero: HeroRow): void {
    const { refId, name } = hero;
    const owned = bestOf(refId);
    const head = row.tm('com_hero', ViewHeroItem);
    if (owned) {
      head.updateByVo(owned);
    } else {
      head.updateByRefId(refId);
      // Comes after `updateByRefId`, so that this picture replaces the one set there for a hero
      // the player doesn't own.
      head.setIcon(strangerPicture(hero));
    }
    row.tm('lb_name').text = FW.G_W(name);
    // The slot at index 0 goes to `item_1`, so a row needs as many cells as the hero has slots.
    for (const [at, bond] of DI.Ref.RefMgrmonsterFetterRef.getTlRef('monsterRefId', refId).entries()) {
      const place = row.tm(`item_${at + 1}`);
      const camp = campOf(bond);
      // Marks a slot as bound only if the hero returned by `bestOf` has it filled. Bonds of weaker
      // copies don't count.
      const isBound = !!owned?.fetter?.star.some(({ star }) => star === bond.star);
      place.setSelectedPage('羁绊', camp ? '阵营' : '武将');
      place.setSelectedPage('绑定', isBound);
      if (camp) place.tm('com_type').setSelectedIndex('阵容', camp);
      else place.tm('com_hero', ViewHeroItem).updateByRefId(bond.relate[0], 0);
      place.tm('lb_star').text = `${bond.star}${FW.G_W('星')}`;
    }
  }

  private open(_index: number, _row: Component, { refId }: HeroRow): void {
    // Uses the same choice as `showHero`, so the screen that opens belongs to the hero in the row.
    const owned = bestOf(refId);
    if (owned) DI.CtrlMgr.CtrlHero.openHeroFetter(owned.monsterUniqueId);
    else DI.showTipFW('未获得该武将');
  }
}

/** Returns the player's best hero of a kind. */
function bestOf(refId: number): CmdMonsterVO | undefined {
  // `filter` returns a new array, so sorting it leaves the cached list in its order.
  const alike = DI.CacheMgr.getTlCmdHero().filter(hero => hero.monsterRefId === refId);
  // Stars outweigh level: 7 stars at level 10 beat 6 stars at level 90. Without a hero of the kind
  // the result is undefined.
  return alike.sort((left, right) => right.star - left.star || right.level - left.level)[0];
}

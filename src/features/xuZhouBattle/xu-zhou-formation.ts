/*
 * Lets the player fill a fixed number of places with heroes and saves them as the team for a run.
 * The shared state is places: clicks on the list, clicks on the places and the automatic fill
 * change it, then refresh redraws cards and power, and showCamp redraws the list with its
 * selection marks. An index in places is a position in the team, so gaps stay where they are until
 * go checks that none is left.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { eligibleHeroes, refuseIneligible } from '#app/game/hero/formation/placing-rules';
import { isOwn, powerOf } from '#app/game/hero/hero-order';
import type { CmdMonsterVO } from '#app/generated/messages';
import { countTo } from '#app/widgets/count-to';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Selects the heroes for a run. */
export class XuZhouFormation extends GameLayerProxy {
  override getUIClass = () => LayerXuZhouFormation;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战_武将出战';
}

const seconds = 0.3;
/** Camps of the tabs; 0 shows all heroes. */
const tabs = [0, 1, 2, 3, 4, 5];

class LayerXuZhouFormation extends GameLayer<XuZhouFormation> {
  override readonly closesForOthers = true;

  /**
   * Array.from creates real undefined entries. In an array with holes, indexOf(undefined) would
   * find no free place.
   */
  private readonly places: (CmdMonsterVO | undefined)[] = Array.from({
    length: DI.ModelMgr.ModelXuZhoubattle.enemyNumber,
  });
  /** 0 for all. */
  private camp = 0;

  override init(): void {
    const { com, places } = this;
    com.tm('list', List).initVirtualList(this, this.showHero, (_index, _row, hero) => this.choose(hero));
    for (const place of places.keys()) {
      com.tm(`btn_hero_${place + 1}`).setClick(() => this.put(place, undefined));
    }
    for (const camp of tabs) com.tm(`com_tab.btn_${camp}`).setClick(() => this.showCamp(camp));
    com.tm('btn_one_formation').setClick(this.fill, this);
    com.tm('btn_go').setClick(() => this.askOnce(() => this.go()));
    this.refresh();
    this.showCamp(0);
  }

  // ---- List of heroes

  private showCamp(camp: number): void {
    const { ModelHero } = DI.ModelMgr;
    this.camp = camp;
    this.com.tm('com_tab').setSelectedIndex('分类', camp);
    const heroes = ModelHero.getAllCmdHero();
    // filter makes a new array, so the sort below does not reorder the one that came from
    // ModelHero.
    const shown = heroes.filter(({ monsterRefId }) => !camp || ModelHero.getCampById(monsterRefId) === camp);
    this.com.tm('list', List).update(shown.sort(ModelHero.sortHero));
  }

  private showHero(_index: number, row: Component, hero: CmdMonsterVO): void {
    row.tm('com_hero', ViewHeroItem).updateByVo(hero);
    row.setSelectedPage('选中', this.placeOf(hero) >= 0);
  }

  /**
   * A hero is recognised by both ids together, not by object identity, so a hero object that was
   * replaced by a newer one still matches. Gives -1 for a hero without a place.
   */
  private placeOf({ monsterUniqueId, playerId }: CmdMonsterVO): number {
    return this.places.findIndex(
      hero => hero?.monsterUniqueId === monsterUniqueId && hero.playerId === playerId,
    );
  }

  // ---- Selected heroes

  private choose(hero: CmdMonsterVO): void {
    const place = this.placeOf(hero);
    const free = this.places.indexOf(undefined);
    // Asked first, so that a selected hero can be taken out even when all places are full.
    // Eligibility is checked last, only for a hero that could really be placed.
    if (place >= 0) this.put(place, undefined);
    else if (free < 0) DI.showTipFW('阵容已满');
    else if (this.hasSameHero(hero)) DI.showTipFW('已上阵同类武将');
    else if (!refuseIneligible(hero)) this.put(free, hero);
  }

  private hasSameHero({ monsterRefId }: CmdMonsterVO): boolean {
    // Compares the type and not the unique id: two copies of the same hero exclude each other.
    return this.places.some(hero => hero?.monsterRefId === monsterRefId);
  }

  private put(place: number, hero: CmdMonsterVO | undefined): void {
    this.places[place] = hero;
    this.refresh();
    this.showCamp(this.camp);
  }

  /** Selects the strongest heroes, at most one of each type. */
  private fill(): void {
    const heroes = eligibleHeroes().sort(DI.ModelMgr.ModelHero.sortHero);
    if (!heroes.length) DI.showTipFW('没有空闲武将');
    // The old selection is dropped first, so its heroes neither hold places nor block others of
    // their type.
    this.places.fill(undefined);
    for (const hero of heroes) {
      const free = this.places.indexOf(undefined);
      if (free < 0) break;
      // For sorted types A, A, B the second A is skipped and B gets the second place.
      if (!this.hasSameHero(hero)) this.places[free] = hero;
    }
    this.refresh();
    this.showCamp(this.camp);
  }

  private refresh(): void {
    for (const [place, hero] of this.places.entries()) {
      const card = this.com.tm(`com_hero_${place + 1}`, ViewHeroItem);
      card.visible = !!hero;
      if (hero) card.updateByVo(hero);
    }
    countTo(this.com.tm('lb_power'), this.power, seconds);
  }

  private get power(): number {
    return this.places.reduce((sum, hero) => sum + (hero ? powerOf(hero) : 0), 0);
  }

  private async go(): Promise<void> {
    // Empty places are dropped, but location still comes from the index: heroes in places 0 and 2
    // are sent as 1 and 3.
    const monsters = this.places.flatMap((hero, place) => {
      if (!hero) return [];
      const { monsterUniqueId, playerId } = hero;
      return { monsterUniqueId, playerId, location: place + 1, self: isOwn(hero) };
    });
    if (monsters.length < this.places.length) {
      DI.showTipFW('徐州之战布阵需要5个武将');
      return;
    }
    const { ModelHero, ModelXuZhoubattle } = DI.ModelMgr;
    const team = ModelHero.getBattleInfo(ModelXuZhoubattle.teamRefId);
    if (!team) return;
    // These four values are taken over from the stored team; the heroes are replaced.
    const { teamRefId, teamLawRefId, saveTimes, tacticalRefId } = team;
    const info = { teamRefId, teamLawRefId, saveTimes, tacticalRefId, monsters, magicCubeRefId: 0 };
    const answer = await ModelHero.saveTeam(info, this.power);
    // A failed save keeps the layer open with its selection. The layer may also have been closed
    // during the wait.
    if (!answer || !this.isValid) return;
    await DI.CtrlMgr.CtrlXuZhouBattle!.onclickOpen();
    this.unload();
  }
}

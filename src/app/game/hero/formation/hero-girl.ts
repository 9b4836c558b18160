/*
 * Shows the heroes it is given as a list that can be filtered by camp, and keeps the current
 * choice in `saveVo` and `campSel`. Taps on the list and on the large card go through
 * `refreshInfo`, which changes both fields together and redraws what depends on them; the camp
 * menu then changes `campSel` alone. Nothing outside the dialog changes until the player confirms.
 * The choice then leaves as an event, which the formation editor passes on to its `Placing`.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { campNames } from '#app/enum/camp';
import type { CmdMonsterVO } from '#app/generated/messages';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { ViewPullDown2 } from '#app/widgets/heroes/view-pull-down2';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Toggle } from '#platform/ui/toggle';
import { showJob } from '../detail/show-job';
import { isOwn, sortHero } from '../hero-order';
import { CampFilter } from './camp-filter';
import type { Refusal } from './formation-mode';
import { isSameHero, type ReliefRecord, slotRecord } from './line-up';
import { refuseSoul, showRefusal } from './placing-rules';
import { campOfRelief, canCountFor, starsForCamps } from './relief-camp';
import { sealInterval, TurningSeal } from './turning-seal';

export interface ReliefChoice {
  /** Heroes who can be selected. */
  heros: readonly CmdMonsterVO[];
  /** The current relief. */
  temp_relief?: ReliefRecord;
  /** Limits the choice to this camp. */
  camp?: number;
  /** Returns whether a hero has fallen in an earlier battle. He can't be selected then. */
  isDead?(hero: CmdMonsterVO): boolean;
  /** Returns why a hero can't be selected. */
  refuse?(hero: CmdMonsterVO): Refusal;
}

/** Lets the player select the relief of a team. Dispatches `HERO_FORMATION_HELP`. */
export class HeroGirl extends GameLayerProxy<ReliefChoice> {
  override getUIClass = () => LayerHeroGirl;
  override getUrl = () => 'ui://武将/组件_武将_武将援军';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

export class LayerHeroGirl extends GameLayer<HeroGirl> {
  override readonly tables = ['monsterJobRef', 'reliefRef', 'attributeRef', 'constantConfigRef'] as const;

  /** Camps for which a relief can count. */
  protected readonly camps: readonly string[] = campNames;

  private list!: List;
  private seal!: TurningSeal;
  /**
   * The selected hero, or `undefined` for no relief.
   */
  private saveVo: CmdMonsterVO | undefined;
  /** Camp for which the relief counts; 0 if there is none. */
  private campSel = 0;

  override init({ heros, temp_relief: relief, camp }: ReliefChoice): void {
    const { com } = this;
    // The relief is stored as a slot record, so the hero himself is looked up among those offered.
    // If he isn't there, the dialog starts without a selection.
    const chosen = heros.find(hero => isSameHero(slotRecord(hero, 0), relief?.monster));
    // Sorts a copy, as the array belongs to the caller.
    const sorted = heros.toSorted((left, right) => sortNew(left, right, chosen));
    this.list = com.tm('list_heros', List);
    this.list.initVirtualList(this, this.renderListItem, this.onClickItem);
    // `camps` has no value until the constructor returns, so the filter may call this function
    // only later. The next line fills the list for the first time.
    const camps = new CampFilter(com, camp, () => this.list.update(sorted.filter(camps.has)));
    this.list.update(sorted.filter(camps.has));
    this.seal = new TurningSeal(com.tm('com_hero.com_type'));
    // A new relief starts with the toggle on.
    com.tm('tg', Toggle).selected = relief?.battle ?? true;
    com.tm('lb_tips').text = FW.G_W(DI.Ref.setting('constantConfigRef', 'formationHelpTips'));
    com.tm('btn_sure').setClick(this.callSetHelp, this);
    com.tm('com_hero').setClick(() => this.refreshInfo(undefined));
    // Comes last because it redraws the list, whose cards were filled before a hero was selected.
    // It also passes on the stored camp, which a tap in the list doesn't.
    this.refreshInfo(chosen, relief?.camp);
  }

  override enter(): void {
    this.toolSet.addTimer(sealInterval, this.updateTime, this);
  }

  private renderListItem(_index: number, row: Component, hero: CmdMonsterVO): void {
    row.tm('com', ViewHeroItem).updateByVo(hero);
    row.setSelectedPage('援军', !isOwn(hero));
    row.setSelectedPage('选中', isSameHero(hero, this.saveVo));
    row.setSelectedPage('阵亡', this.isDead(hero));
  }

  private onClickItem(_index: number, _row: Component, hero: CmdMonsterVO): void {
    // Checked before the refusals, so that a selected hero can be removed even if he could no
    // longer be selected. The checks below stop at the first one that refuses him.
    if (isSameHero(hero, this.saveVo)) {
      this.refreshInfo(undefined);
    } else if (
      !refuseSoul(hero) &&
      !this.isDead(hero) &&
      !showRefusal(this.proxy.initParams.refuse?.(hero))
    ) {
      this.refreshInfo(hero);
    }
  }

  private isDead(hero: CmdMonsterVO): boolean {
    return this.proxy.initParams.isDead?.(hero) ?? false;
  }

  /** Selects a hero, or none. */
  private refreshInfo(hero: CmdMonsterVO | undefined, camp = 0): void {
    const { com } = this;
    this.saveVo = hero;
    // Has to be set before `resetPullDown`, which shows it in the menu. A hero who was tapped
    // starts with camp 0, and `campOfRelief` decides what that means for him.
    this.campSel = hero ? campOfRelief(hero, camp) : 0;
    this.list.refreshVirtualList();
    // Page 0 is for heroes with enough stars to count for other camps. `updateTime` turns the seal
    // under the same condition.
    com.setSelectedIndex('camp', hero && hero.star >= starsForCamps ? 0 : 1);
    com.tm('com_hero', ViewHeroItem).updateByVo(hero);
    this.resetPullDown();
    // Without a hero, or if his id is unknown, `type` is undefined and `name` is empty. The label
    // then asks for a selection and the bonus stays blank.
    const { type, name = '' } = DI.Ref.RefMgrmonsterRef.getRef('refId', hero?.monsterRefId ?? 0) ?? {};
    com.tm('lb_name').text = FW.G_W(name || '请选择援军');
    showJob(com.tm('img_job'), com.tm('lb_jobTips'), type);
    com.tm('lb_jobAddTips').text = hero && type ? getAddStr(type, hero.star) : '';
  }

  private resetPullDown(): void {
    const { saveVo } = this;
    const ownCamp = saveVo ? DI.ModelMgr.ModelHero.getCampById(saveVo.monsterRefId) : -1;
    // The menu counts from 0 and the camps from 1: camp 3 is shown as entry 2, and choosing entry
    // 2 calls `onClickCamp(3)`. Camp 0 gives -1, so no entry is selected.
    this.com
      .tm('downList', ViewPullDown2)
      .init(this.camps, (_name, index) => this.onClickCamp(index + 1), this.campSel - 1, saveVo, ownCamp);
  }

  private onClickCamp(camp: number): void {
    if (!this.saveVo) return;
    // If the hero has too few stars, `campSel` keeps its earlier value and a tip is shown.
    if (canCountFor(this.saveVo, camp)) this.campSel = camp;
    else DI.showTipFW('武将星级不足13星');
  }

  private callSetHelp(): void {
    // The choice and the toggle are read while the dialog is still open.
    const { saveVo: hero, campSel: camp } = this;
    const battle = this.com.tm('tg', Toggle).selected;
    this.unload();
    // Without a hero this is `undefined`, which tells the editor to remove the relief.
    const relief = hero && { monster: slotRecord(hero, 0), battle, camp };
    DI.DIEvent.dispatchEvent(DIEventType.HERO_FORMATION_HELP, relief);
  }

  private updateTime(): void {
    if (this.saveVo && this.saveVo.star >= starsForCamps) this.seal.turn(this.campSel);
  }
}

/** Sorts lent heroes first, then the current relief, then the strongest. */
function sortNew(left: CmdMonsterVO, right: CmdMonsterVO, chosen: CmdMonsterVO | undefined): number {
  // As soon as one of the two is lent, `sortHero` decides alone. Otherwise the current relief
  // would move ahead of lent heroes.
  if (!isOwn(left) || !isOwn(right)) return sortHero(left, right);
  // If `right` is the current relief, 1 - 0 is positive and puts him first. If neither is, the
  // difference is 0 and `sortHero` decides.
  return Number(right === chosen) - Number(left === chosen) || sortHero(left, right);
}

/** Returns the bonus that a relief of this class gives. */
function getAddStr(job: number, star: number): string {
  // `rank` is looked up with the hero's stars. If there is no row or no effect, the result is an
  // empty string. Further effects aren't shown.
  const [effect] = DI.Ref.RefMgrreliefRef.getRef(['job', 'rank'], job, star)?.effect ?? [];
  const name = DI.Ref.RefMgrattributeRef.getRef('refId', effect?.type)?.simpleName;
  // `addValue` counts hundredths of a percent: 1500 is shown as +15%.
  return effect ? `(${FW.G_W(name ?? '')}:+${(effect.addValue ?? 0) / 100}%)` : '';
}

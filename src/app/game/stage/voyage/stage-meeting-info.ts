/*
 * Lets the player put together a crew for one voyage and sends it. The map of selected heroes is
 * the shared state: taps on candidates or places and the quick selection change it, then
 * showSelection redraws the lists that depend on it. The conditions are evaluated by crewOf, both
 * for the grey marks and for the check before sending, so the display and the check agree. Camp
 * filter and selection are independent, so heroes stay selected when another camp is shown.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { Camp } from '#app/enum/camp';
import type { CmdMonsterVO, CmdVoyageVO } from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { VoyageHero } from './crews';
import { missingCost } from './voyage-state';

interface Params {
  cmdVoyageVO: CmdVoyageVO;
}

/** Panel for choosing the heroes for a voyage. */
export class StageMeetingInfo extends GamePanelProxy<Params> {
  override getUIClass = () => PanelStageMeetingInfo;
  override getUrl = () => 'ui://征战/组件_征战_奇遇任务详情';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const camps = [Camp.all, Camp.wei, Camp.shu, Camp.wu, Camp.shen, Camp.mo];
/**
 * The names are also the page names of the layout's 阵营 controller, so they must not be changed or
 * translated here. Camp.all has no entry and falls back to 全 in nameOf.
 */
const campNames: Readonly<Record<number, string | undefined>> = {
  [Camp.wei]: '魏',
  [Camp.shu]: '蜀',
  [Camp.wu]: '吴',
  [Camp.shen]: '神',
  [Camp.mo]: '魔',
};
const nameOf = (camp: number): string => campNames[camp] ?? '全';

/** Entry for the required stars, above the camps. */
const star = 'star';

/**
 * Prefix for the two item layouts of the condition list.
 */
const component = 'ui://征战/组件_征战_奇遇任务详情';

class PanelStageMeetingInfo extends GamePanel<StageMeetingInfo> {
  override readonly tables = ['voyageTaskRef', 'monsterRef', ...goodsTables()] as const;

  private voyage!: CmdVoyageVO;
  /**
   * Undefined if the table has no row for the voyage. The panel then stays open without content,
   * and the methods that need the row return early.
   */
  private row: RefRow<'voyageTaskRef'> | undefined;
  /** Selected heroes by unique id, in the order of selection. */
  private readonly selected = new Map<Int64, CmdMonsterVO>();
  /**
   * Affects only which candidates are listed, not the selection or the quick selection.
   */
  private selectCamp = Camp.all;

  private candidates!: List;
  private places!: List;
  private conditions!: List;
  private filter!: List;

  override init({ cmdVoyageVO }: Params): void {
    const { com } = this;
    this.voyage = cmdVoyageVO;
    this.row = DI.Ref.RefMgrvoyageTaskRef.getRef('taskRefId', cmdVoyageVO.refId);
    if (!this.row) this.error(`voyageTaskRef 找不到taskRefId:${cmdVoyageVO.refId}`);
    this.candidates = com.tm('list_heroSelect', List);
    this.candidates.initVirtualList(this, this.showCandidate, this.onClickCandidate);
    this.places = com.tm('list_hero', List);
    this.places.initVirtualList(this, this.showPlace, this.onClickSlot);
    this.conditions = com.tm('list_formationForce', List);
    // The list mixes two kinds of entries, so the layout is chosen for each one: the star entry
    // has a text for the number, the camps have a page for each name.
    this.conditions.initVirtualList(this, this.showCondition, undefined, (_index, condition) =>
      condition === star ? `${component}_阵法分析星级` : `${component}_阵法分析节点`,
    );
    this.filter = com.tm('com_camp.list', List);
    this.filter.initVirtualList(this, this.showCamp, this.onClickCamp);
    com.tm('btn_quickSend').setClick(this.onBtnQuickSendClick, this);
    com.tm('btn_send').setClick(this.onBtnSendClick, this);
    this.updateView();
  }

  override enter(): void {
    // The cost line also shows what the player owns, which can change while the panel is open.
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.updateConsume);
    this.listen(DI.DIEvent, DIEventType.VOYAGE_INFO_UPDATE, this.closeIfReplaced);
  }

  /** A new day replaces the voyages that haven't started. */
  private closeIfReplaced(): void {
    const voyages = DI.ModelMgr.ModelStage.getTlCmdVoyageVO();
    // The voyage is looked up by its id, so the panel stays open when other voyages change.
    if (!voyages.some(({ id }) => id === this.voyage.id)) this.unload();
  }

  private updateView(): void {
    if (!this.row) return;
    this.com.tm('text_time').text = TimeUtil.timeSec2HMSStr(this.row.time);
    this.updateConsume();
    this.updateViewHeroSelectList();
    this.updateViewHeroList();
    this.filter.update(camps);
  }

  /** Shows the player's amount of intelligence and the cost of the voyage. */
  private updateConsume(): void {
    const [price] = this.row?.cost ?? [];
    if (!price) return;
    const { ModelBag, ModelStage } = DI.ModelMgr;
    ModelBag.setResIcon(this.com.tm('loader_res'), price.refId, false);
    // The table holds the base price; taskMeetLostNum turns it into the amount the player has to
    // pay.
    const needed = ModelStage.taskMeetLostNum(price.number);
    // An amount of 120 and a cost of 30 are shown as 120/30.
    this.com.tm('text_diamond').text = `${ModelBag.getBagItemNum(price.refId)}/${needed}`;
  }

  // ---- Available heroes

  private updateViewHeroSelectList(): void {
    const { tlMonsterData, tlMonsterDataInTask } =
      DI.ModelMgr.ModelStage.getTlMonsterDataAllSplitInVoyageTask(this.selectCamp);
    // Heroes on a voyage stay visible, but behind the available ones.
    this.candidates.update([...tlMonsterData, ...tlMonsterDataInTask]);
  }

  private showCandidate(_index: number, cell: Component, { cmdMonsterVO, inTask }: VoyageHero): void {
    cell.tm('com_hero', ViewHeroItem).updateByVo(cmdMonsterVO);
    cell.setSelectedPage('选中', this.selected.has(cmdMonsterVO.monsterUniqueId));
    cell.setSelectedPage('任务中', inTask);
  }

  private onClickCandidate(_index: number, _cell: Component, { cmdMonsterVO, inTask }: VoyageHero): void {
    // Deleting succeeds only if the hero was selected, so a second tap removes him. This comes
    // before the other checks, because removing must also work when the places are full.
    if (!this.row || this.selected.delete(cmdMonsterVO.monsterUniqueId)) {
      this.showSelection();
    } else if (inTask) {
      DI.showTipFW('不能选择');
    } else if (this.selected.size >= this.row.monsterGrid) {
      // With a monsterGrid of 3, the fourth hero is refused.
      DI.showTipFW('武将数量达到上限');
    } else {
      this.selected.set(cmdMonsterVO.monsterUniqueId, cmdMonsterVO);
      this.showSelection();
    }
  }

  private showCamp(_index: number, cell: Component, camp: Camp): void {
    cell.setSelectedPage('阵营', nameOf(camp));
    cell.setSelectedPage('选中', camp === this.selectCamp);
  }

  private onClickCamp(_index: number, _cell: Component, camp: Camp): void {
    this.selectCamp = camp;
    // The entries stay the same, but the mark of the selected camp has to move.
    this.filter.refreshVirtualList();
    this.updateViewHeroSelectList();
  }

  // ---- Selected heroes

  private showSelection(): void {
    // Redraws the marks without loading the heroes again, so the order of the candidates is kept.
    this.candidates.refreshVirtualList();
    this.updateViewHeroList();
  }

  private updateViewHeroList(): void {
    if (!this.row) return;
    const { selected, row } = this;
    // Free places are cells without a hero: a monsterGrid of 3 and one selected hero give one
    // filled and two empty cells.
    this.places.update2(Math.max(selected.size, row.monsterGrid), [...selected.values()]);
    // Updated with every change of the selection, as the grey marks depend on it.
    this.conditions.update([star, ...DI.ModelMgr.ModelStage.getVoyageTaskTlConditionCamp(row)]);
  }

  private showPlace(_index: number, cell: Component, hero: CmdMonsterVO | undefined): void {
    cell.setSelectedPage('武将', hero ? '有' : '没有');
    if (hero) cell.tm('com_hero', ViewHeroItem).updateByVo(hero);
  }

  private onClickSlot(_index: number, _cell: Component, hero: CmdMonsterVO | undefined): void {
    // A tap on an empty place does nothing.
    if (hero && this.selected.delete(hero.monsterUniqueId)) this.showSelection();
  }

  private showCondition(_index: number, cell: Component, condition: typeof star | number): void {
    if (!this.row) return;
    const crew = DI.ModelMgr.ModelStage.crewOf(this.row, [...this.selected.values()]);
    if (condition === star) cell.tm('text_star').text = String(this.row.monsterStar);
    else cell.setSelectedPage('阵营', nameOf(condition));
    // Grey means that the selected heroes don't fulfil the condition yet.
    cell.setSelectedPage('灰', condition === star ? !crew.star : !crew.tmCamp.has(condition));
  }

  private onBtnQuickSendClick(): void {
    // A missing row and a missing crew lead to the same message, and the current selection is
    // kept.
    const crew = this.row && DI.ModelMgr.ModelStage.getVoyageTaskQuickTlMonsterData(this.row);
    if (!crew) {
      DI.showTipFW('没有满足条件的武将，无法接取');
      return;
    }
    // The quick crew replaces the selection instead of adding to it; otherwise the places could
    // overflow. The hero with the required stars comes first.
    this.selected.clear();
    for (const { cmdMonsterVO } of crew) this.selected.set(cmdMonsterVO.monsterUniqueId, cmdMonsterVO);
    this.showSelection();
  }

  private async onBtnSendClick(): Promise<void> {
    if (!this.row) return;
    const missing = this.whatIsMissing(this.row);
    // Checked before the request, so an insufficient crew or cost is reported without asking the
    // server.
    if (missing) {
      DI.showTip(missing);
      return;
    }
    const { ModelStage } = DI.ModelMgr;
    const answer = await ModelStage.requestCmdVoyageAccepted(this.voyage.id, [...this.selected.keys()]);
    // After a failed request the panel stays open with its selection. It may also have been closed
    // while waiting, for example because the voyage was replaced.
    if (!answer || !this.isValid) return;
    DI.showTipFW('接取成功');
    this.proxy.unload();
  }

  /**
   * Returns only the first unmet requirement, in the order stars, camps, cost. If a crew lacks
   * both stars and a camp, the player reads about the stars first.
   */
  private whatIsMissing(row: RefRow<'voyageTaskRef'>): string | undefined {
    const { ModelStage } = DI.ModelMgr;
    const crew = ModelStage.crewOf(row, [...this.selected.values()]);
    if (!crew.star) return FW.G_W('未满足星级条件，无法接取');
    const isAboard = (camp: number) => crew.tmCamp.has(camp);
    // Every required camp must be represented: if camps 1 and 2 are needed, heroes of camp 1 alone
    // aren't enough.
    if (!ModelStage.getVoyageTaskTlConditionCamp(row).every(isAboard)) {
      return FW.G_W('未满足阵营条件，无法接取');
    }
    return missingCost(row);
  }
}

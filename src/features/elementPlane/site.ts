/*
 * Shows one site and lets the player fight, sweep and buy attempts there. `init` draws what the
 * model already knows, and `enter` subscribes to its events before asking the server for fresh
 * counts and stages. Answers are not used directly: the model stores them and raises events, which
 * redraw the labels, the list and the button for the whole site. `ref` must be set first, since
 * the requests and the stage list depend on it.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { StageStates } from './model-element-plane';
import { attemptTables, freeAttempts, showRuinsAttempts } from './ruins-attempts';
import { type SiteStage, showSiteStage } from './site-stage';

/** Site of the ruins, with its guardian and stages. Opens with the `refId` of an `elementPlaneRef` row. */
export class ElementPlannChallenge extends GameLayerProxy<number> {
  override getUIClass = () => LayerElementPlannChallenge;
  override getUrl = () => 'ui://神魔遗址/组件_神魔遗址_挑战';
}

/** Minimum milliseconds between two requests for the stages, since several battles may end at once. */
const askInterval = 100;

class LayerElementPlannChallenge extends GameLayer<ElementPlannChallenge> {
  override readonly closesForOthers = true;
  override readonly tables = [
    'elementPlaneRef',
    'stageRef_19',
    'monsterRef',
    'skillRef',
    ...attemptTables,
  ] as const;

  private ref!: RefRow<'elementPlaneRef'>;
  private list!: List;
  /**
   * False for `askInterval` after a request by `askAgain`.
   */
  private canSend = true;

  override init(refId: number): void {
    const { com } = this;
    this.ref = DI.Ref.RefMgrelementPlaneRef.getRef('refId', refId)!;
    const { name, explain, bgName, flagName, monsterRefId, skillId } = this.ref;
    com.tm('lb_name').text = FW.G_W(name);
    com.tm('lb_desc').text = FW.G_W(explain);
    com.tm('ld_bg').icon = ResourceMgr.handlePath(bgName);
    com.tm('ld_flag').icon = ResourceMgr.handlePath(flagName);
    const guardian = DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId);
    com.tm('com_hero.ld_hero').icon = ResourceMgr.handlePath(guardian?.bustUrl ?? '');
    const skills = com.tm('list_skill', List);
    skills.init(undefined, (_index, cell: Component, id: number) => {
      // A skill without a row in the table is shown at level 1.
      const level = DI.Ref.RefMgrskillRef.getRef('id', id)?.level ?? 1;
      const skill = { skillRefId: id, level } as Parameters<ViewSkilltem['updateByRefId2']>[0];
      cell.tm('com_skill', ViewSkilltem).updateByRefId2(skill, this.proxy);
    });
    skills.update(skillId);

    this.list = com.tm('list', List);
    this.list.initVirtualList(undefined, showSiteStage);
    // Stages from an earlier visit appear at once, without waiting for the answer. The list must
    // be initialised before this call.
    this.showStages(DI.ModelMgr.ModelElementPlane.CmdEPStageInfo);
    // Stays hidden until the server says that the whole site can be swept.
    this.showSweepOfAll(false);
    showRuinsAttempts(com);
    com.tm('btn_add_count').setClick(() => DI.ModelMgr.ModelElementPlane.buyCount());
    com.tm('btn_allBattle').setClick(this.sweepAll, this);
  }

  override enter(): void {
    const { DIEvent } = DI;
    this.listen(DIEvent, DIEventType.ELEMENT_PLANE_COUNT_INFO, () => {
      showRuinsAttempts(this.com);
      // The rows are redrawn too, because their buttons depend on the player's level and power.
      this.list.refreshVirtualList();
    });
    this.listen(DIEvent, DIEventType.ELEMENT_PLANE_CHALLENG_INFO, this.showStages);
    this.listen(DIEvent, DIEventType.ELEMENT_PLANE_CHALLENG_INFO_ALL_CHALLENGE, this.showSweepOfAll);
    // The model already stores the outcome of the battle, but that message does not say whether
    // the whole site can be swept now. The stage request does.
    this.listen(DI.Net, 'CmdElementPlaneOverChallengeBC', this.askAgain);
    // The site may be closed on the new day.
    this.listen(FW.FWEvent, FWEventType.theNextDay, this.unload);
    this.updateView();
  }

  private updateView(): void {
    const { ModelElementPlane } = DI.ModelMgr;
    void ModelElementPlane.CmdElementPlaneChallengeInfoReqMsg();
    void ModelElementPlane.CmdElementPlaneStageInfosReqMsg(this.ref.refId);
  }

  private askAgain(): void {
    // With outcomes at 0, 60 and 120 ms, the first and the last send a request and the one between
    // is dropped.
    if (!this.canSend) return;
    this.canSend = false;
    void DI.ModelMgr.ModelElementPlane.CmdElementPlaneStageInfosReqMsg(this.ref.refId);
    this.toolSet.addDelay(
      askInterval,
      () => {
        this.canSend = true;
      },
      this,
    );
  }

  // ---- The stages

  private showStages(known: StageStates): void {
    // Empty if the server has not sent the stages of this site yet.
    const stages = [...(known.get(this.ref.refId)?.values() ?? [])];
    const shown = stages
      .toSorted((one, other) => one.stageRefId - other.stageRefId)
      .flatMap(({ stageRefId, status }): SiteStage[] => {
        const row = DI.Ref.RefMgrstageRef_19.getRef('stageRefId', stageRefId);
        if (!row) this.error('没有找到神魔遗址关卡配置 stageRef_19', stageRefId);
        return row ? [{ row, isCleared: status }] : [];
      });
    // Must be read before the update fills the list.
    const isFirst = !this.list.numItems;
    this.list.update(shown);
    const next = shown.findIndex(({ isCleared }) => !isCleared);
    // Scrolls only on the first fill, so later updates keep the player's position. With three
    // stages cleared, `next` is 3 and the list moves to index 2, the last cleared stage. Nothing
    // moves if no stage is cleared (0) or all are (-1).
    if (isFirst && next > 0) this.list.scrollToView(next - 1);
  }

  private showSweepOfAll(isOffered: boolean): void {
    this.com.setSelectedPage('allowAll', isOffered);
  }

  private async sweepAll(): Promise<void> {
    const { ModelElementPlane } = DI.ModelMgr;
    const { challengeInfo } = ModelElementPlane;
    if (!challengeInfo) return;
    // Bought attempts and those of the privilege card count as well: 3 left with 5 free ones is
    // refused, while 7 left passes.
    if (challengeInfo.challengeLeftCount < freeAttempts()) {
      DI.showTipFW('挑战次数不足，不可以一键挑战');
      return;
    }
    await ModelElementPlane.CmdElementPlaneChallengeAllReqMsg(this.ref.refId);
    // The layer may have been closed during the request. If not, the stages and the offer to sweep
    // everything are loaded again.
    if (this.isValid) this.updateView();
  }
}

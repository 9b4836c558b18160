/*
 * Draws the main screen of the endless trial and leads from it into battle. What it shows comes
 * from the model's last server state, which must be loaded before the screen opens; refresh
 * redraws all of it on entering, after a claimed reward and when a new day begins. The challenge
 * button takes one of three paths: choosing a buff that is due, returning to a running wave, or
 * setting up a team first. The choice of a buff ends in a callback stored on the model, which then
 * updates the button and may show the battle.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { FriendSupportType } from '#app/enum/friend-support';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import { showGoods } from '#app/widgets/goods/show-goods';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { showLendingBadge } from '../friend-support/aid-of-mode';
import { SeatFigure } from '../god-war/seat-figure';

/** Main screen of the endless trial, with the top three and the player's progress. Starts the next wave. */
export class GameCopyEndlessTrial extends GameLayerProxy {
  override getUIClass = () => LayerGameCopyEndlessTrial;
  override getUrl = () => 'ui://战役/组件_战役_神将试炼';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Row of `endlessTrailRewardPreviewRef` with the possible rewards of a wave. */
const waveRewards = 4;
/**
 * Ranks start at 1 and match the names com_role1 to com_role3, while the arrays start at 0, hence
 * the place - 1 in showBest.
 */
const places = [1, 2, 3];
const figureScale = 0.9;

class LayerGameCopyEndlessTrial extends GameLayer<GameCopyEndlessTrial> {
  override readonly tables = [
    'endlessTrailRewardPreviewRef',
    'endlessTrialRankRewardRef',
    'ornamentRef',
  ] as const;
  override readonly closesForOthers = true;

  /**
   * One figure for each entry of places, in the same order. They are created in init and cleared
   * in release.
   */
  private figures: readonly SeatFigure[] = [];

  override init(): void {
    const { com } = this;
    const { CtrlMgr } = DI;
    this.figures = places.map(
      place => new SeatFigure(com.tm(`com_role${place}.com_pos`, Component), figureScale),
    );
    com.tm('btn_challenge').setClick(this.challenge, this);
    com.tm('btn_detial').setClick(() => CtrlMgr.CtrlGameCopy!.gameCopyEndlessTrialRewardPreview.load());
    com.tm('btn_rank').setClick(() => CtrlMgr.CtrlGameCopy!.gameCopyEndlessTrialRankMain.load());
    com
      .tm('btn_friend_help')
      .setClick(() => CtrlMgr.CtrlGameCopy!.gameCopyFriendMain.load(FriendSupportType.ENDLESS_TRIL));
    com.tm('btn_bounty').setClick(() => CtrlMgr.getCtrlBounty(passes => passes.openLayerBountyGodHero()));
    com.tm('btn_help').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.ENDLESS_TRIAL));
  }

  override enter(): void {
    const { com } = this;
    // A claimed reward raises this event after the model has updated its list, so refresh reads
    // the new state.
    this.listen(DI.DIEvent, DIEventType.ENDLESS_REWARD, this.refresh);
    this.whenDayBegins(this.beginDay);
    showBadge(this, com.tm('btn_detial'), RedDotType.RDGameCopyEndlessTrial);
    showLendingBadge(this, com.tm('btn_friend_help'), FriendSupportType.ENDLESS_TRIL);
    showBadge(this, com.tm('btn_bounty'), RedDotType.RDTaskBountyGodHero);
    this.refresh();
  }

  override release(): void {
    for (const figure of this.figures) figure.clear();
  }

  // ---- Battle

  /** Continues a wave that runs or waits. Otherwise the player sets up a team, and then chooses a buff. */
  private challenge(): void {
    const { ModelGameCopyEndlessTrial } = DI.ModelMgr;
    // The buff comes first: while one is due, the player goes straight to the choice, without
    // setting up a team again.
    if (ModelGameCopyEndlessTrial.IS_BUFF_TIME) {
      this.chooseBuff(true);
    } else if (!this.showWave()) {
      lineUpToFight(this, { refId: FormationType.endlessTrial, lockType: true }, skips =>
        this.chooseBuff(!skips),
      );
    }
  }

  /** @param isWatched - shows the next wave after the choice */
  private chooseBuff(isWatched: boolean): void {
    const { ModelGameCopyEndlessTrial } = DI.ModelMgr;
    // The model has a single slot for this callback, and enterEndlessTrial fills the same one, so
    // the last to set it wins. It must be in place before the request below goes out.
    ModelGameCopyEndlessTrial.chooseBuffCB = async () => {
      // The player may have left this screen before choosing. Then neither the button nor the
      // battle is touched.
      if (!this.isValid) return;
      this.showIsFighting(true);
      if (isWatched) await ModelGameCopyEndlessTrial.showFirstWave();
    };
    void ModelGameCopyEndlessTrial.cmdEndlessTrialBuffListReqMsg();
  }

  /** Opens the battle of the current wave. Returns `false` if there is none. */
  private showWave(): boolean {
    const { ModelGameCopyEndlessTrial } = DI.ModelMgr;
    // With no running wave, first is undefined, and the result of gotoBattleLayer decides what the
    // button says.
    const [first] = ModelGameCopyEndlessTrial.NowFightStageIds;
    const isFighting = ModelGameCopyEndlessTrial.gotoBattleLayer(first, true);
    this.showIsFighting(isFighting);
    return isFighting;
  }

  private showIsFighting(isFighting: boolean): void {
    this.com.tm('btn_challenge').text = FW.G_W(isFighting ? '战斗中' : '挑战');
  }

  // ---- Display

  private async beginDay(): Promise<void> {
    await DI.ModelMgr.ModelGameCopyEndlessTrial.cmdEndlessTrialInfoReqMsg(false, false);
    // The screen can be closed while the request is under way, and its components must not be
    // written to after that.
    if (this.isValid) this.refresh();
  }

  /**
   * Does more than draw: unless a buff is due, it goes through showWave and so through
   * gotoBattleLayer, just as a press of the challenge button does.
   */
  private refresh(): void {
    const { com } = this;
    const { ModelGameCopyEndlessTrial } = DI.ModelMgr;
    if (ModelGameCopyEndlessTrial.IS_BUFF_TIME) this.showIsFighting(false);
    else this.showWave();

    // Destructuring fails if no state has been loaded. enterEndlessTrial ensures this by stopping
    // early when there is none.
    const { hisotyrPassCount, myIndex, startStageRefId, todayPassCount } =
      ModelGameCopyEndlessTrial.getInfo()!;
    // A rank of 0 or below means that the player is not ranked; the reward list then gets
    // undefined instead of goods.
    const isRanked = myIndex > 0;
    // A negative count is shown as 0.
    com.tm('lb_mine_records', Label).setVar('val', Math.max(hisotyrPassCount, 0)).flushVars();
    com.tm('lb_mine_rank', Label).setVar('val', myIndex).flushVars();
    com.setSelectedPage('排名上榜', isRanked);
    const ofRank = isRanked ? ModelGameCopyEndlessTrial.getRankReward(myIndex) : undefined;
    showGoods(com.tm('list_rank_reward', List), ofRank?.rewards);
    // This row lists bare ids of goods without amounts, so each is passed on with the number 0. A
    // missing row gives an empty list.
    const ofWaves = DI.Ref.RefMgrendlessTrailRewardPreviewRef.getRef('id', waveRewards)?.reward ?? [];
    showGoods(
      com.tm('list_common_reward', List),
      ofWaves.map(refId => ({ refId, number: 0 })),
    );
    // Stage ids are turned into wave numbers relative to the first stage. If that were 1001, a
    // start at 1011 would read as wave 11.
    const firstWave = ModelGameCopyEndlessTrial.waveOf(startStageRefId);
    com.tm('lb_begin_chapter').text = StringUtil.format(FW.G_W('从第{0}波开始'), firstWave);
    com.tm('lb_daily_pass_chapter').text = StringUtil.format(FW.G_W('今日已通关{0}波'), todayPassCount);
    for (const place of places) this.showBest(place);
  }

  /** Shows the player at one of the first three ranks, or a default character while the rank is free. */
  private showBest(place: number): void {
    const role = this.com.tm(`com_role${place}`);
    // With two ranked players, place 3 reads index 2, finds nothing and falls back to the default
    // character from the reward table.
    const best = DI.ModelMgr.ModelGameCopyEndlessTrial.getInfo()?.top3CmdRankDataInfo[place - 1];
    const keeper = DI.Ref.RefMgrendlessTrialRankRewardRef.getRef('refId', place);
    role.setSelectedPage('空缺', !best);
    // The default name is for free ranks only. A ranked player without info gets an empty name,
    // not the default one.
    role.tm('lb_name').text = best ? (best.info?.name ?? '') : FW.G_W(keeper?.defaultTip ?? '');
    role.tm('lb_records').text = best ? String(best.playerScore) : FW.G_W('无');
    this.figures[place - 1].show(best ? best.info?.bodyRefId : keeper?.defaultModelId);
  }
}

/*
 * Shows the player's own mine, lets him collect its yield and retake it after its wall has fallen.
 * The screen opens with the mine object it is given and the player state already in the model,
 * then requests fresh data for that mine. Answers and server news replace the stored mine and
 * redraw both halves, while a timer counts the remaining time down locally in between. The screen
 * closes itself when the news names another mine or none, or when the season ends.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { CmdMineItemStatus } from '#app/generated/enums';
import type {
  CmdMine,
  CmdMineCSPlayer,
  CmdMineItemInfoCSRspMsg,
  CmdMinePlayerBC,
} from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { askToBuyEnergy } from './energy';
import { askToAttack } from './line-up';
import { showMineHead } from './mine-info';
import { pictureOf } from './mine-slots';
import { mineSetting } from './settings';

/** The player's own mine: its yield and its wall. */
export class MineMyInfo extends GameLayerProxy<CmdMine> {
  override getUIClass = () => LayerMineMyInfo;
  override getUrl = () => 'ui://宝石矿场/组件_宝石矿场_我的矿脉';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerMineMyInfo extends GameLayer<MineMyInfo> {
  override readonly tables = ['mineLevelRef', 'mineConfigRef', 'gamePriceRef'] as const;
  override readonly closesForOthers = true;

  /**
   * Replaced by refresh and onNews, so handlers must read it at the time of use. Its id stays the
   * same, since both check it first.
   */
  private mine!: CmdMine;
  /** Seconds until the mine is full. */
  private left = 0;

  override init(mine: CmdMine): void {
    const { com } = this;
    this.mine = mine;
    showMineHead(com, mine);
    com.tm('img_mine').icon = pictureOf(mine);
    // A mine without a row in the table gets an empty object here, so tipsReward is undefined
    // rather than an error.
    const { tipsReward } = DI.Ref.RefMgrmineLevelRef.getRef('refId', mine.refId) ?? {};
    showGoods(com.tm('list_reward', List), tipsReward);
    com.tm('btn_help').setClick(() => {
      DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.kuangmaishuoming);
    });
    com.tm('btn_get').setClick(this.takeIncome, this);
    com.tm('btn_again').setClick(this.attackAgain, this);
    this.showState(mine);
    // Draws what the model already knows, so that the yield doesn't stay blank until the server
    // answers.
    this.showOwn(this.own);
  }

  override enter(): void {
    const { DIEvent, Net } = DI;
    this.listen(DIEvent, DIEventType.MINE_SINGLE_INFOS_RETURN, this.refresh);
    this.listen(DIEvent, DIEventType.MINE_SINGLE_INFOS_RETURN2, this.showOwn);
    this.listen(Net, 'CmdMinePlayerBC', news => news && this.onNews(news));
    this.listen(DIEvent, DIEventType.MINE_CLOSE_AUTO, this.unload);
    this.toolSet.addTimer(1000, this.countDown, this);
    // Sent last, after the listeners that handle the answer are in place.
    void DI.ModelMgr.ModelMine.CmdMineItemInfoCSReqMsg(this.mine.id);
  }

  private get own(): CmdMineCSPlayer | null {
    return DI.ModelMgr.ModelMine.mineInfo?.myPlayer ?? null;
  }

  // ---- Yield

  private showOwn(own: CmdMineCSPlayer | null): void {
    // No state or no reward counts as an empty list, which clears the goods and switches the red
    // dot off.
    const income = own?.collectReward?.tlCmdGoods ?? [];
    showGoods(this.com.tm('list_rewardM', List), income);
    this.com.tm('btn_get').setSelectedPage('红点', income.length > 0);
    if (!own) return;
    // Sets the countdown right again with the server's figure: of 28800 seconds, a collectTime of
    // 21600 leaves 7200.
    this.left = mineSetting('collectTimeLimit') - (own.collectTime ?? 0);
    this.showProgress();
  }

  private countDown(): void {
    // A mine whose wall has fallen stops counting.
    if (this.mine.status === CmdMineItemStatus.fall) return;
    this.left--;
    this.showProgress();
  }

  /**
   * The countdown can run below 0, so the time shown is clamped at 0 and the share at 1. With 7200
   * of 28800 seconds left, the bar stands at 0.75 and the label says 75.00%.
   */
  private showProgress(): void {
    const { com, left } = this;
    const limit = mineSetting('collectTimeLimit');
    const time = com.tm('lb_time', Label);
    time.visible = left > 0;
    time.setVar('time', TimeUtil.timeSec2HMSStr22(Math.max(Math.ceil(left), 0))).flushVars();
    const share = Math.min((limit - left) / limit, 1);
    com.tm('bar').scaleX = share;
    com.tm('lb_percen').text = left > 0 ? `${(100 * share).toFixed(2)}%` : '100%';
  }

  private takeIncome(): void {
    // Checks the model's copy of the reward, so a tap with nothing to collect costs no request.
    if (this.own?.collectReward) void DI.ModelMgr.ModelMine.CmdMineItemCollectTakeCSReqMsg(this.mine.id);
    else DI.showTipFW('暂无收益可领取');
  }

  // ---- Wall

  private showState({ status, wallValue }: CmdMine): void {
    const { com } = this;
    // Status values start at 1 and page indexes at 0.
    com.setSelectedIndex('状态', status - 1);
    com.tm('btn_again').enabled = status === CmdMineItemStatus.fall;
    com.tm('lb_boom').text = `${FW.G_W('城防值：')}${wallValue}/${mineSetting('wallValue')}`;
  }

  /** Ignores answers about other mines, which the map requests at the same time. */
  private refresh({ mine, cmdMineCSPlayer }: CmdMineItemInfoCSRspMsg): void {
    if (mine?.id !== this.mine.id) return;
    this.mine = mine;
    this.showState(mine);
    this.showOwn(cmdMineCSPlayer);
  }

  /** Closes the screen when the player has lost the mine. */
  private onNews({ my, myPlayer }: CmdMinePlayerBC): void {
    if (my?.id !== this.mine.id) {
      this.unload();
      return;
    }
    this.mine = my;
    this.showState(my);
    this.showOwn(myPlayer);
  }

  private attackAgain(): void {
    // Missing player data is treated like an energy of 0.
    if (!DI.ModelMgr.ModelMine.myInfo?.energy) {
      askToBuyEnergy();
      return;
    }
    // The callback runs once the player has confirmed. It passes 0 as the target player, since
    // nobody else holds this mine, and then closes the screen, whose data is about to change.
    askToAttack(this, FW.G_W('无人或中立矿脉'), () => {
      void DI.ModelMgr.ModelMine.CmdMineChallengeCSReqMsg(0, this.mine.refId, this.mine.id);
      this.unload();
    });
  }
}

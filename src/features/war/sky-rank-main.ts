/*
 * Draws the ladder's main screen from `ModelSky` and keeps it current through events: one for the
 * attempts, one for the rank and the opponents. `enter` subscribes first, then draws what is
 * already known, and `load` requests the rest. A timer of one second drives both the season's
 * countdown and the cooldown for new opponents. Rerolling, buying and quick battles pass
 * `checkOpen` first, while a challenge goes through the opponent's role card. Nothing here changes
 * ranks or attempts itself; it sends a request and waits for the event.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CardView } from '#app/enum/card-view';
import { FormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import { eActivityCopyPrice, ShopPage2 } from '#app/enum/shop';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import type { CmdServerPlayerInfo } from '#app/generated/messages';
import { ActivityCopyPriceRefManager } from '#app/ref/activity-copy-price-ref-manager';
import { Figures } from '#app/unit-ani/figures';
import { TimeUtil } from '#app/utils/time-util';
import { editTeam } from '#app/widgets/heroes/edit-team';
import { rankText } from '#app/widgets/players/show-rank';
import { askToPay } from '#app/widgets/trade/ask-to-pay';
import { unlessDayChanged } from '#app/widgets/trade/unless-day-changed';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';

/** Main screen of the sky ladder: the player's rank, and the opponents whom he can challenge. */
export class SkyRankMain extends GameLayerProxy {
  override getUIClass = () => LayerSkyRankMain;
  override getUrl = () => 'ui://天梯排位/组件_天梯排位';
}

const slots = [0, 1, 2, 3, 4];
/** Seconds before the player can reroll the opponents again. */
const rerollCooldown = 5;
const openingText = '每周六00:00开启';
const playerFigure = 3;
/** Random choice of the figure for each empty place, from 0 to 1. Constant until the client restarts. */
const statues = slots.map(() => Math.random());

class LayerSkyRankMain extends GameLayer<SkyRankMain> {
  override readonly tables = [
    'functionOpenRef',
    'playerResRef',
    'warRef',
    'ladderConfigRef',
    'gamePriceRef',
    'sundriesRef',
    'ornamentRef',
  ] as const;
  override readonly closesForOthers = true;

  /** Seconds until the opponents can be rerolled. */
  private cooldownLeft = 0;
  private readonly figures = new Figures();

  override init(): void {
    const { com } = this;
    const { CtrlNormal } = DI.CtrlMgr;
    // Returns a click handler that looks up the screen only when tapped, so the three buttons can
    // share it.
    const openOf = (screen: 'skyBattleMain' | 'skyRankSub' | 'skyRecord') => () =>
      DI.CtrlMgr.CtrlWar![screen].load();
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.tiantipaiwei));
    com.tm('btn_sky').setClick(openOf('skyBattleMain'));
    com.tm('btn_rank').setClick(openOf('skyRankSub'));
    com.tm('btn_record').setClick(openOf('skyRecord'));
    com
      .tm('btn_shop')
      .setClick(() => DI.CtrlMgr.getCtrlShop(shop => shop.showLayerShopMain(ShopPage2.TianTi)));
    com.tm('btn_format').setClick(() => editTeam(FormationType.Ladder));
    com.tm('btn_refresh').setClick(this.refresh, this);
    com.tm('btn_add').setClick(this.askToBuy, this);
    com.tm('btn_killAll').setClick(this.askForQuickBattle, this);
    com.tm('btn_back').setClick(this.goBack, this);
  }

  override enter(): void {
    const { CacheMgr, DIEvent, ModelMgr, Net } = DI;
    const { ModelSky } = ModelMgr;
    this.listen(CacheMgr.changed, 'CmdSundriesVO', this.showPoints);
    this.listen(DIEvent, DIEventType.SKY_INFO_RETURN, this.showAttempts);
    this.listen(DIEvent, DIEventType.SKY_INFO_RETURN2, this.showRanks);
    // A battle changes both rank and attempts, so everything is loaded again once its result is
    // closed.
    this.listen(DIEvent, DIEventType.SKY_BATTLE_END, this.load);
    this.listen(DIEvent, DIEventType.SKY_LIKE_RETURN, this.showKingsBadge);
    // After the main connection has recovered, the player is taken to the hub and enters the
    // ladder anew from there.
    this.listen(Net, 'reconnectOK', this.goBack);
    this.whenDayBegins(this.reopen);
    this.toolSet.addTimer(1000, this.tick, this);
    watchBadges(this, [RedDotType.RDSky], this.showKingsBadge);
    this.showPoints();
    this.showSeason();
    // During a season, the places stay hidden until the server has sent them.
    for (const at of slots) this.com.tm2(`com${at}`).visible = !ModelSky.ladderOpen;
    this.com.tm('lb_rank').visible = !ModelSky.ladderOpen;
    // Between two seasons no ranks are requested, so no event would ever draw the places. They are
    // drawn as empty right away.
    if (!ModelSky.ladderOpen) this.showRanks();
    // The badge on the kings' button needs the number of likes left; the answer raises the event
    // that draws it.
    void ModelSky.cmdLadderLikeSelfReqMsg();
    this.load();
  }

  override exit(): void {
    // Leaving the screen ends the ladder's connection to its server group; the main connection
    // stays.
    DI.ModelMgr.ModelSky.callClose();
  }

  override release(): void {
    this.figures.clear();
  }

  private load(): void {
    const { ModelSky } = DI.ModelMgr;
    // Ranks come from the server group, which is available only during a season. Attempts come
    // from the player's own server and are loaded in both cases.
    if (ModelSky.ladderOpen) void ModelSky.cmdLadderInfoCSReqMsg();
    void ModelSky.cmdLadderInfoReqMsg();
  }

  private goBack(): void {
    DI.CtrlMgr.CtrlWar!.warMain.load();
    this.unload();
  }

  /** Reopens the ladder, since a season may have started or ended at midnight. */
  private reopen(): void {
    // Must come first: `openSkyRank` returns at once while this screen is still loaded, and
    // nothing would be entered again.
    this.unload();
    DI.CtrlMgr.CtrlWar!.openSkyRank();
  }

  // ---- Season

  private tick(): void {
    // Stops at 0, which allows the next reroll.
    if (this.cooldownLeft > 0) this.cooldownLeft--;
    this.showSeason();
  }

  private showSeason(): void {
    const { ladder, ladderOpen } = DI.ModelMgr.ModelSky;
    // Converts the clock to seconds and rounds up, so 90.3 seconds are shown as 91 and 0 appears
    // only at the end.
    const left = Math.ceil(ladder.endTime - TimeUtil.now() / 1000);
    // The page follows the server's status alone, while the text also needs time left. Once the
    // end has passed, it names the next opening even if the status hasn't been updated yet.
    this.com.setSelectedPage('赛季', ladderOpen ? '已开启' : '未开启');
    this.com.tm('lb_tips').text =
      ladderOpen && left > 0
        ? `${FW.G_W('剩余时间')}:[color=#00ff00]${TimeUtil.timeSec2HMSStr2(left)}[/color]`
        : FW.G_W('每周六[color=#00ff00]00:00[/color]开启');
  }

  /** Returns whether a season is running. If not, shows when the next one starts. */
  private checkOpen(): boolean {
    const { ladderOpen } = DI.ModelMgr.ModelSky;
    if (!ladderOpen) DI.showTipFW(openingText);
    return ladderOpen;
  }

  private showPoints(): void {
    const points = DI.Ref.RefMgrsundriesRef.getRef('key', 'ladderPoints')!;
    DI.ModelMgr.ModelBag.setResIcon(this.com.tm('img_logo'), points.refId, false);
    // An amount that isn't known yet leaves the label blank, whereas a known 0 is shown as 0.
    const owned = DI.CacheMgr.getCmdSundriesVO(points.refId)?.number;
    this.com.tm('lb_score').text = owned === undefined ? '' : BigNum.shortNum(owned);
  }

  private showKingsBadge(): void {
    const { ModelRedDot, ModelSky } = DI.ModelMgr;
    // The server's red point isn't enough: once the last like is used, the badge goes out with the
    // answer to that like.
    const isLit = ModelRedDot.getIsActive([RedDotType.RDSky]) && !ModelSky.checkLikeMax();
    this.com.tm('btn_sky').setSelectedPage('红点', isLit);
  }

  // ---- Opponents

  private showRanks(): void {
    const { ladderOpen, rank, self, tlPlayer } = DI.ModelMgr.ModelSky;
    // Only 0 counts as missing here: a rank of 0 with an index of 12 gives 12, while -1 is kept
    // and shown as unranked.
    const own = rank || self?.index || -1;
    const place = rankText(own);
    this.com.tm('lb_rank', Label).setVar('rank', place).flushVars();
    this.com.tm('lb_rank').visible = true;
    for (const at of slots) {
      // An undefined opponent makes an empty place. This covers the time between seasons as well
      // as a list with fewer than five players.
      this.showOpponent(at, ladderOpen ? tlPlayer[at] : undefined);
    }
  }

  private showOpponent(at: number, opponent: CmdServerPlayerInfo | undefined): void {
    const slot = this.com.tm2(`com${at}`, Component);
    slot.visible = true;
    // An empty place has no player, so a fixed power is shown in its stead.
    const { basicInfo, index, power = 999_999 } = opponent ?? {};
    slot.setSelectedPage('对手', !!basicInfo);
    slot.tm('lb_name').text = basicInfo?.name ?? FW.G_W('虚位以待');
    slot.tm('lb_rank').text = basicInfo ? `${FW.G_W('排名：')}${index}` : FW.G_W('未上榜');
    slot.tm('lb_power').text = String(power);
    // `statues` holds one share for each place, so an empty place keeps its figure through all
    // redraws.
    this.figures.show(slot.tm('pos', Component), basicInfo?.bodyRefId ?? figureAt(statues[at]));
    // Set anew at each drawing, so a tap challenges the opponent now shown. The whole entry goes
    // to the role card, because a challenge must name the rank as well as the player.
    slot.tm('btn_fight').setClick(() => {
      if (!opponent || !basicInfo) {
        DI.showTipFW(openingText);
      } else {
        void DI.CtrlMgr.getCtrlRank(ranks =>
          ranks.showLayerRoleInfo(basicInfo.id, CardView.ladderRival, opponent),
        );
      }
    });
  }

  private refresh(): void {
    if (!this.checkOpen()) return;
    if (this.cooldownLeft > 0) {
      DI.showTip(`${FW.G_W('冷却中')},${this.cooldownLeft}${FW.G_W('秒后重试')}`);
      return;
    }
    // Starts before the answer arrives, so a quick second tap can't send another request. It also
    // runs on if the request fails.
    this.cooldownLeft = rerollCooldown;
    void DI.ModelMgr.ModelSky.cmdLadderTargetRefreshCSReqMsg();
  }

  // ---- Attempts

  private showAttempts(): void {
    const { ModelSky } = DI.ModelMgr;
    // Each price row of this type stands for one attempt that can be bought in a day.
    const forSale = DI.Ref.RefMgrgamePriceRef.getTlRef('type', eActivityCopyPrice.SKY_RANK).length;
    const attempts = this.com.tm('lb_freeTime', Label);
    attempts.setVar('num', ModelSky.getFightTimes()).setVar('max', ModelSky.getMaxTimes()).flushVars();
    // With six rows and one attempt already bought, five are left. Before the information has
    // loaded, nothing counts as bought.
    this.com.tm('lb_buyTime').text = String(forSale - (ModelSky.info?.totayBuyChallengeTimes ?? 0));
  }

  private askToBuy(): void {
    if (!this.checkOpen()) return;
    const { ModelSky } = DI.ModelMgr;
    // Prices depend on how many were bought before: after two purchases, the price of the third is
    // looked up.
    const next = (ModelSky.info?.totayBuyChallengeTimes ?? 0) + 1;
    const prices = ActivityCopyPriceRefManager.getInstance();
    const price = prices.getActivityCopyPrice(eActivityCopyPrice.SKY_RANK, next)?.cost[0];
    // No price for this number means that the day's supply is sold out.
    if (!price) {
      DI.showTipFW('今日购买次数已用完');
      return;
    }
    // The second callback starts this method over, so that a repeated question uses the current
    // count and price.
    askToPay({
      price,
      question: ['是否花费', '购买一次挑战次数？'],
      pay: unlessDayChanged(
        () => ModelSky.cmdLadderBuyTimesReqMsg(),
        () => this.askToBuy(),
      ),
    });
  }

  private askForQuickBattle(): void {
    if (!this.checkOpen()) return;
    DI.CtrlMgr.CtrlTip.showPanelTip({
      title: FW.G_W('提示'),
      tip: FW.G_W('是否消耗所有剩余挑战次数进行快速挑战？'),
      isDouble: true,
      // The model requests ranks and attempts again afterwards, and their events redraw this
      // screen, so there is nothing to wait for.
      rightCallback: () => void DI.ModelMgr.ModelSky.cmdLadderQuickBattleReqMsg(),
    });
  }
}

/** Returns the figure for an empty place. `share` selects it from all that players can wear. */
function figureAt(share: number): number {
  const figures = DI.Ref.RefMgrornamentRef.getTlRef('type', playerFigure).filter(row => row.noActiveShow);
  // Of five figures, a share of 0.3 gives 0.3 * 4 = 1.2, rounded up to index 2. The share is below
  // 1, so the index never passes the last row; with no rows the result is 0.
  return figures[Math.ceil(share * (figures.length - 1))]?.refId ?? 0;
}

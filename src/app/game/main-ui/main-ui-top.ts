/*
 * Shows the cached player record in the top bar and keeps it current. Each change of the record
 * runs updateInfo, which writes the texts, icons, experience and head anew and then announces a
 * rise in level. Further events switch the second currency, or hide the bar during battles and
 * bring it back. While the layer is open, it also lends the positions of its two counters to
 * CtrlTip as targets for collected coins.
 */
import { GameLayerUI, GameLayerUIProxy } from '#app/base/game-layer-ui';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { Currency } from '#app/enum/goods';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import { CtrlTip } from '#app/game/tip/ctrl-tip';
import type { CmdPlayerVO, CmdSilkFriendSelectBC } from '#app/generated/messages';
import { ViewNewPlayerHeadItem } from '#app/widgets/players/view-new-player-head-item';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Point } from '#platform/point';
import { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import type { UIObject } from '#platform/ui/ui-object';

/** Second currency of the top bar: diamonds, or hero experience while the player trains heroes. */
export enum TOP_UI_RES_TYPE {
  /**
   * The values serve as page indices of the controller 类型, both when it is set and when it is
   * read, so they have to match the order of its pages.
   */
  normal = 0,
  hero = 1,
}

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.CHANGE_TOP_RES_STATE]: [type: TOP_UI_RES_TYPE];
    /** The player has reached a higher level, possibly several at once. */
    [DIEventType.PLAYER_LEVEL_UP]: [];
  }
}

/** Top bar of the home view, with the player's profile and currencies. */
export class MainUITop extends GameLayerUIProxy {
  override getUIClass = () => LayerMainUITop;
  override getUrl = () => 'ui://主界面/组件_上UI_角色资源';
  override getSortOrder = () => LayerOrder.ResourceUIT;
}

class LayerMainUITop extends GameLayerUI<MainUITop> {
  override readonly tables = ['playerLevelRef'] as const;

  private bar!: Component;
  /** Level shown last; -1 before the first one. */
  private saveLv = -1;

  override init(): void {
    const { vestPage, serverBackstageData } = DI.ModelMgr.ModelPublicData;
    const canPay = DI.SDKMgr.getSDK().isCanPayAndroid();
    const { hideExtra } = serverBackstageData.serverGameConfig;
    this.bar = this.com.tm('角色资源栏', Component);
    this.bar.tm('btn_role').setClick(this.openRoleLayer, this);
    this.bar.tm('btn_vip').setClick(() => DI.CtrlMgr.CtrlVip.openVip(0));
    this.bar.tm('btn_addGold').setClick(this.onBtnAddGoldClick, this);
    this.bar.tm('btn_addCoin').setClick(this.onBtnAddCoinClick, this);
    this.bar.tm('btn_addCoin').visible = !hideExtra;
    // hideExtra removes both buttons for adding currency. This one also needs a platform that can
    // take payments, so without canPay only btn_addCoin can remain.
    this.bar.tm('btn_addGold').visible = !hideExtra && canPay;
    this.bar.setSelectedPage('显示vip', canPay);
    // The layer and the bar inside it each have a controller of this name, so both are set. A
    // vestPage of 0 or none at all selects page 1.
    for (const part of [this.com, this.bar]) part.setSelectedIndex('马甲包', vestPage || 1);
    this.updateInfo();
  }

  override enter(): void {
    showBadge(this, this.bar, RedDotType.RDVip);
    showBadge(this, this.bar.tm('btn_addCoin'), RedDotType.RDPurchaseGold);
    this.listen(DI.DIEvent, DIEventType.CHANGE_TOP_RES_STATE, this.changeState);
    this.listen(DI.DIEvent, DIEventType.BATTLE_IN, this.hide);
    this.listen(DI.DIEvent, DIEventType.BATTLE_OUT, this.show);
    this.listen(DI.Net, 'CmdSilkFriendSelectBC', this.helpBC);
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', this.updateInfo);
    this.receiveFlights();
  }

  /** Sets the counters as targets for the animation of collected coins. */
  private receiveFlights(): void {
    // Measured once on entering, in screen coordinates; a counter that moves later would need a
    // new measurement.
    CtrlTip.shouJiGoldPos = middleOf(this.bar.tm('img_res00'));
    CtrlTip.shouJiDiamondPos = middleOf(this.bar.tm('img_res0'));
    // Takes the targets back on closing, so that CtrlTip does not keep positions of a bar that is
    // gone.
    this.onClose(() => {
      CtrlTip.shouJiGoldPos = undefined;
      CtrlTip.shouJiDiamondPos = undefined;
    });
  }

  // ---- Display

  updateInfo(): void {
    const player = DI.CacheMgr.getCmdPlayer();
    // Without a player record the bar stays as it is, and so does saveLv.
    if (!player) return;
    // The first call only notes the level: with saveLv at -1 and level 30 nothing is announced. A
    // later step from 30 to 33 is announced once, and a change that leaves the level at 33 is not.
    const hasRisen = this.saveLv !== -1 && player.level > this.saveLv;
    this.saveLv = player.level;
    this.showPlayer(player);
    // Comes last, so listeners find the bar up to date. As saveLv already holds the new level,
    // another updateInfo caused by a listener does not announce the same rise again.
    if (hasRisen) DI.DIEvent.dispatchEvent(DIEventType.PLAYER_LEVEL_UP);
  }

  private showPlayer(player: CmdPlayerVO): void {
    const { ModelBag } = DI.ModelMgr;
    // The keys are the names of the labels in the bar, which the loop below looks up. Labels
    // ending in _majia get the same text as their counterparts.
    const texts = {
      lb_name: player.nickname,
      lb_level: player.level,
      lb_vip_imgfont: player.vipLevel,
      lb_vip_imgfont_majia: player.vipLevel,
      lb_power: player.power,
      lb_power_majia: player.power,
      lb_coin: BigNum.shortNumNew(player.gold),
      lb_gold: BigNum.shortNumNew(player.diamond),
      lb_hexp: BigNum.shortNumNew(player.monsterExpPool),
    };
    for (const [label, text] of Object.entries(texts)) this.bar.tm2(label).text = String(text);
    ModelBag.setResIcon(this.bar.tm('img_res00'), Currency.gold, false);
    ModelBag.setResIcon(this.bar.tm('img_res0'), Currency.diamonds, false);
    const experience = this.bar.tm('pro_exp', ProgressBar);
    // A level without a row in the table gives a maximum of 0.
    experience.max = this.getTotalLVExp(player.level);
    experience.value = Number(player.levelExp);
    this.refreshHead(player);
  }

  private refreshHead({ avatarId, avatarFrameId }: CmdPlayerVO): void {
    const head = this.bar.tm('com', ViewNewPlayerHeadItem);
    const { RefMgrornamentRef } = DI.Ref;
    head.setIcon(RefMgrornamentRef.getRef('refId', Number(avatarId))?.icon ?? '');
    // The frame is set only if the player has one; otherwise the head keeps what it shows. An
    // unknown avatar or frame gives an empty icon.
    if (avatarFrameId) head.setFrame(RefMgrornamentRef.getRef('refId', avatarFrameId)?.icon ?? '');
  }

  /** Returns the experience needed to advance from a level to the next. */
  getTotalLVExp(level: number): number {
    return DI.Ref.RefMgrplayerLevelRef.getRef('playerLevelRefId', level)?.experience ?? 0;
  }

  changeState(type: TOP_UI_RES_TYPE): void {
    this.bar.setSelectedIndex('类型', type);
    // Only the hero page needs more than the switch: its icon img_res is set here, while
    // showPlayer takes care of the icons for gold and diamonds.
    if (type !== TOP_UI_RES_TYPE.hero) return;
    const icon = DI.Ref.RefMgrplayerResRef.getRef('refId', Currency.heroExperience)?.icon;
    this.bar.tm('img_res').icon = ResourceMgr.handlePath(icon ?? '');
  }

  hide(): void {
    // Turns a page instead of closing the layer, so its listeners stay active and the texts are
    // current when the bar returns.
    this.com.setSelectedPage('显示', '否');
  }

  /** Shows the bar unless another battle is visible. */
  show(): void {
    if (DI.CtrlMgr.CtrlBattle.battleMgr.curShowBattleType === undefined) {
      this.com.setSelectedPage('显示', '是');
    }
  }

  // ---- Buttons

  openRoleLayer(): void {
    DI.CtrlMgr.CtrlPlayer.playerMain().load();
  }

  private onBtnAddGoldClick(): void {
    const { CtrlBag, CtrlVip } = DI.CtrlMgr;
    // The controller is the only place where the current type is kept; changeState stores no copy
    // of it.
    const isAboutHeroes = this.bar.tmc('类型').selectedIndex === TOP_UI_RES_TYPE.hero;
    if (isAboutHeroes) CtrlBag.showItemFrom(Currency.heroExperience);
    else CtrlVip.openVip(1);
  }

  private onBtnAddCoinClick(): void {
    void DI.CtrlMgr.getCtrlDianJin(dianJin => dianJin.showLayerDianJinMain());
  }

  /** Asks whether to escort a friend on the silk road. */
  private helpBC(request?: CmdSilkFriendSelectBC): void {
    if (!request) return;
    const { friendPlayerId, friendPlayerName } = request;
    this.log('丝绸 好友邀请', request);
    // Both buttons send a reply, so the friend is told of a refusal as well.
    const answer = (agree: boolean) =>
      DI.ModelMgr.ModelSilk.cmdSilkFriendSelectOperateReqMsg(friendPlayerId, agree);
    DI.CtrlMgr.CtrlTip.showPanelTip({
      title: FW.G_W('提示'),
      tip:
        FW.G_W('您的好友<') + friendPlayerName + FW.G_W('>在【丝绸之路】中需要您的帮助，是否同意为其护卫？'),
      isDouble: true,
      rightCallback: () => answer(true),
      leftCallback: () => answer(false),
    });
  }
}

/** Returns the middle of an object in screen coordinates. */
function middleOf(object: UIObject): Point {
  // Half the size is the middle in the object's own coordinates: for 40 by 20 pixels that is (20,
  // 10), which is then converted to the screen.
  const { x, y } = object.localToGlobal(object.width / 2, object.height / 2);
  return { x, y };
}

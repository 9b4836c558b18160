/*
 * Shows the current contest, or the next one if none is running, with its stages, the sign-up
 * state and the previous champion. `init` wires the buttons, most of them straight to the
 * controller. `load` requests the state and then calls `show`, which redraws everything from the
 * model. It runs on entry and again when a day begins, and a successful sign-up also redraws.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import { Figures } from '#app/unit-ani/figures';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { Component } from '#platform/ui/component';
import { ContestKind, StageState } from './schedule';

/** Main screen of the camp arena: the current contest, its stages, and buttons to the other screens. */
export class CampArenaMain extends GameLayerProxy {
  override getUIClass = () => LayerCampArenaMain;
  override getUrl = () => 'ui://阵营竞技/组件_阵营竞技';
}

/**
 * Labels by component name. `{0}` takes the date range of the stage and `{1}` its coloured state.
 */
const stages = {
  文本_报名: ['报名   {0}     {1}', 'sign'],
  文本_预赛: ['预赛   {0}     {1}', 'groupStart'],
  文本_决赛: ['决赛   {0}     {1}', 'finalStart'],
} as const;

const stateTexts = {
  [StageState.coming]: '[color=#ff4e4e]尚未开始[/color]',
  [StageState.running]: '[color=#00ff00]进行中[/color]',
  [StageState.over]: '[color=#7c7c7c]已结束[/color]',
};

/** Buttons, and the controller's methods that they call. */
const buttonActions = {
  按钮_决赛: 'openBattleInfo',
  按钮_至尊圣殿: 'openWinner',
  按钮_布阵: 'openSelectHero',
  按钮_赛程: 'openRaceInfo',
  按钮_上期排行: 'openRank',
  按钮_排行奖励: 'openRankReward',
} as const;

const shopKey = 'zhenyingjingjishangdian';

class LayerCampArenaMain extends GameLayer<CampArenaMain> {
  override readonly tables = ['sportsConfigRef', 'sportsTypeRef', 'sportsFormationRef'] as const;
  override readonly closesForOthers = true;

  private readonly figures = new Figures();

  override init(): void {
    const { com } = this;
    const { CtrlMgr } = DI;
    for (const [button, operation] of Object.entries(buttonActions)) {
      // The controller is looked up at the tap, and the method is called on it by name, so `this`
      // stays the controller.
      com.tm(button).setClick(() => CtrlMgr.CtrlCampArena![operation]());
    }
    com.tm('btn_help').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.zhenyingjingji));
    com
      .tm('按钮_商店')
      .setClick(() => CtrlMgr.getCtrlGameCopy(copies => copies.gameCopyExpeditionShop.load(shopKey)));
    com.tm('按钮_报名').setClick(this.signUp, this);
  }

  override enter(): void {
    const { com } = this;
    showBadge(this, com.tm('按钮_报名'), RedDotType.RDCampArenaSign);
    showBadge(this, com.tm('按钮_决赛'), RedDotType.RDCampArenaGuess);
    showBadge(this, com.tm('按钮_至尊圣殿'), RedDotType.RDCampArenaWorship);
    // Another contest may begin then.
    this.whenDayBegins(this.load);
    // Not awaited: the screen opens at once and is filled when the answer arrives.
    void this.load();
  }

  override release(): void {
    // The champion's figure is held by this object and not only by the component, so it is cleared
    // with the layer.
    this.figures.clear();
  }

  private async load(): Promise<void> {
    const isKnown = await DI.ModelMgr.ModelCampArena.requestInfo();
    // A failed request leaves the screen as it was. The second check covers a layer that was
    // closed in the meantime.
    if (isKnown && this.isValid) this.show();
  }

  private show(): void {
    const { com } = this;
    const { ModelCampArena } = DI.ModelMgr;
    // Without an id this falls back to the next contest, so title and dates are filled between
    // contests too.
    const { type, name } = ModelCampArena.getRefType();
    for (const [label, [format, key]] of Object.entries(stages)) {
      const { timeStr, state } = ModelCampArena.getRaceTimeData(key);
      com.tm(label).text = StringUtil.format(FW.G_W(format), timeStr, FW.G_W(stateTexts[state]));
    }
    com.setSelectedPage('类型', type === ContestKind.king ? '王者' : '至尊');
    com.tm('文本_标题').text = FW.G_W(name);

    const signState = ModelCampArena.getSignState();
    com.setSelectedIndex('报名状态', signState);
    // A supreme contest offers no sign-up. The button appears there only for a player who already
    // takes part, greyed and with the matching title.
    com.tm('按钮_报名').visible = type !== ContestKind.supreme || signState !== 0;
    com.tm('按钮_报名').grayed = signState !== 0;
    com.tm('按钮_报名.title').text = FW.G_W(signState ? '已参赛' : '报名参赛');

    const champion = ModelCampArena.getLastPlayerInfo();
    com.setSelectedPage('上届信息', !!champion);
    com.tm('文本_名称').text = champion?.nickname ?? '';
    // Without a previous champion no figure is requested. The page chosen above tells the layout
    // that there is none.
    if (champion) this.figures.show(com.tm('com_model', Component), champion.bodyRefId);
  }

  private async signUp(): Promise<void> {
    const { ModelCampArena } = DI.ModelMgr;
    // Worked out at the tap, because the stage may have changed since the screen was drawn. Only a
    // running stage leads to a request.
    const { state } = ModelCampArena.getRaceTimeData('sign');
    if (state === StageState.coming) DI.showTipFW('报名未开始');
    else if (state === StageState.over) DI.showTipFW('报名已截止');
    else if ((await ModelCampArena.requestSign()) && this.isValid) this.show();
  }
}

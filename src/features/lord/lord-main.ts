/*
 * Shows the lord's gear, forge, office, forging price and player level, and leads to the mansion's
 * other screens. `init` wires the buttons and creates the two parts for the task and the forge,
 * which `enter` then starts. Each kind of cached record has its own method that redraws what
 * depends on it. `enter` listens for changes and also calls these methods once to fill the screen.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import type { CmdCompomentVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { LordProperty } from './lord-property';
import { LordMainTask } from './offices/lord-main-task';
import { LordForgeShow } from './smithy/lord-forge-show';

/**
 * Slot types in the order of the cells: the first cell shows slot 1.
 */
const places = [1, 2, 3, 4, 5, 6];

/** Main screen of the lord's mansion: gear, forge, office and current task. */
export class LordMain extends GameLayerProxy {
  override getUIClass = () => LayerLordMain;
  override getUrl = () => 'ui://城主府/组件_城主府';
}

class LayerLordMain extends GameLayer<LordMain> {
  override readonly closesForOthers = true;

  override readonly tables = [
    'playerLevelRef',
    'compomentConfigRef',
    'compomentRef',
    'compomentOfficialRef',
    'compomentLevelRef',
    'compomentAssistLevelRef',
    'compomentOrderRef',
    'taskRef_55',
  ] as const;

  private task!: LordMainTask;
  private forge!: LordForgeShow;

  // ---- Opening

  override init(): void {
    const { com, proxy } = this;
    const { CtrlMgr } = DI;
    // The controller is looked up at the tap, not while the screen is set up.
    com.tm('btn_up_forge').setClick(() => CtrlMgr.CtrlLord!.openLordForge());
    com.tm('btn_auto').setClick(() => CtrlMgr.CtrlLord!.openLordAutoForge());
    com.tm('btn_gift').setClick(() => CtrlMgr.CtrlLord!.openLordGift());
    com.tm('btn_up').setClick(openPromotion);
    com.tm('btn_show').setClick(() => proxy.addPanel(LordProperty));
    com.tm('btn_help').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.junzhuzhuangbei));
    com
      .tm('consume.icon')
      .setClick(() => CtrlMgr.CtrlBag.showItmeTipsByState({ resId: price().refId }, '简略'));
    // Has to precede the first `showGear`, whose update hands the pieces to this renderer.
    com.tm('list_reward', List).init(undefined, showPlace);
    this.task = new LordMainTask(this);
    this.forge = new LordForgeShow(this);
  }

  override enter(): void {
    const { com } = this;
    const { CacheMgr } = DI;
    this.listen(CacheMgr.changed, 'CmdCompomentPlayerVO', this.showLord);
    this.listen(CacheMgr.changed, 'CmdCompomentVO', this.showGear);
    // The price line also shows how much the player owns, so it changes with the items in the bag.
    this.listen(CacheMgr.changed, 'CmdItemVO', this.showPrice);
    this.listen(CacheMgr.changed, 'CmdPlayerVO', this.showPlayer);
    showBadge(this, com.tm('btn_up_forge'), RedDotType.RDLordLevel);
    showBadge(this, com.tm('btn_up'), RedDotType.RDLordOfficial);
    showBadge(
      this,
      com.tm('btn_gift'),
      RedDotType.RDLordHelpRecharge,
      RedDotType.RDLordHelpTask,
      RedDotType.RDLordHelpUp,
    );
    this.forge.begin();
    this.task.begin();
    // The listeners report later changes only, so the current state is drawn here.
    this.showLord();
    this.showGear();
    this.showPrice();
    this.showPlayer();
  }

  // ---- The lord's state

  private showLord(): void {
    const { com } = this;
    // Without a lord's record the screen shows level 1, office 1 and no running upgrade.
    const { level = 1, offical = 1, levelEndTime = 0 } = DI.CacheMgr.getCmdLordVO() ?? {};
    const { RefMgrcompomentOfficialRef } = DI.Ref;
    // Hides the promotion button at the highest office: a lord in office 3 needs a row with id 4.
    com.tm('btn_up').visible = !!RefMgrcompomentOfficialRef.getRef('id', offical + 1);
    com.tm('btn_up_forge').text = String(level);
    com.tm('lv_grade').text = String(offical);
    com.tm('icon_title').icon = ResourceMgr.handlePath(
      RefMgrcompomentOfficialRef.getRef('id', offical)?.icon ?? '',
    );
    showTimeLeft(this, com.tm('lb_time'), levelEndTime, {
      // At 0 seconds the label is cleared instead of showing a time of zero.
      write: left => (left ? TimeUtil.timeSec2HMSStr2(left) : ''),
      // The server sends the new level together with any answer.
      onEnd: () => this.task.ask(),
    });
  }

  private showGear(): void {
    const { ModelLord } = DI.ModelMgr;
    // Empty slots stay in the array as undefined. Filtering them out would move later pieces into
    // the wrong cells.
    const worn = places.map(type => ModelLord.getLordVOByType(type));
    this.com.tm('list_reward', List).update(worn);
    this.com.tm('lb_score').text = String(worn.reduce((sum, piece) => sum + (piece?.score ?? 0), 0));
  }

  private showPrice(): void {
    const { ModelBag } = DI.ModelMgr;
    const { refId, number } = price();
    // The owned amount comes first, then the price, so 90 ore at a price of 10 reads 90/10.
    const amounts = [ModelBag.getBagItemNum(refId), number].map(amount => BigNum.shortNumNew(amount));
    ModelBag.setResIcon(this.com.tm('consume.icon'), refId, false);
    this.com.tm('consume.lb_cost').text = amounts.join('/');
  }

  private showPlayer(): void {
    const { level = 1, levelExp = 0, bodyRefId = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
    const figure = DI.Ref.RefMgrornamentRef.getRef('refId', bodyRefId);
    // Without a matching row the picture stays as it is.
    if (figure) this.com.tm('com_art.img_hero').icon = `武将_立绘_${figure.icon}`;
    // The default of 1 keeps the bar's maximum above zero when the level has no row.
    const { experience = 1 } = DI.Ref.RefMgrplayerLevelRef.getRef('playerLevelRefId', level) ?? {};
    const bar = this.com.tm('pro_exp', ProgressBar);
    bar.max = experience;
    // Converted for the bar only; the text below writes the value as received.
    bar.value = Number(levelExp);
    bar.tm('text').text = `${FW.G_W('经验: ')}${levelExp}/${experience}`;
    this.com.tm('lb_lv').text = String(level);
  }
}

/** Price of forging one piece. */
function price(): Goods {
  // Only the first entry of the setting is used as the price.
  return DI.Ref.setting('compomentConfigRef', 'makeConsume')[0];
}

function openPromotion(): void {
  DI.CtrlMgr.CtrlLord!.openLordPromote();
}

function showPlace(_index: number, place: Component, piece: CmdCompomentVO | undefined): void {
  place.setSelectedPage('空道具', !piece);
  // An empty slot gets a handler too. Otherwise a cell that held a piece before would still open
  // the details of that piece.
  place.setClick(() => {
    if (piece) DI.CtrlMgr.CtrlLord!.openLordEquipTips(piece);
  });
  if (piece) DI.ModelMgr.ModelLord.setLordItem(place, piece.refId);
}

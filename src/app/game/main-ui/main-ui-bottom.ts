import { GameLayerUI, GameLayerUIProxy } from '#app/base/game-layer-ui';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { MainCityUiType } from '#app/enum/main-city-ui-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { DelayUtil } from '#framework/delay-util';
import { FW } from '#framework/fw';
import { UIMgr, UIMgrEventType } from '#framework/ui/ui-mgr';
import { frames } from '#platform/time/time';
import { Button } from '#platform/ui/button';
import { Label } from '#platform/ui/label';
import { type BottomButton, bottomButtons, buttonOfScreen, MainUIBottomKeyName } from './bottom-buttons';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.MAIN_UI_WIFE_HIDE]: [hidden: boolean];
  }
}

/** Functions that unlock buttons. */
const locks: Readonly<Partial<Record<MainUIBottomKeyName, eCARD_FUNCTION_TYPE>>> = {
  [MainUIBottomKeyName.Pet]: eCARD_FUNCTION_TYPE.SHENSHOU,
  [MainUIBottomKeyName.Lol]: eCARD_FUNCTION_TYPE.LIANMENG,
  [MainUIBottomKeyName.Copy]: eCARD_FUNCTION_TYPE.DailyCopy,
};

/** Milliseconds for which further taps are ignored. */
const tapCooldown = 300;
/** Level from which the finger no longer points to the campaign. */
const guidedLevel = 10;

/** Bottom bar of the home view, with buttons for the main screens. */
export class MainUIBottom extends GameLayerUIProxy {
  override getUIClass = () => LayerMainUIBottom;
  override getUrl = () => 'ui://主界面/组件_下UI_功能';

  /** Not allowed: use `loadMainCityBottom` or `loadWorldBottom`. */
  override load(): false {
    this.error('不要直接调用load,根据世界和城市调用loadMainCityBottom 和 loadWorldBottom');
    return false;
  }

  loadMainCityBottom(): void {
    super.load();
  }

  loadWorldBottom(): void {
    super.load();
  }

  /** Returns whether the city's button is selected, or `undefined` if the bar is closed. */
  getIsCityUI(): boolean | undefined {
    return this.ui && this.ui.selected === MainUIBottomKeyName.City;
  }
}

class LayerMainUIBottom extends GameLayerUI<MainUIBottom> {
  selected: MainUIBottomKeyName | undefined;

  /** Time on the frame clock until which taps are ignored. */
  private lockedUntil = 0;

  override init(): void {
    for (const { button, clickKey, sound } of bottomButtons) {
      const key = this.com.tm2(button, Button);
      key.soundCustom = sound;
      key.setClick(() => this.onClick(clickKey));
    }
    this.com.setSelectedIndex('马甲包', DI.ModelMgr.ModelPublicData.vestPage || 1);
    this.select(MainUIBottomKeyName.City);
    DI.DIEvent.dispatchEvent(DIEventType.GOTO_CITY);
  }

  override enter(): void {
    const badges = bottomButtons.flatMap(({ badge }) => badge ?? []);
    watchBadges(this, [...badges, RedDotType.RDBagNewAll], this.updateRedLater);
    this.listen(DI.DIEvent, DIEventType.STAGE_INFO_UPDATE, this.updateOpen);
    this.listen(DI.CacheMgr.changed, 'CmdPlayerVO', this.updateOpen);
    this.updateOpen();

    for (const type of [UIMgrEventType.onLoad, UIMgrEventType.onUnload, UIMgrEventType.updateOder]) {
      this.listen(UIMgr.instance, type, this.judgeLater);
    }
    for (const type of [
      DIEventType.GUIDE_START,
      DIEventType.GUIDE_END,
      DIEventType.MAINCITY_TYPE_CHANGE,
    ] as const) {
      this.listen(DI.DIEvent, type, this.updateFinger);
    }
  }

  // ---- Taps

  /** Opens the screen of a button and closes those of the others. */
  async onClick(clickKey: string): Promise<void> {
    const { ModelTask } = DI.ModelMgr;
    const key = bottomButtons.find(other => other.clickKey === clickKey);
    if (!key || !ModelTask.checkOpenByKey(clickKey)) return;
    if (key.name === MainUIBottomKeyName.Copy && !ModelTask.checkOpen(eCARD_FUNCTION_TYPE.DailyCopy)) return;
    if (frames.now < this.lockedUntil) return;
    this.lockedUntil = frames.now + tapCooldown;
    if (!isBackInBattle(key)) DI.DIEvent.dispatchEvent(DIEventType.OPEN_FIRST_LAYER);
    for (const other of bottomButtons) if (other !== key) other.close();
    this.select(key.name);
    await key.open();
    if (key.name !== MainUIBottomKeyName.War) await this.judgeWhenOpened();
  }

  /** Corrects the selection if the screen didn't open, because it isn't built or failed to load. */
  private async judgeWhenOpened(): Promise<void> {
    await FW.Task.delay(100);
    await FW.Task.waitUntil(() => !UIMgr.instance.isWorking());
    if (this.isValid) this.judgeLater();
  }

  // ---- Selection

  /** Selects a button. The campaign's one has a marking of its own. */
  private select(name: MainUIBottomKeyName): void {
    this.selected = name;
    this.com.tm('btn_war').setSelectedPage('出征', name === MainUIBottomKeyName.War);
    for (const key of bottomButtons) {
      const isOn = key.name === name && name !== MainUIBottomKeyName.War;
      this.com.tm2(key.button).setSelectedPage('选中', isOn);
    }
  }

  private judgeLater(): void {
    DelayUtil.addDelayCallFunc(this.judgeEff, 'judgeEff', this);
  }

  /** Selects the button of the topmost screen that has one, or that of the view behind all screens. */
  private judgeEff(): void {
    const names = UIMgr.instance.getAllRunning().map(({ className }) => className);
    const top = names.findLast(name => buttonOfScreen(name));
    this.log('特效最上层proxy', top ?? '无');
    const isInCity = DI.CtrlMgr.CtrlMainCity.mianCityUiType === MainCityUiType.City;
    const home = isInCity ? MainUIBottomKeyName.City : MainUIBottomKeyName.War;
    this.select((top && buttonOfScreen(top)?.name) || home);
  }

  // ---- Locks and badges

  private updateOpen(): void {
    for (const { name, button } of bottomButtons) {
      const functionId = locks[name];
      if (!functionId) continue;
      const { ModelTask } = DI.ModelMgr;
      const key = this.com.tm2(button);
      key.setSelectedPage('开启', ModelTask.checkOpen(functionId, false));
      const [need] = DI.Ref.RefMgrfunctionOpenRef.getRef('refId', functionId)?.openNeed ?? [];
      const words = key.find('lb_tips');
      if (!(words instanceof Label)) continue;
      words.setVar('lv', need?.value ?? '').flushVars();
      words.visible = ModelTask.isBuilt(functionId);
    }
    this.updateFinger();
  }

  private updateRedLater(): void {
    DelayUtil.addDelayCallFunc(this.updateRed, 'updateRed', this);
  }

  private updateRed(): void {
    const { ModelRedDot, ModelTask } = DI.ModelMgr;
    for (const { name, button, badge } of bottomButtons) {
      if (badge === undefined) continue;
      const isLocked =
        name === MainUIBottomKeyName.Pet && !ModelTask.checkOpen(eCARD_FUNCTION_TYPE.SHENSHOU, false);
      const isLit = !isLocked && ModelRedDot.getIsActive([badge]);
      this.com.tm2(button).setSelectedPage('红点', isLit);
    }
    const hasNews = ModelRedDot.getIsActive([RedDotType.RDBagNewAll]);
    this.com.tm('按钮_功能_背包').setSelectedPage('新的', hasNews);
  }

  private updateFinger(): void {
    const { CtrlGuide, CtrlMainCity } = DI.CtrlMgr;
    const level = DI.CacheMgr.getCmdPlayer()?.level ?? guidedLevel;
    const isNeeded =
      level < guidedLevel &&
      CtrlMainCity.mianCityUiType !== MainCityUiType.Stage &&
      !CtrlGuide.isGuideRunning();
    this.com.tm('btn_war').setSelectedPage('引导手指', isNeeded);
  }
}

/** Returns whether a tap on the campaign returns to a running battle of the next stage. */
function isBackInBattle({ name }: BottomButton): boolean {
  if (name !== MainUIBottomKeyName.War) return false;
  const stageId = DI.ModelMgr.ModelStage.getBattleStageId();
  return DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(stageId, true);
}

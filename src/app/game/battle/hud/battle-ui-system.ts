import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import type { CampType } from '#app/enum/fight';
import type { CmdBattleAction, CmdBattleInfo, CmdBattleReportVO } from '#app/generated/messages';
import { ViewCampItem } from '#app/widgets/heroes/view-camp-item';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { Picture } from '#platform/ui/picture';
import { modeOf } from '../battle-modes';
import { BattleLayerOrder } from '../battle-util';
import { isGuided } from '../entry/battle-mgr';
import { BattleECSSystemBase } from '../replay/battle-ecs-system-base';
import { BattleHerosSystem } from '../replay/battle-heros-system';
import { loadBattleNeeds } from '../replay/battle-needs';
import { BattleMapSystem } from '../replay/map/battle-map-system';
import { showArrayHeader } from './array-header';
import { isSpeedOpen, restoreSpeed, speedTitle, toggleSpeed } from './battle-speed';
import { showBeastPower, showBeasts, showBeauties } from './companions';
import { DeveloperButtons } from './developer-buttons';
import { LiveCount } from './live-count';
import { RoundLine } from './round-line';
import { sideTitles } from './side-titles';
import { SkillBands } from './skill-bands';
import { StratagemSlots } from './stratagem-slots';
import { TeamHp } from './team-hp';

/** Milliseconds to wait for the background and the leaders' portraits before the battle opens without them. */
const openTimeout = 4000;
/** Minimum stars of a hero in the relief team to count for the camp bonus. */
const starsForCamp = 10;
/** `vipLevel` of battles that can't be ended early. */
const neverEndsEarly = -1;

/** HUD of a battle: names, HP of both sides, skill names, statistics and buttons. The replay updates it. */
export class BattleUISystem extends BattleECSSystemBase {
  /** Allows every battle to be ended early. Set by testers. */
  static PASS_KEY = false;

  /** Whether the opening effect is over, so that the armies can march in. */
  isPlayFightEffComp = true;
  /** Whether the first frame of the opening effect is ready, so that the screen can open. */
  canOpen = false;

  private round: RoundLine | undefined;
  private teamHp: TeamHp | undefined;
  private bands: SkillBands | undefined;
  private stratagems: StratagemSlots | undefined;
  private count: LiveCount | undefined;
  private developerButtons: DeveloperButtons | undefined;

  private get report(): CmdBattleReportVO {
    return this.battleECS.battleData!.report;
  }

  // ---- Loading

  override async loadAsync(): Promise<void> {
    await loadBattleNeeds();
    const com = await this.createCom('ui://战斗/组件_战斗');
    if (!com) return;
    com.name = 'hud';
    this.addComToUI(com, BattleLayerOrder.ui);
    com.toFullCenterParent(this.battleECS.uiCom!);
    com.growth = [0, 1, 0, 1];
    FW.adjustViewFullPhone(com);
    restoreSpeed();
    com.tm('btn_speed.title').text = FW.G_W(speedTitle());
    com.tm2('btn_speed').setSelectedPage('解锁', isSpeedOpen());
    com.setSelectedIndex('统计显示', 0);
    com.tm('fightEff').visible = false;
    this.round = new RoundLine(com, this.battleECS.battleTargetType);
    this.round.show(1);
    this.bands = new SkillBands(com);
    this.setName(...sideTitles(this.report, this.battleECS.battleTargetType));
    this.setBtnShowByType(com);
    this.developerButtons = new DeveloperButtons(com, this.battleECS);
    this.showReport(com);
  }

  override load(): void {
    this.resetClick();
  }

  /** Shows the second report of the guide's battle. */
  refreshGuideBattle(): void {
    if (this.com) this.showReport(this.com);
  }

  private showReport(com: Component): void {
    const { report } = this;
    showCamp(com.tm('com0', ViewCampItem), report.leftBattleInfo);
    showCamp(com.tm('com1', ViewCampItem), report.rightBattleInfo);
    showBeasts(com, report);
    showBeauties(com, report);
    showArrayHeader(com, report);
    this.teamHp = new TeamHp(com, report);
    this.teamHp.show();
    this.stratagems = new StratagemSlots(com, report);
    this.count?.destroy();
    this.count = new LiveCount(com.tm2('com_count', Component), report);
  }

  setName(left: string, right: string): void {
    if (!this.com) return;
    this.com.tm('lb_nameL').text = left;
    this.com.tm('lb_nameR').text = right;
  }

  private setBtnShowByType(com: Component): void {
    const type = this.battleECS.battleTargetType;
    com.setSelectedPage('引导战场', type === enumBattleType.guide);
    com.tm('btn_end').visible = this.canEndEarly(type);
    com.tm('btn_leave').visible = this.canLeave(type);
    com.tm('btn_end.title').text = FW.G_W(modeOf(type).endButton?.title ?? '结束');
    com.tm('btn_record').visible = EngineMain.isMiniGameDouyin;
    com.tm2('btn_record').setSelectedPage('录屏', '否');
  }

  private canLeave(type: enumBattleType): boolean {
    const { setIsShown, canBeLeft = !!setIsShown } = modeOf(type);
    return canBeLeft && !this.battleECS.param.justWatch && !isGuided();
  }

  private canEndEarly(type: enumBattleType): boolean {
    if (this.battleECS.param.justWatch || BattleUISystem.PASS_KEY) return true;
    const { vipLevel = neverEndsEarly } = DI.Ref.RefMgrfightRef.getRef('type', type) ?? {};
    return vipLevel !== neverEndsEarly && (DI.CacheMgr.getCmdPlayer()?.vipLevel ?? 0) >= vipLevel;
  }

  // ---- Buttons

  resetClick(): void {
    const { com } = this;
    if (!com) return;
    const touch = com.tm('com_touch');
    touch.setOn('touchBegin', this.showNames, this);
    touch.setOn('touchEnd', this.hideNames, this);
    touch.setOn('touchCancel', this.hideNames, this);
    com.tm('btn_speed').setClick(this.changeSpeed, this);
    com.tm('btn_end').setClick(this.endEarly, this);
    com.tm('btn_leave').setClick(this.leave, this);
    com.tm('btn_buff').setClick(() => DI.CtrlMgr.CtrlBattle.allBattleBuff.load(this.battleECS));
    com.tm('btn_tips').setClick(this.showCount, this);
    com.tm('com_count.btn_tab').setClick(this.changeCount, this);
    com.tm('btn_record').setClick(this.recordScreen, this);
    this.developerButtons?.bind();
  }

  private showNames(): void {
    this.developerButtons?.countTouch();
    this.ecs.systemMgr.get(BattleHerosSystem)?.setHeroNameState(true);
  }

  private hideNames(): void {
    this.ecs.systemMgr.get(BattleHerosSystem)?.setHeroNameState(false);
  }

  private changeSpeed(): void {
    toggleSpeed();
    this.com!.tm('btn_speed.title').text = FW.G_W(speedTitle());
  }

  private endEarly(): void {
    modeOf(this.battleECS.battleTargetType).endButton?.run();
    this.battleECS.tryEnd();
  }

  /**
   * Leaves the battle, which continues in the background. Chains show their result only after the player has returned.
   */
  private leave(): void {
    const { chain } = this.battleECS.param;
    DI.DIEvent.dispatchEvent(DIEventType.OPEN_FIRST_LAYER);
    DI.showTipFW(chain ? '战斗仍在继续，重返战场便知结果' : '战斗仍在继续，稍后便有结果');
  }

  private recordScreen(): void {
    DI.SDKMgr.gameRecorderAuto(state => {
      this.com?.tm2('btn_record').setSelectedPage('录屏', state === 1);
      if (state === 1) DI.showTipFW('录屏中...');
      if (state === -1) DI.showTipFW('录屏结束');
    });
  }

  // ---- Opening effect

  /** Plays the opening effect, keeps its last frame until the armies are loaded, then fades it out. */
  async playFightEff(): Promise<void> {
    const effect = this.com?.tm2('fightEff');
    if (!effect) return;
    this.isPlayFightEffComp = false;
    const busts = ['ours', 'theirs'].map(side => effect.tm(`${side}.img_bust`, Picture));
    const map = this.ecs.systemMgr.get(BattleMapSystem);
    const isDrawn = (): boolean => busts.every(bust => bust.isDrawn) && (map?.isDrawn ?? true);
    await FW.Task.waitUntil(() => this.destroyed || isDrawn(), undefined, 0, openTimeout);
    if (this.destroyed) return;
    const storm = effect.tmt('t0');
    // Shows the first frame at once, so that the screen doesn't open on an empty field.
    effect.visible = true;
    storm.play();
    storm.stop();
    this.canOpen = true;
    await this.battleECS.hasAppeared();
    if (this.destroyed) return;
    await new Promise<void>(onEnd => storm.play({ onEnd }));
    await FW.Task.waitUntil(() => this.destroyed || this.ecs.systemMgr.isLoadedAndRunningAll);
    if (this.destroyed) return;
    this.isPlayFightEffComp = true;
    effect.tmt('t1').play({
      onEnd: () => {
        effect.visible = false;
      },
    });
  }

  hideEff(): void {
    const effect = this.com?.tm('fightEff');
    if (effect) effect.visible = false;
  }

  // ---- Updates from the replay

  refreshRound(round: number | undefined): void {
    this.round?.show(round);
  }

  refreshPetBar(power: number): void {
    if (this.com) showBeastPower(this.com, power);
  }

  /** @param hpById - HP of each fighter, by its id in the battle */
  refreshHp(hpById: ReadonlyMap<number, number>): void {
    this.teamHp?.show(hpById);
  }

  /** @param id - id of the acting fighter in this battle */
  highlightActor(id: number): void {
    this.teamHp?.highlightActor(id);
  }

  /** Preloads the portraits of heroes who will use an active skill. */
  preloadPortraits(heroRefIds: ReadonlySet<number>): void {
    this.bands?.prepare(heroRefIds);
  }

  /** @param heroRefId - hero whose portrait is shown beside the name */
  showSkillName(camp: CampType, name: string, heroRefId?: number): void {
    this.bands?.show(camp, name, heroRefId);
  }

  refreshSkyBook(action: CmdBattleAction): void {
    this.stratagems?.refresh(action);
  }

  // ---- Statistics

  /** Adds damage or healing to a fighter's statistics. */
  updateCount(uid: number, camp: number, damageType: number, value: number, hpRecover: number): void {
    this.count?.add({ uid, camp, damageType }, value, hpRecover);
  }

  changeCount(): void {
    this.count?.changeView();
  }

  /** Toggles the statistics. */
  showCount(): void {
    const isShown = this.com?.tmc('统计显示').selectedIndex === 1;
    this.com?.setSelectedIndex('统计显示', isShown ? 0 : 1);
  }

  // ---- Closing

  override destroy(): void {
    const touch = this.com?.tm('com_touch');
    touch?.removeOn('touchBegin', this.showNames, this);
    touch?.removeOn('touchEnd', this.hideNames, this);
    touch?.removeOn('touchCancel', this.hideNames, this);
    if (EngineMain.isMiniGameDouyin) DI.SDKMgr.destroyGmeRecorder();
    this.bands?.destroy();
    this.count?.destroy();
    super.destroy();
  }
}

/**
 * Shows the camp bonus of the initial heroes. That of the relief team counts only if all its heroes have enough stars.
 */
function showCamp(badge: ViewCampItem, { monsterInfo, playerInfo }: CmdBattleInfo): void {
  const isFirst = ({ location, round }: (typeof monsterInfo)[number]): boolean => !!location && !(round > 0);
  const isWeak = monsterInfo.some(hero => !isFirst(hero) && hero.star < starsForCamp);
  badge.updateByFormationBattleInfos(monsterInfo.filter(isFirst), isWeak ? undefined : playerInfo.reliefCamp);
}

import { UIAniUtil } from '#app/base/ui-ani-util';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FW } from '#framework/fw';
import { ScriptObject } from '#framework/script-object';
import { Clip } from '#platform/ui/clip';
import { enemyEnding } from '#platform/ui/clips/figures';
import { Component } from '#platform/ui/component';
import type { Transition } from '#platform/ui/transition';
import { getSoldierUrl, SoldierAniPlayAction } from './unit-actions';
import { darkTint } from './unit-packages';

export { SoldierAniPlayAction } from './unit-actions';

const { idle, skill, move, run_atk, attack, big_idle, hurt } = SoldierAniPlayAction;

/** Prefix of the names of all fighters' packages. */
const packageKey = 'soldierAni_';
/** `type` of ornaments that are figures. */
const figureOrnament = 3;

type ResStep = 'def' | 'loading' | 'loaded' | 'error' | 'none';
/** `playing` stands for an attack, which can't be interrupted; `playFinish` for all other actions. */
type RunStep = 'def' | 'init' | 'loading' | 'loaded' | 'playing' | 'playFinish' | 'removeRes' | 'error';

/** Whether an action loops, and the action that follows if the queue is empty. */
const followUps: Readonly<Record<SoldierAniPlayAction, { loops: boolean; next: SoldierAniPlayAction }>> = {
  [idle]: { loops: true, next: idle },
  [move]: { loops: true, next: move },
  [big_idle]: { loops: true, next: big_idle },
  [run_atk]: { loops: false, next: move },
  [hurt]: { loops: false, next: idle },
  [attack]: { loops: false, next: idle },
  [skill]: { loops: false, next: idle },
};

const isAttack = (action: SoldierAniPlayAction | undefined): boolean => action === attack || action === skill;
const isBackground = (action: SoldierAniPlayAction): boolean => action === idle || action === move;

/**
 * An animated unit: a fighter, a beast, a camel or a player's figure. Plays its idle animation as soon as it is loaded.
 *
 * ```ts
 * const unit = SoldierAni.createHero(heroId);
 * holder.addChild(unit.container); // the origin is between its feet
 * unit.playAttack();
 * …
 * unit.destroy();
 * ```
 *
 * During an attack, further actions are queued and immediate ones are refused.
 */
export class SoldierAni extends ScriptObject {
  readonly container = new Component();
  resStep: ResStep = 'def';
  runStep: RunStep = 'def';
  /** The action that is playing. */
  playAction: SoldierAniPlayAction | undefined;
  playingCom: Component | undefined;
  /** Components by action, created when the action is first played. */
  readonly tlCom: (Component | undefined)[] = [];
  /** Queue of actions, the oldest first. */
  readonly tlPlayAction: SoldierAniPlayAction[] = [];

  /**
   * @param isCombat - plays at the speed of the battle
   * @param loadedFunc - called when the unit has loaded, before it plays queued actions
   */
  constructor(
    readonly pkgName: string,
    readonly isCombat = false,
    public loadedFunc?: (() => void) | null,
  ) {
    super();
    this.runStep = 'init';
    if (isCombat) DI.DIEvent.addEvent(DIEventType.BATTLE_CHANGE_SPEED, this, this.changeSpeed);
    void this.load();
  }

  // ---- Creation

  /** Creates a hero in battle size, with a skin if one is given. Enemies wear a red cape. */
  static createHero(
    heroId: number,
    isCombat = false,
    loadedFunc?: (() => void) | null,
    skinId?: number | null,
    isEnemy = false,
  ): SoldierAni | undefined {
    const name = SoldierAni.packageOf(heroId, skinId, isEnemy);
    return name ? new SoldierAni(name, isCombat, loadedFunc) : undefined;
  }

  /** Returns the name of a hero's package, for preloading. */
  static packageOf(heroId: number, skinId?: number | null, isEnemy = false): string | undefined {
    const row = DI.Ref.RefMgrmonsterScaleRef.getRef('id', heroId);
    if (!row) {
      FW.Log.error('RefMgrmonsterScaleRef数据为空,武将Id:', heroId);
      return undefined;
    }
    const skin = skinId ? DI.Ref.RefMgrskinRef.getRef('refId', skinId) : undefined;
    const name = skin?.aniUrl || row.aniUrl;
    return isEnemy ? name + enemyEnding : name;
  }

  /** Creates a unit by the name of its package, such as `soldierAni_荷花`. */
  static createHeroByUrl(packageName: string, isCombat = false): SoldierAni {
    return new SoldierAni(packageName, isCombat);
  }

  /** Creates the large figure of a player who wears this ornament. */
  static createHero2(ornamentId: number, isCombat = false): SoldierAni | undefined {
    const row = DI.Ref.RefMgrornamentRef.getRef('refId', ornamentId);
    if (!row) {
      FW.Log.error('RefMgrornamentRef数据为空,refId:', ornamentId);
      return undefined;
    }
    if (row.type !== figureOrnament) {
      FW.Log.error('没有找到配置表ornamentRef模型', ornamentId);
      return undefined;
    }
    return SoldierAni.createHero3(row.icon, isCombat);
  }

  /** Creates a large figure by its name. */
  static createHero3(name: string, isCombat = false): SoldierAni {
    return new SoldierAni(`${name}_大`, isCombat);
  }

  /** Unloads fighters' packages that are no longer used. */
  static removeBattleSoldierRes(): void {
    FW.UIPackageMgr.clearCacheFindPkgKey(packageKey);
    FW.UIPackageMgr.removeUnUsedFindPkgKey(packageKey);
  }

  // ---- Loading

  private async load(): Promise<void> {
    this.runStep = 'loading';
    this.resStep = 'loading';
    this.playIdle();
    try {
      await FW.UIPackageMgr.loadByPkgNameAsync(this.pkgName);
      if (!FW.UIPackageMgr.getUIPackage(this.pkgName)) throw new Error(`${this.pkgName}不存在`);
    } catch (error) {
      if (!this.isValid) return;
      this.runStep = 'error';
      this.resStep = 'error';
      this.error('loadResAsync error', error);
      return;
    }
    if (!this.isValid) return;
    this.runStep = 'loaded';
    this.resStep = 'loaded';
    this.loadedFunc?.();
    if (!this.playAction) this.playNextAction();
  }

  // ---- Actions

  playIdle(): void {
    this.play(idle);
  }

  playMove(): void {
    this.play(move);
  }

  playHurt(): void {
    this.play(hurt);
  }

  playBigIdle(): void {
    this.play(big_idle);
  }

  /** Attacks while running, and runs on. */
  playOver(): void {
    this.play(run_atk);
  }

  playSkill(merges?: boolean): void {
    this.play(skill, merges);
  }

  playAttack(merges?: boolean): void {
    this.play(attack, merges);
  }

  playByName(name: keyof typeof SoldierAniPlayAction, merges?: boolean, isImmediate?: boolean): void {
    this.play(SoldierAniPlayAction[name], merges, isImmediate);
  }

  /** Whether the unit is attacking. */
  get isAtking(): boolean {
    return isAttack(this.playAction);
  }

  /** Whether another action may interrupt the current one. */
  checkIsFinsh(): boolean {
    return this.runStep === 'playFinish';
  }

  /**
   * Starts an action, or queues it during an attack.
   *
   * @param merges - skips the action if it is the last in the queue already. Default: true except for attacks
   * @param isImmediate - starts before the queue, or not at all
   */
  play(action: SoldierAniPlayAction | undefined, merges = !isAttack(action), isImmediate = false): void {
    if (action === undefined) {
      this.error('play soldier action name null');
      return;
    }
    const isLoaded = this.resStep === 'loaded';
    if (isImmediate && !isLoaded) {
      this.warn('资源还没加载完成: ', this.pkgName, SoldierAniPlayAction[action]);
      return;
    }
    if (!isImmediate && (this.tlPlayAction.length || !isLoaded)) {
      this.queue(action, merges);
      return;
    }
    const begins = isAttack(action) || action === hurt;
    if (action === this.playAction && !begins) return;
    if (this.runStep !== 'playing') this.start(action);
    else if (isImmediate) this.warn('动作播放中: ', this.pkgName, SoldierAniPlayAction[action], this.runStep);
    else this.queue(action, merges);
  }

  private queue(action: SoldierAniPlayAction, merges: boolean): void {
    const newest = this.tlPlayAction.at(-1);
    if (newest === action && merges) return;
    if (newest !== undefined && isBackground(newest)) this.tlPlayAction.pop();
    this.tlPlayAction.push(action);
  }

  private start(action: SoldierAniPlayAction): void {
    const component = this.componentOf(action);
    if (!component) {
      this.error('播放的动作没定义', this.pkgName, action);
      return;
    }
    this.stopShown();
    this.playAction = action;
    this.playingCom = component;
    this.runStep = isAttack(action) ? 'playing' : 'playFinish';
    component.visible = true;
    this.container.addChild(component);
    const speed = this.isCombat && action !== big_idle ? DI.ModelMgr.Modelbattle.battleSpeed : 1;
    // With actions in the queue, even a looping action plays only once.
    const times = followUps[action].loops && !this.tlPlayAction.length ? -1 : 1;
    UIAniUtil.playComMovieAni(component, times, speed, false, this.actionEnded, this, false, action);
  }

  private stopShown(): void {
    const shown = this.playingCom;
    if (!shown) return;
    shown.visible = false;
    this.clipOf(shown)?.stop();
  }

  /** Plays the next action of the queue, or the one that follows by default. */
  private actionEnded(action: SoldierAniPlayAction): void {
    if (action !== this.playAction) return;
    this.runStep = 'playFinish';
    this.start(this.tlPlayAction.shift() ?? followUps[action].next);
  }

  /** Plays the oldest action of the queue. Returns false if the queue is empty. */
  playNextAction(): boolean {
    const next = this.tlPlayAction.shift();
    if (next === undefined) return false;
    this.play(next, undefined, true);
    return true;
  }

  /** Plays the next action of the queue if this action is still playing. */
  playNextActionWhen(action: SoldierAniPlayAction): void {
    if (this.playAction === action) this.playNextAction();
  }

  playOverFinish(): void {
    this.playNextActionWhen(run_atk);
  }

  // ---- Components

  /** Returns the transition of an action. Its duration is that of the action. */
  getComByName(action: SoldierAniPlayAction): Transition | undefined {
    return this.componentOf(action)?.tmt('t0');
  }

  private componentOf(action: SoldierAniPlayAction): Component | undefined {
    const component =
      this.tlCom[action] ?? FW.UIPackageMgr.createCom(getSoldierUrl(this.pkgName, action), 'pool');
    if (component && !this.tlCom[action]) {
      component.setPivot(0.5, 1, true);
      component.setPosition(0, 0);
      component.setSelectedIndex('c1', 0);
      component.visible = false;
      this.tlCom[action] = component;
    }
    return component;
  }

  private clipOf(component: Component | undefined): Clip | undefined {
    const clip = component?.find('n0');
    return clip instanceof Clip ? clip : undefined;
  }

  setSpeed(scale = 1): void {
    const clip = this.clipOf(this.playingCom);
    if (clip) clip.timeScale = scale;
  }

  changeSpeed(): void {
    this.setSpeed(DI.ModelMgr.Modelbattle.battleSpeed);
  }

  /** Darkens the unit with 1 and restores it with 0. Only visible in the idle animation. */
  changeColor(index = 0): void {
    this.componentOf(idle)?.setSelectedIndex('c1', index);
  }

  /** Tints the unit while it is dark. */
  shine(colour = darkTint): void {
    const component = this.tlCom[idle];
    const clip = this.clipOf(component);
    if (clip && component?.tmc('c1').selectedIndex) clip.color = colour;
  }

  setSoldierVisible(visible: boolean): void {
    if (this.playingCom) this.playingCom.visible = visible;
  }

  override destroy(): void {
    if (!this.isValid) return;
    this.removeRes();
    this.container.destroy();
    if (this.isCombat) DI.DIEvent.removeEvent(DIEventType.BATTLE_CHANGE_SPEED, this, this.changeSpeed);
    super.destroy();
  }

  private removeRes(): void {
    this.stopShown();
    for (const component of this.tlCom) {
      // If the screen was destroyed first, its components are destroyed, too, and can't return to the pool.
      if (component) FW.UIPackageMgr.deleteObject(component, component.destroyed ? 'destroy' : 'pool');
    }
    this.loadedFunc = undefined;
    this.tlCom.length = 0;
    this.tlPlayAction.length = 0;
    this.playingCom = undefined;
    this.playAction = undefined;
    this.runStep = 'removeRes';
    this.resStep = 'none';
  }
}

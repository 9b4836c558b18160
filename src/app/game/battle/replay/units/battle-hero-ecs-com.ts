import { DI } from '#app/controller/di';
import type { CmdMonsterInfo } from '#app/generated/messages';
import { type SoldierAni, SoldierAniPlayAction } from '#app/unit-ani/soldier-ani';
import { ResourceMgr } from '#engine/resource-mgr';
import { ECSComponent } from '#framework/ecs/ecs-component';
import { Component } from '#platform/ui/component';
import { Loader } from '#platform/ui/loader';
import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';
import { figureScale, jumpForJoy, reel, setUpright, type Throw, throwBack, throwDown } from './body-motions';

/** Drawing order of a fighter's parts. */
export enum UnitOrder {
  shadow = -9990,
  body = 2,
  title = 200,
  hp = 9999,
  effects = 999_999,
}

/** Size for which titles are drawn. `titleScale` shrinks them. */
const titleSize = [270, 76] as const;
const titleScale = 0.38;

/** Broken flag that marks a dead fighter: position, height of its fall in pixels, duration in seconds. */
const flagBox = { x: -36, y: -156, width: 134, height: 172 };
const flagHeight = 174;
const flagTime = 0.16;
/** Seconds of the hurt animation until the body is bent most. */
const bendTime = 0.14;

/**
 * Visible parts of a fighter: body, shadow, title and effects.
 *
 * ```ts
 * const view = new BattleHeroECSCom(record, shadow);
 * view.setHeroAni(SoldierAni.createHero(heroId, true)!, 0, 0, isLeft);
 * slot.addChild(view.armyHeroCom);
 * ```
 */
export class BattleHeroECSCom extends ECSComponent {
  /** Contains all other parts. Mirrored for fighters on the right side. */
  readonly armyHeroCom = new Component();
  readonly effectCom = new Component();
  /** Effects on the ground below the fighter. */
  readonly groundCom = new Component();
  readonly titleImg = new Loader();
  /** Replaces the body after the fighter's death. */
  readonly flag = new Loader();
  readonly heroPos = { x: 0, y: 0 };
  heroAni: SoldierAni | undefined;
  /** Start of the march, relative to the fighter's position. */
  initX = 0;
  initY = 0;
  /** Scale compared to normal fighters. */
  size = 1;
  private shown = true;

  /**
   * @param battleHeroData - `undefined` outside of battles
   * @param diCom - the fighter's shadow, 168 × 56
   */
  constructor(
    public battleHeroData: CmdMonsterInfo | undefined,
    readonly diCom: UIObject,
    order = 0,
  ) {
    super();
    const { armyHeroCom, effectCom, groundCom, titleImg } = this;
    armyHeroCom.sortingOrder = order;
    diCom.sortingOrder = UnitOrder.shadow;
    titleImg.sortingOrder = UnitOrder.title;
    effectCom.sortingOrder = UnitOrder.effects;
    groundCom.sortingOrder = UnitOrder.shadow + 1;
    for (const part of [effectCom, groundCom]) part.setScale(figureScale, figureScale);
    diCom.setPosition(-84, -28);
    titleImg.setSize(...titleSize);
    titleImg.fit = 'contain';
    this.flag.sortingOrder = UnitOrder.body;
    this.flag.setSize(flagBox.width, flagBox.height);
    this.flag.setPosition(flagBox.x, flagBox.y);
    this.flag.visible = false;
    for (const part of [diCom, groundCom, titleImg, effectCom, this.flag]) armyHeroCom.addChild(part);
  }

  /** Shows a title. An empty URL clears it. */
  setTitleImg(url: string, scaleX = 1, x = 60, y = -250): void {
    this.titleImg.url = url;
    this.titleImg.setScale(scaleX * titleScale, titleScale);
    this.titleImg.setPosition(x, y);
  }

  /** Shows the title with this id of `ornamentRef`, horizontally centred. */
  setTitle(titleRefId: number | undefined, y: number, scaleX = 1): void {
    const row = titleRefId ? DI.Ref.RefMgrornamentRef.getRef('refId', titleRefId) : undefined;
    const url = row && (row.effectUrl || ResourceMgr.handlePath(row.icon));
    this.setTitleImg(url ?? '', scaleX, (-titleSize[0] / 2) * titleScale * scaleX, y);
  }

  setHeroAni(body: SoldierAni, x: number, y: number, isLeft: boolean): void {
    this.heroAni = body;
    body.container.sortingOrder = UnitOrder.body;
    body.container.visible = this.shown;
    body.container.setPosition(x, y);
    body.container.setScale(figureScale, figureScale);
    this.armyHeroCom.addChild(body.container);
    this.armyHeroCom.setScale(isLeft ? this.size : -this.size, this.size);
  }

  resetAni(): void {
    this.heroAni?.destroy();
    this.heroAni = undefined;
  }

  showLive(): void {
    this.flag.visible = false;
    if (this.heroAni) setUpright(this.heroAni.container, this.diCom, this.heroPos);
    this.setShown(true);
    this.playHeroActionAuto(SoldierAniPlayAction.idle);
  }

  showDie(): void {
    this.setShown(false);
  }

  /** Pushes the body back. It returns by itself. */
  recoil(blow: Throw): void {
    if (this.heroAni) throwBack(this.heroAni.container, blow);
  }

  /** Plays the hurt animation and freezes it where the body is bent most. */
  freezeHurtPose(speed: number): void {
    this.showHurt();
    const onEnd = (): void => this.heroAni?.setSpeed(0);
    Tween.to(0, 1, bendTime / speed, { target: this.armyHeroCom, onEnd });
  }

  /** Plays the cheering animation of winners. */
  cheer(): void {
    this.playHeroActionByName('skill');
    if (this.heroAni) jumpForJoy(this.heroAni.container);
  }

  /** Makes the body stagger before it falls. */
  reel(seconds: number): void {
    if (this.heroAni) reel(this.heroAni.container, seconds);
  }

  /** Plays the death animation: the body falls and fades away. */
  fall(speed: number, onEnd = (): void => {}): void {
    this.titleImg.visible = false;
    const end = (): void => {
      this.showDie();
      onEnd();
    };
    if (this.heroAni) throwDown(this.heroAni.container, this.diCom, speed, end);
    else end();
  }

  /** Marks the position of a dead fighter with a broken flag. */
  plantFlag(isLeft: boolean): void {
    const { flag } = this;
    flag.url = `strike/death-flag-${isLeft ? 'ours' : 'theirs'}`;
    flag.visible = true;
    const onStep = (y: number): void => {
      flag.y = y;
    };
    Tween.to(flagBox.y - flagHeight, flagBox.y, flagTime, { target: flag, ease: 'quadIn', onStep });
  }

  private setShown(shown: boolean): void {
    this.shown = shown;
    this.diCom.visible = shown;
    this.titleImg.visible = shown;
    if (this.heroAni) this.heroAni.container.visible = shown;
  }

  showHurt(): void {
    this.playHeroAction(SoldierAniPlayAction.hurt, false);
  }

  runAtk(): void {
    this.heroAni?.playOver();
  }

  /** Starts an animation at once, unless the fighter is attacking. */
  playHeroAction(action: SoldierAniPlayAction, loop = true): void {
    if (this.heroAni && !this.heroAni.isAtking) this.heroAni.play(action, loop, true);
  }

  /** Queues an animation after the running ones. */
  playHeroActionAuto(action: SoldierAniPlayAction, loop = true): void {
    this.heroAni?.play(action, loop);
  }

  playHeroActionByName(name: keyof typeof SoldierAniPlayAction): void {
    this.heroAni?.playByName(name);
  }

  setSpeed(): void {
    this.heroAni?.setSpeed(1);
  }

  /** Darkens the body while others act. */
  changeBlack(on = false): void {
    this.heroAni?.changeColor(on ? 1 : 0);
  }

  get x(): number {
    return this.heroAni?.container.x ?? 0;
  }

  get y(): number {
    return this.heroAni?.container.y ?? 0;
  }

  override destroy(): void {
    this.resetAni();
    this.armyHeroCom.destroy();
    this.battleHeroData = undefined;
    super.destroy();
  }
}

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

/** How the parts of a fighter lie over each other. */
export enum UnitOrder {
  shadow = -9990,
  body = 2,
  title = 200,
  hp = 9999,
  effects = 999_999,
}

/** Titles are drawn for a box of this size, and shown smaller. */
const titleSize = [270, 76] as const;
const titleScale = 0.38;

/** A broken flag, and from how high it drops, in how many seconds. */
const flagBox = { x: -36, y: -156, width: 134, height: 172 };
const flagHeight = 174;
const flagTime = 0.16;
/** After so many seconds somebody who is hurt is bent most. */
const bendTime = 0.14;

/**
 * What is seen of a fighter: his body and the shadow below it, his title and the effects on him.
 *
 * ```ts
 * const view = new BattleHeroECSCom(record, shadow);
 * view.setHeroAni(SoldierAni.createHero(heroId, true)!, 0, 0, isLeft);
 * slot.addChild(view.armyHeroCom);
 * ```
 */
export class BattleHeroECSCom extends ECSComponent {
  /** Holds all of it. Whoever fights on the right side is mirrored. */
  readonly armyHeroCom = new Component();
  readonly effectCom = new Component();
  /** Effects on the ground below him. */
  readonly groundCom = new Component();
  readonly titleImg = new Loader();
  /** Stands in his place while he is dead. */
  readonly flag = new Loader();
  readonly heroPos = { x: 0, y: 0 };
  heroAni: SoldierAni | undefined;
  /** Where he comes from when he marches in, seen from his place. */
  initX = 0;
  initY = 0;
  /** As many times as large as others he stands there. */
  size = 1;
  private shown = true;

  /**
   * @param battleHeroData - nothing outside of battles
   * @param diCom - his shadow, 168 × 56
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

  /** Shows a title above him. Without an address there is none. */
  setTitleImg(url: string, scaleX = 1, x = 60, y = -250): void {
    this.titleImg.url = url;
    this.titleImg.setScale(scaleX * titleScale, titleScale);
    this.titleImg.setPosition(x, y);
  }

  /** The same by its row of `ornamentRef`, in the middle. */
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

  /** Throws him back, and lets him come back by himself. */
  recoil(blow: Throw): void {
    if (this.heroAni) throwBack(this.heroAni.container, blow);
  }

  /** Bends him under his last blow: he doesn't straighten up any more. */
  bend(speed: number): void {
    this.showHurt();
    const onEnd = (): void => this.heroAni?.setSpeed(0);
    Tween.to(0, 1, bendTime / speed, { target: this.armyHeroCom, onEnd });
  }

  /** Swings his weapon over his head, and jumps for joy. */
  cheer(): void {
    this.playHeroActionByName('skill');
    if (this.heroAni) jumpForJoy(this.heroAni.container);
  }

  /** Takes him off his feet, slowly. */
  reel(seconds: number): void {
    if (this.heroAni) reel(this.heroAni.container, seconds);
  }

  /** Lets him fall and fade away. */
  fall(speed: number, onEnd = (): void => {}): void {
    this.titleImg.visible = false;
    const end = (): void => {
      this.showDie();
      onEnd();
    };
    if (this.heroAni) throwDown(this.heroAni.container, this.diCom, speed, end);
    else end();
  }

  /** Marks the place of the dead with a broken flag of his side. */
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

  /** Begins an action at once, unless he is striking. */
  playHeroAction(action: SoldierAniPlayAction, loop = true): void {
    if (this.heroAni && !this.heroAni.isAtking) this.heroAni.play(action, loop, true);
  }

  /** Begins an action after those that he still has to finish. */
  playHeroActionAuto(action: SoldierAniPlayAction, loop = true): void {
    this.heroAni?.play(action, loop);
  }

  playHeroActionByName(name: keyof typeof SoldierAniPlayAction): void {
    this.heroAni?.playByName(name);
  }

  setSpeed(): void {
    this.heroAni?.setSpeed(1);
  }

  /** Darkens him while others act. */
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

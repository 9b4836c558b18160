import type { CmdMonsterInfo } from '#app/generated/messages';
import { type SoldierAni, SoldierAniPlayAction } from '#app/unit-ani/soldier-ani';
import { ECSComponent } from '#framework/ecs/ecs-component';
import { Component } from '#platform/ui/component';
import { Loader } from '#platform/ui/loader';
import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';

/** How the parts of a fighter lie over each other. */
export enum UnitOrder {
  shadow = -9990,
  body = 2,
  title = 200,
  hp = 9999,
  effects = 999_999,
}

/** How large fighters stand: their drawings are 120 high. */
export const figureScale = 1.4;

/** A title is written in a box of this size. */
const titleSize = [200, 30] as const;

/** A body that falls lies this far to its back, and fades away after that time, in seconds. */
const fallen = -84;
const fallWay = 84;
const fallHeight = 54;
const fallTime = 0.36;
const fadeTime = 0.4;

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
  static override __cname = 'BattleHeroECSCom';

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
  /** Whether others act. */
  isDark = false;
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
    this.flag.setSize(134, 172);
    this.flag.setPosition(-36, -156);
    this.flag.visible = false;
    for (const part of [diCom, groundCom, titleImg, effectCom, this.flag]) armyHeroCom.addChild(part);
  }

  /** Shows a title above him. Without an address there is none. */
  setTitleImg(url: string, scaleX = 1, x = 60, y = -250): void {
    this.titleImg.url = url;
    this.titleImg.scaleX = scaleX;
    this.titleImg.setPosition(x, y);
  }

  setHeroAni(body: SoldierAni, x: number, y: number, isLeft: boolean): void {
    this.heroAni = body;
    body.container.sortingOrder = UnitOrder.body;
    body.container.visible = this.shown;
    body.container.setPosition(x, y);
    body.container.setScale(figureScale, figureScale);
    this.armyHeroCom.addChild(body.container);
    this.armyHeroCom.scaleX = isLeft ? 1 : -1;
  }

  resetAni(): void {
    this.heroAni?.destroy();
    this.heroAni = undefined;
  }

  /** @param drawing - a broken flag of his side */
  private plantFlag(): void {
    const isLeft = this.armyHeroCom.scaleX > 0;
    this.flag.url = `strike/death-flag-${isLeft ? 'ours' : 'theirs'}`;
    this.flag.visible = true;
    const onStep = (y: number): void => {
      this.flag.y = y;
    };
    Tween.to(-330, -156, 0.16, { target: this.flag, ease: 'quadIn', onStep });
  }

  showLive(): void {
    this.flag.visible = false;
    this.raise();
    this.setShown(true);
  }

  showDie(): void {
    this.setShown(false);
  }

  /** Lets him fall and fade away. */
  fall(speed: number): void {
    const body = this.heroAni?.container;
    if (!body) {
      this.showDie();
      return;
    }
    const target = body;
    // Those in the last row must not fall out of the picture.
    const lie = (share: number): void => {
      body.rotation = fallen * share;
      body.x = fallWay * share - 30 * Math.sin(share * Math.PI);
      body.y = -fallHeight * Math.sin(share * Math.PI);
    };
    const fade = (alpha: number): void => {
      body.alpha = alpha;
      this.diCom.alpha = alpha;
    };
    this.titleImg.visible = false;
    Tween.kill(body);
    Tween.to(0, 1, fallTime / speed, {
      target,
      ease: 'linear',
      onStep: lie,
    });
    const delay = (fallTime + 0.25) / speed;
    Tween.to(1, 0, fadeTime / speed, {
      target,
      delay,
      onStep: fade,
      onEnd: () => {
        this.showDie();
        this.plantFlag();
      },
    });
  }

  /** Takes back a fall. */
  private raise(): void {
    const body = this.heroAni?.container;
    if (!body) return;
    Tween.kill(body);
    body.rotation = 0;
    body.x = this.heroPos.x;
    body.y = this.heroPos.y;
    body.setScale(figureScale, figureScale);
    body.alpha = 1;
    this.diCom.alpha = 1;
  }

  /**
   * Throws him back: he trembles while time stands still, slides away and comes back.
   *
   * @param way - how far
   * @param stop - seconds that he trembles before
   */
  recoil(way: number, stop: number, speed: number): void {
    const body = this.heroAni?.container;
    if (!body) return;
    Tween.kill(body);
    const target = body;
    const squash = 0.09 * Math.min(way / 40, 1);
    const stand = (x: number, share: number): void => {
      body.x = x;
      body.setScale(figureScale * (1 + squash * share), figureScale * (1 - squash * share));
    };
    let side = 1;
    Tween.to(0, 1, stop / speed, {
      target,
      onStep: () => {
        side = -side;
        stand(-way * 0.3 + side * Math.min(way / 10, 4), 1);
      },
    });
    Tween.to([-way * 0.3, 1], [-way, 0.3], 0.09 / speed, {
      target,
      delay: stop / speed,
      ease: 'quadOut',
      onStep: stand,
    });
    const delay = (stop + 0.15) / speed;
    Tween.to([-way, 0.3], [0, 0], 0.2 / speed, { target, delay, ease: 'sineInOut', onStep: stand });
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
    this.isDark = on;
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

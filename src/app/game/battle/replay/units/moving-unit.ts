import { SoldierAniPlayAction } from '#app/unit-ani/soldier-ani';
import { ECSEntity } from '#framework/ecs/ecs-entity';
import { ToolSet } from '#framework/tool-set';
import type { Point } from '#platform/point';
import { Tween } from '#platform/ui/tween';
import { marchTime } from '../../action-time';
import { BattleHeroAction } from '../../battle-hero-action';
import { BattleUtil } from '../../battle-util';
import type { BattleHeroECSCom } from './battle-hero-ecs-com';
import type { BattlePosECSCom } from './battle-pos-ecs-com';

const returnTime = 100;
/** Default distance in pixels between attacker and target. */
const reach = 158;
/** Additional distance for a fighter of twice the normal size. */
const girth = 70;
/** Pixels that allies step back to make room for an attacker. */
const roomForFriends = 52;

interface Way {
  /** Relative to the fighter's own position. Default: the current one. */
  from?: Point;
  to: Point;
  /** Milliseconds at normal speed. 0 moves without animation. */
  time: number;
  /** Whether the HP bars stay hidden after the arrival. */
  hidesHp?: boolean;
  onArrive?: () => void;
}

interface MarchOptions {
  /** Skips the animation. */
  isInstant?: boolean;
  onArrive?: () => void;
}

/** Movements of a fighter. Coordinates are relative to its position in the formation. */
export abstract class MovingUnit extends ECSEntity {
  protected readonly tools = ToolSet.createToolSet();

  constructor(
    id: string,
    readonly view: BattleHeroECSCom,
    readonly place: BattlePosECSCom,
    readonly isLeft: boolean,
  ) {
    super(id);
    this.addCom(view);
    this.addCom(place);
  }

  abstract isDie(): boolean;
  abstract showHp(): void;
  abstract hideHp(): void;
  abstract showLive(): void;

  setPos(x: number, y: number): void {
    this.place.x = x;
    this.place.y = y;
    this.view.armyHeroCom.setPosition(x, y);
  }

  playMove({ from = { x: this.place.x, y: this.place.y }, to, time, hidesHp, onArrive }: Way): void {
    const arrive = (): void => {
      if (!hidesHp) this.showHp();
      this.view.playHeroAction(SoldierAniPlayAction.idle);
      onArrive?.();
    };
    Tween.kill(this);
    if (!time) {
      this.setPos(to.x, to.y);
      arrive();
      return;
    }
    this.view.playHeroAction(SoldierAniPlayAction.move);
    this.setPos(from.x, from.y);
    Tween.to([from.x, from.y], [to.x, to.y], BattleUtil.instance.getTimeByNormalAction(time) / 1000, {
      target: this,
      ease: 'linear',
      onStep: (x, y) => this.setPos(x, y),
      onEnd: arrive,
    });
  }

  // ---- Marching in and out

  private get start(): Point {
    return { x: this.view.initX, y: this.view.initY };
  }

  /** Marches in from the edge of the field. Dead fighters count as arrived at once. */
  playHeroMoveToBasePos({ isInstant, onArrive }: MarchOptions = {}): void {
    if (this.isDie()) {
      onArrive?.();
      return;
    }
    this.showWithShadow();
    this.playMove({ from: this.start, to: { x: 0, y: 0 }, time: isInstant ? 0 : marchTime, onArrive });
  }

  /** Marches out to the edge of the field. */
  playHeroMoveToInitPos(): void {
    if (this.isDie()) return;
    this.hideHp();
    this.showWithShadow();
    this.playMove({ to: this.start, time: marchTime, hidesHp: true });
  }

  /** Appears at the edge of the field, ready to march in. */
  showLiveForMove(): void {
    if (this.isDie()) return;
    this.setPos(this.view.initX, this.view.initY);
    this.showWithShadow();
    this.showLive();
  }

  /** Appears at its own position without marching. */
  setStartPos(): void {
    if (this.isDie()) return;
    this.view.armyHeroCom.visible = true;
    this.showLive();
    this.setPos(0, 0);
  }

  protected showWithShadow(): void {
    this.view.armyHeroCom.visible = true;
    this.view.diCom.visible = true;
  }

  // ---- Attacking

  /** Runs to an enemy. @param range - pixels to stop closer than usual */
  playHeroMoveByComPos(target: BattlePosECSCom, range = 0): void {
    const distance = reach - range + girth * (this.place.size + target.size - 2);
    const x = target.globalX - this.place.globalX + (this.isLeft ? -distance : distance);
    this.approach({ x, y: target.globalY - this.place.globalY });
  }

  /** Runs to a point in screen coordinates. */
  playHeroMoveByPos({ x, y }: Readonly<Point>, range = 0): void {
    const { globalX, globalY } = this.place;
    this.approach({ x: x - globalX + (this.isLeft ? range : -range), y: y - globalY });
  }

  private approach(to: Point): void {
    this.playMove({ to, time: BattleHeroAction.moveToPos });
  }

  /** Steps back if the fighter stands in the way of an ally who attacks this target. */
  makeRoomFor(target: BattlePosECSCom): void {
    const { globalX, globalY } = this.place;
    const isNear = Math.abs(globalX - target.globalX) < 2 * reach;
    if (!isNear || Math.abs(globalY - target.globalY) > 40 || this.isDie()) return;
    this.playMove({
      to: { x: this.isLeft ? -roomForFriends : roomForFriends, y: 0 },
      time: returnTime,
      hidesHp: true,
    });
  }

  get isAway(): boolean {
    return !!this.place.x || !!this.place.y;
  }

  resetPos(): void {
    this.playMove({ to: { x: 0, y: 0 }, time: returnTime });
  }

  override destroy(): void {
    ToolSet.destroyToolSet(this.tools);
    Tween.kill(this);
    super.destroy();
  }
}

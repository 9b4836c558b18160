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
/** How far from his target somebody stops, if his weapon has no other reach. */
const reach = 158;
/** Whoever is twice as large takes up so much more to either side. */
const girth = 70;
/** Friends step back that far for who strikes before them. */
const roomForFriends = 52;

interface Way {
  /** Seen from his place; where he is now without it. */
  from?: Point;
  to: Point;
  /** Milliseconds at the usual speed. 0 puts him there at once. */
  time: number;
  /** His bars stay hidden when he has arrived. */
  hidesHp?: boolean;
  onArrive?: () => void;
}

interface MarchOptions {
  /** Puts him at his place at once. */
  isInstant?: boolean;
  onArrive?: () => void;
}

/** A fighter's ways over the battlefield. Positions are seen from his place. */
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

  /** Marches in from the edge of the battlefield. Whoever is dead doesn't, but counts as arrived. */
  playHeroMoveToBasePos({ isInstant, onArrive }: MarchOptions = {}): void {
    if (this.isDie()) {
      onArrive?.();
      return;
    }
    this.showWithShadow();
    this.playMove({ from: this.start, to: { x: 0, y: 0 }, time: isInstant ? 0 : marchTime, onArrive });
  }

  /** Marches out again. */
  playHeroMoveToInitPos(): void {
    if (this.isDie()) return;
    this.hideHp();
    this.showWithShadow();
    this.playMove({ to: this.start, time: marchTime, hidesHp: true });
  }

  /** Stands at the edge, ready to march in. */
  showLiveForMove(): void {
    if (this.isDie()) return;
    this.setPos(this.view.initX, this.view.initY);
    this.showWithShadow();
    this.showLive();
  }

  /** Stands at his place all at once. */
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

  // ---- Going to strike

  /** Runs up to an enemy. @param range - how much closer than usual he goes */
  playHeroMoveByComPos(target: BattlePosECSCom, range = 0): void {
    const distance = reach - range + girth * (this.place.size + target.size - 2);
    const x = target.globalX - this.place.globalX + (this.isLeft ? -distance : distance);
    this.approach({ x, y: target.globalY - this.place.globalY });
  }

  /** Runs to a point of the display. */
  playHeroMoveByPos({ x, y }: Readonly<Point>, range = 0): void {
    const { globalX, globalY } = this.place;
    this.approach({ x: x - globalX + (this.isLeft ? range : -range), y: y - globalY });
  }

  private approach(to: Point): void {
    this.playMove({ to, time: BattleHeroAction.moveToPos });
  }

  /** Steps back from whoever strikes before him, if he stands in the way. */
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

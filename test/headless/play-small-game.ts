import { vi } from 'vitest';
import { DI } from '#app/controller/di';
import { BattleDataDefendZombie } from '#features/defendZombie/defend-battle';
import { BattleDataGunMaster } from '#features/gunMaster/gun-battle';
import { laneAt, middleOf } from '#features/zombieGame/field';
import { ZombieGameMonster } from '#features/zombieGame/field-monster';
import type { BattleDataZombieGame } from '#features/zombieGame/zombie-battle';
import { UIMgr } from '#framework/ui/ui-mgr';
import type { Point } from '#platform/point';
import type { UIObject } from '#platform/ui/ui-object';
import { root } from '#platform/ui/ui-root';
import { clock } from './clock';

/** Position of a finger at a time in milliseconds, or `undefined` while it is lifted. */
export type Finger = (time: number) => Point | undefined;

const frame = 16;
/** Maximum duration of a stage in milliseconds. */
const maxStageTime = 200_000;

/** Makes `Math.random` return the same sequence for the same seed. */
export function seedRandom(seed: number): void {
  let state = seed;
  vi.spyOn(Math, 'random').mockImplementation(() => {
    state = (state * 48_271) % 2_147_483_647;
    return state / 2_147_483_647;
  });
}

/** Moves a finger over the field until the stage ends. Returns the class name of the result screen. */
export async function playStage(finger: Finger): Promise<string> {
  let isDown = false;
  for (let time = 0; time < maxStageTime; time += frame) {
    const point = finger(time);
    if (point && isDown) root.pointerMove(0, point.x, point.y);
    else if (point) root.pointerDown(0, point.x, point.y);
    else if (isDown) root.pointerUp(0, 0, 0);
    isDown = !!point;
    clock.turn(frame);
    // Enemies are created asynchronously.
    await Promise.resolve();
    const result = UIMgr.instance.getAllRunning().find(({ className }) => className.includes('Result'));
    if (!result) continue;
    if (isDown) root.pointerCancel(0);
    return result.className;
  }
  throw new Error('The stage has no end');
}

/** Touches the field once to start, then does nothing. */
export const idleFinger: Finger = time => (time < 100 ? { x: middleOf(1), y: 900 } : undefined);

/** Chooses the lane with an item, or else the one with fewer zombies. */
export const runner: Finger = () => {
  const battle = Reflect.get(DI.CtrlMgr.CtrlZombieGame!.main.ui!, 'battle') as BattleDataZombieGame;
  const dangers = [1, 2].map(lane => {
    const ahead = battle.tlObj.filter(
      object => !object.die && laneAt(object.middle) === lane && object.foot > 250 && object.foot < 1130,
    );
    const [next] = ahead.sort((one, other) => other.foot - one.foot);
    if (!next) return 0;
    return next instanceof ZombieGameMonster ? next.hp : -1;
  });
  return { x: middleOf(dangers[0] <= dangers[1] ? 1 : 2), y: 900 };
};

/** Moves away from the zombies and towards dropped items. */
export const walker: Finger = time => {
  const rest = { x: 360, y: 1000 };
  const { player, tlMonster, tlDropItem } = BattleDataDefendZombie.instance;
  if (time < 100 || !player) return rest;
  const own = middleOfBody(player.com);
  const way = { x: (360 - own.x) / 600, y: (660 - own.y) / 600 };
  const pull = (to: Point, strength: (distance: number) => number): void => {
    const distance = Math.hypot(to.x - own.x, to.y - own.y) + 1;
    way.x += ((to.x - own.x) / distance) * strength(distance);
    way.y += ((to.y - own.y) / distance) * strength(distance);
  };
  for (const { com } of tlMonster) {
    pull(middleOfBody(com), distance => (distance < 260 ? -60 / distance : 0));
  }
  if (tlDropItem.length) pull(middleOfBody(tlDropItem[0].com), () => 0.9);
  const length = Math.hypot(way.x, way.y);
  return { x: rest.x + (55 * way.x) / length, y: rest.y + (55 * way.y) / length };
};

function middleOfBody({ x, y, width, height }: UIObject): Point {
  return { x: x + width / 2, y: y + height / 2 };
}

/** Shoots the zombie nearest to the wall, twice a second. */
export const marksman: Finger = time => {
  if (time < 100) return { x: 360, y: 700 };
  const [nearest] = [...BattleDataGunMaster.instance.tlMonster].sort((one, other) => other.com.y - one.com.y);
  if (time % 480 > 100 || !nearest) return undefined;
  const { x, y, height, scaleY } = nearest.com;
  return { x, y: y - (height * scaleY) / 2 };
};

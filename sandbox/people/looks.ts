import { ORNAMENT_TYPE, wornFields } from '#app/enum/ornament';
import { secondsPerDay } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { getRow, rows } from '#sandbox/core/tables';

export const lookKinds = Object.keys(wornFields).map(Number) as ORNAMENT_TYPE[];

/** Whether a look is the player's, and its time isn't over. */
export function ownsLook({ records, world }: Player, refId: number): boolean {
  const { endTime } = records.CmdOrnamentVO.find(refId) ?? {};
  return endTime === 0 || (endTime ?? 0) > world.seconds;
}

/** Gives a look, for ever or for the days that its row names: who has it still keeps it so much longer. */
export function giveLook(player: Player, refId: number, times = 1): void {
  const { days } = getRow('ornamentRef', refId);
  const { records, world } = player;
  const look = records.CmdOrnamentVO.find(refId) ?? records.CmdOrnamentVO.put({ refId, level: 1 });
  look.endTime = days ? Math.max(look.endTime, world.seconds) + times * days * secondsPerDay : 0;
}

/** What the player wears of a kind; 0 for nothing. */
export function wornLook({ role }: Player, kind: ORNAMENT_TYPE): number {
  return Number(role[wornFields[kind]]);
}

/** Puts on a look that the player owns, or with 0 only takes off the old one. */
export function wear(player: Player, kind: ORNAMENT_TYPE, refId: number): void {
  const looks = player.records.CmdOrnamentVO;
  const old = looks.find(wornLook(player, kind));
  if (old) old.used = false;
  const look = looks.find(refId);
  if (look) look.used = true;
  Object.assign(player.role, {
    [wornFields[kind]]: kind === ORNAMENT_TYPE.head ? String(refId) : refId,
  });
}

/** What a title gives at a level, and what it takes to get there. */
export function titleLevel(refId: number, level: number) {
  return rows('ornamentLevelRef').where('refId', refId)?.where('level', level)?.rows[0];
}

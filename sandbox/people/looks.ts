import { ORNAMENT_TYPE, wornFields } from '#app/enum/ornament';
import { secondsPerDay } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { getRow, rows } from '#sandbox/core/tables';

export const lookKinds = Object.keys(wornFields).map(Number) as ORNAMENT_TYPE[];

/** Returns whether the player owns a look that hasn't expired. */
export function ownsLook({ records, world }: Player, refId: number): boolean {
  const { endTime } = records.CmdOrnamentVO.find(refId) ?? {};
  return endTime === 0 || (endTime ?? 0) > world.seconds;
}

/** Gives a player a look, permanently or for a number of days. Repeating it extends the time. */
export function giveLook(player: Player, refId: number, times = 1): void {
  const { days } = getRow('ornamentRef', refId);
  const { records, world } = player;
  const look = records.CmdOrnamentVO.find(refId) ?? records.CmdOrnamentVO.put({ refId, level: 1 });
  look.endTime = days ? Math.max(look.endTime, world.seconds) + times * days * secondsPerDay : 0;
}

/** The worn look of a kind, or 0. */
export function wornLook({ role }: Player, kind: ORNAMENT_TYPE): number {
  return Number(role[wornFields[kind]]);
}

/** Puts on a look that the player owns. 0 takes off the current one. */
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

/** The bonuses of a title at a level, and the cost of reaching it. */
export function titleLevel(refId: number, level: number) {
  return rows('ornamentLevelRef').where('refId', refId)?.where('level', level)?.rows[0];
}

import type { CmdBattleHorseVO } from '#app/generated/messages';
import { findRow } from '#app/utils/attributes/fight-power-utils';
import { askBeforeLoss } from '#app/widgets/choices/ask-before-loss';
import { FW } from '#framework/fw';
import { skillHorse } from '../stable/stable';

/** Highest quality that needs no confirmation: purple. */
const commonQuality = 3;

const rowOf = ({ refId }: CmdBattleHorseVO) => findRow('battleHorseRef', refId);

export const isCommon = (horse: CmdBattleHorseVO): boolean => (rowOf(horse)?.quality ?? 0) <= commonQuality;

/**
 * Calls `goOn` at once if only common horses would be lost, else after a confirmation. Skill horses (`skillHorse`) count
 * as common.
 */
export function confirmLosingHorses(horses: readonly CmdBattleHorseVO[], goOn: () => void): void {
  const precious = horses.filter(horse => !isCommon(horse) && horse.refId !== skillHorse);
  const nameOf = (horse: CmdBattleHorseVO) => FW.G_W(rowOf(horse)?.name ?? '');
  if (precious.length) askBeforeLoss({ nameOf }, precious, goOn);
  else goOn();
}

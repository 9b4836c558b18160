import { allFound, joinFound } from '#app/controller/found-files';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleMode, BattleModes } from './battle-mode';

const files = import.meta.glob<BattleModes>(
  ['../*/battle-*.ts', '../../../features/*/battle-*.ts', '!../battle/*', '!**/*.test.ts'],
  { eager: true, import: 'default' },
);

/** Battles that belong to no feature: those of developers, and those that are long over. */
const own: BattleModes = {
  [enumBattleType.test]: { hasResult: false },
  [enumBattleType.watch]: { hasResult: false },
};

const modes: Readonly<Record<number, BattleMode>> = joinFound<BattleMode>({
  ...allFound(files),
  './battle-modes.ts': own,
});

/** What a kind of battle has of its own. */
export function modeOf(type: enumBattleType): BattleMode {
  return modes[type] ?? {};
}

/** The kinds of battles of which the player sees only one at a time. */
export function countingAsOne(type: enumBattleType): ReadonlySet<enumBattleType> {
  return modeOf(type).countsWith ?? new Set([type]);
}

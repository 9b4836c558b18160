import { mergeExports, requireExports } from '#app/controller/found-files';
import { enumBattleType } from '#app/enum/battle-type';
import type { BattleMode, BattleModes } from './battle-mode';

const files = import.meta.glob<BattleModes>(
  ['../*/battle-*.ts', '../../../features/*/battle-*.ts', '!../battle/*', '!**/*.test.ts'],
  { eager: true, import: 'default' },
);

/** Types without a feature: test battles and replays. */
const own: BattleModes = {
  [enumBattleType.test]: { hasResult: false },
  [enumBattleType.watch]: { hasResult: false },
};

const modes: Readonly<Record<number, BattleMode>> = mergeExports<BattleMode>({
  ...requireExports(files),
  './battle-modes.ts': own,
});

/** Settings of a type of battle. Empty if no feature defines any. */
export function modeOf(type: enumBattleType): BattleMode {
  return modes[type] ?? {};
}

/** All types that count as the same battle as this one, including itself. */
export function sameBattleTypes(type: enumBattleType): ReadonlySet<enumBattleType> {
  return modeOf(type).sameBattleTypes ?? new Set([type]);
}

import { allFound, joinFound } from '#app/controller/found-files';
import { FormationMode } from './formation-mode';

const files = import.meta.glob<typeof FormationMode>(
  ['../../*/formation-*.ts', '../../../../features/*/formation-*.ts', '!**/*.test.ts'],
  { eager: true, import: 'default' },
);

const modes = joinFound(
  Object.fromEntries(
    Object.entries(allFound(files)).map(([file, Mode]) => [
      file,
      Object.fromEntries(Mode.teams.map(team => [team, Mode])),
    ]),
  ),
);

/** What placing heroes for a team is like, where only heroes of one camp may stand there if one is named. */
export function createMode(teamRefId: number, onlyCamp?: number): FormationMode {
  const Mode = modes[teamRefId] ?? FormationMode;
  return new Mode(teamRefId, onlyCamp);
}

import { mergeExports, requireExports } from '#app/controller/found-files';
import { FormationMode } from './formation-mode';

const files = import.meta.glob<typeof FormationMode>(
  ['../../*/formation-*.ts', '../../../../features/*/formation-*.ts', '!**/*.test.ts'],
  { eager: true, import: 'default' },
);

const modes = mergeExports(
  Object.fromEntries(
    Object.entries(requireExports(files)).map(([file, Mode]) => [
      file,
      Object.fromEntries(Mode.teams.map(team => [team, Mode])),
    ]),
  ),
);

/**
 * Creates the formation mode of a team.
 *
 * @param onlyCamp - limits the team to heroes of this camp
 */
export function createMode(teamRefId: number, onlyCamp?: number): FormationMode {
  const Mode = modes[teamRefId] ?? FormationMode;
  return new Mode(teamRefId, onlyCamp);
}

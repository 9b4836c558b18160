import { FormationMode } from './formation-mode';

const files = import.meta.glob<typeof FormationMode>('./mode-*.ts', { eager: true, import: 'default' });

/** What placing heroes for a team is like. */
export function createMode(teamRefId: number): FormationMode {
  const Mode = Object.values(files).find(({ teams }) => teams.includes(teamRefId)) ?? FormationMode;
  return new Mode();
}

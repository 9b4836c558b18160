import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { RefRow } from '#app/ref/ref-rows';
import { createMode } from './create-mode';
import type { FormationOpenParam } from './formation-open-param';

export type TeamType = RefRow<'teamRef'>;

/** Saving this team begins a run, which keeps its heroes. */
const setInItsMode = FormationType.xuZhou;

/** The teams that the editor lists, and the one that it begins with. */
interface TeamChoice {
  readonly listed: readonly TeamType[];
  readonly first: TeamType;
  /** Those that the editor was opened for: one team, or those that march together. All others are only listed. */
  readonly asked: readonly number[];
}

/** A team that is asked for is there, whether the player has opened its function or not. */
export function teamsFor(param: FormationOpenParam | undefined): TeamChoice {
  const all = DI.ModelMgr.ModelHero.getTypes().filter(type => !!type);
  const open = param?.skipOpen ? all : all.filter(isOpen);
  const asked = param && findAsked(all, param);
  if (!asked) {
    const listed = open.filter(({ show }) => show === 1);
    return { listed, first: listed[0] ?? all[0], asked: [] };
  }
  const alone = [asked.refId];
  if (param.lockType) return { listed: [asked], first: asked, asked: alone };
  const { listedTeams } = createMode(asked.refId);
  const isListed = (type: TeamType): boolean =>
    listedTeams?.includes(type.refId) ?? (open.includes(type) && type.refId !== setInItsMode);
  const listed = all.filter(type => type === asked || isListed(type));
  return { listed, first: asked, asked: listedTeams ?? alone };
}

function findAsked(all: readonly TeamType[], param: FormationOpenParam): TeamType | undefined {
  const { refId, typeName, key, lockType } = param;
  return (
    all.find(type => type.refId === refId) ??
    (lockType ? all.find(type => type.key === key) : undefined) ??
    all.find(type => type.name === typeName)
  );
}

function isOpen({ functionOpenRefId }: TeamType): boolean {
  return !functionOpenRefId || DI.ModelMgr.ModelTask.checkOpen(functionOpenRefId, false);
}

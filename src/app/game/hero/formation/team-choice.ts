import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { createMode } from './create-mode';
import type { FormationOpenParam } from './formation-open-param';

export type TeamType = RefRow<'teamRef'>;

/** The teams that the editor lists, and the one that it begins with. */
export interface TeamChoice {
  readonly listed: readonly TeamType[];
  readonly first: TeamType;
}

/** A team that is asked for is there, whether the player has opened its function or not. */
export function teamsFor(param: FormationOpenParam | undefined): TeamChoice {
  const all = DI.ModelMgr.ModelHero.getTypes().filter(type => !!type);
  const open = param?.skipOpen ? all : all.filter(isOpen);
  const asked = param && findAsked(all, param);
  if (!asked) {
    const listed = open.filter(({ show }) => show === 1);
    return { listed, first: listed[0] ?? all[0] };
  }
  if (param.lockType) return { listed: [asked], first: asked };
  const { listedTeams } = createMode(asked.refId);
  const isListed = (type: TeamType): boolean => listedTeams?.includes(type.refId) ?? open.includes(type);
  return { listed: all.filter(type => type === asked || isListed(type)), first: asked };
}

function findAsked(all: readonly TeamType[], param: FormationOpenParam): TeamType | undefined {
  const { refId, typeName, key, lockType } = param;
  return (
    all.find(type => type.refId === refId) ??
    all.find(type => type.name === typeName) ??
    (lockType ? all.find(type => type.key === key) : undefined)
  );
}

function isOpen({ functionOpenRefId }: TeamType): boolean {
  return !functionOpenRefId || DI.ModelMgr.ModelTask.checkOpen(functionOpenRefId, false);
}

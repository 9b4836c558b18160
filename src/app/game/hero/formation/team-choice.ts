import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { RefRow } from '#app/ref/ref-rows';
import { createMode } from './create-mode';
import type { FormationOpenParam } from './formation-open-param';

export type TeamType = RefRow<'teamRef'>;

/** Saving this team starts a run with its heroes, so it is only listed when it is requested. */
const setInItsMode = FormationType.xuZhou;

/** The teams in the editor, and the one to show first. */
interface TeamChoice {
  readonly listed: readonly TeamType[];
  readonly first: TeamType;
  /** Teams for which the editor was opened: one, or several that march together. Others are only listed. */
  readonly asked: readonly number[];
}

/** Returns the teams for the editor. A requested team is included even if its function is locked. */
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

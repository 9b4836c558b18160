/**
 * Parameters for selecting a beast or a beauty. Editors that show two teams also pass both teams' companions and the
 * index of the edited team.
 */
export type CompanionChoice = [
  teamLawRefId: number,
  chosen: number,
  teams?: [first: number, second: number, edited: 0 | 1],
  /** Ids that aren't offered. */
  occupied?: readonly number[],
];

/** Returns whether a companion belongs to the team, or to either of two teams. */
export function isChosen(refId: number, [, chosen, teams]: CompanionChoice): boolean {
  return teams ? teams[0] === refId || teams[1] === refId : chosen === refId;
}

/** Returns whether a companion belongs to the other of two teams. */
export function isTaken(refId: number, [, , teams]: CompanionChoice): boolean {
  return !!teams && teams[1 - teams[2]] === refId;
}

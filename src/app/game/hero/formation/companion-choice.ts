/**
 * What the pickers of beasts and beauties are opened with. An editor of two teams at once gives along who stands
 * behind each, and which of the teams the choice is for.
 */
export type CompanionChoice = [
  teamLawRefId: number,
  chosen: number,
  teams?: [first: number, second: number, edited: 0 | 1],
  /** Those who are not offered. */
  occupied?: readonly number[],
];

/** Whether one stands behind the team, or behind either of two. */
export function isChosen(refId: number, [, chosen, teams]: CompanionChoice): boolean {
  return teams ? teams[0] === refId || teams[1] === refId : chosen === refId;
}

/** Whether one stands behind the team that is not edited now. */
export function isTaken(refId: number, [, , teams]: CompanionChoice): boolean {
  return !!teams && teams[1 - teams[2]] === refId;
}

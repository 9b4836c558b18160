/** The camps whose heroes can take the place of one from this camp; none if it is in no group. */
export function swapCamps(camp: number, groups: readonly (readonly number[])[]): readonly number[] {
  return groups.findLast(group => group.includes(camp)) ?? [];
}

/** The settings that hold the groups. */
export const campGroupKeys = ['displaceTemple1', 'displaceTemple2'] as const;

/** How many stars a hero has who is given for another one. */
export const targetStar = 5;

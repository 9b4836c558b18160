/** Returns the camps whose heroes one from `camp` can be swapped for. Empty if no group contains it. */
export function swapCamps(camp: number, groups: readonly (readonly number[])[]): readonly number[] {
  return groups.findLast(group => group.includes(camp)) ?? [];
}

/** Keys of the settings that contain the groups of camps. */
export const campGroupKeys = ['displaceTemple1', 'displaceTemple2'] as const;

/** Stars of the heroes that a swap consumes. */
export const targetStar = 5;

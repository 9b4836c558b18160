import type { Component } from '#platform/ui/component';

export const camps = [1, 2, 3, 4, 5, 6];

/** Id of a camp's supreme contest in `sportsTypeRef`. */
export const supremeOf = (camp: number): number => camp + camps.length;

/** Calls back with the camp of the button that the player taps. */
export function watchCamps(strip: Component, onTap: (camp: number) => void): void {
  for (const camp of camps) strip.tm(`btn${camp}`).setClick(() => onTap(camp));
}

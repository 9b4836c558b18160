let areShown = true;

/** From now on components show nothing of what their designs only give as samples: a player would take it for true. */
export function hideSamples(): void {
  areShown = false;
}

export function showsSamples(): boolean {
  return areShown;
}

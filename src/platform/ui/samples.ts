let areShown = true;

/** From now on components hide the sample texts and values of their designs, which players would take for real. */
export function hideSamples(): void {
  areShown = false;
}

export function showsSamples(): boolean {
  return areShown;
}

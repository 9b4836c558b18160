const outputs = ['log', 'error', 'warn', 'assert', 'debug', 'info', 'time', 'timeEnd', 'timeLog'] as const;

/** Keeps the console quiet for the rest of the run, as published builds are. */
export function silenceConsole(): void {
  for (const output of outputs) console[output] = () => {};
}

const outputs = ['log', 'error', 'warn', 'assert', 'debug', 'info', 'time', 'timeEnd', 'timeLog'] as const;

/** Turns off all console output, for published builds. */
export function silenceConsole(): void {
  for (const output of outputs) console[output] = () => {};
}

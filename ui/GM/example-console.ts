import { rulesOf } from '#sandbox/core/rules-of';
import { DirectLine } from '#test/net/direct-line';

const line = await DirectLine.open({ rules: await rulesOf('gm') });

/** The player is the master of his world. */
export const prepareConsole = (): void => line.takeOver();

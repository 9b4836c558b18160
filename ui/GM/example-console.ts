import { rulesOf } from '#sandbox/core/rules-of';
import { DirectLine } from '#test/net/direct-line';

const line = await DirectLine.open({ rules: await rulesOf('gm') });

/** Connects the client to a server whose player may use the GM console. */
export const prepareConsole = (): void => line.takeOver();

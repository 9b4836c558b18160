import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('gm') });

/** Connects the client to a server whose player may use the GM console. */
export const prepareConsole = (): void => server.takeOver();

import { rulesOf } from '#sandbox/core/rules-of';
import { InProcessServer } from '#test/net/in-process-server';

const server = await InProcessServer.open({ rules: await rulesOf('gm') });

/** Logs the client in as a player who may use the GM console. */
export const prepareConsole = (): void => server.activate();

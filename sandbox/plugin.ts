import type { EventEmitter } from 'node:events';
import { fileURLToPath } from 'node:url';
import type { Connect, Logger, Plugin } from 'vite';
import { createTypeScriptRunner } from '../tools/typescript-runner.mjs';
import type * as RulesModule from './core/all-rules';
import type * as WorldFileModule from './core/world-file';
import type * as HttpHandlerModule from './transport/http-handler';
import type * as WebSocketServerModule from './transport/web-socket-server';

const fileOf = (name: string): string => fileURLToPath(new URL(name, import.meta.url));

/** Tests bring a world of their own. */
const stateFile = process.env.SANDBOX_STATE ?? fileOf('./state.json');
const worldModule = fileOf('./core/world-file.ts');
const rulesModule = fileOf('./core/all-rules.ts');

/** New files like these are found when the module runs anew. */
const found = [
  { folder: fileOf('./'), name: /\/handlers[^/]*$/, module: rulesModule },
  { folder: fileOf('../ref/'), name: /\.ts$/, module: fileOf('../tools/ref/tables.ts') },
];

/** What Vite never hands out. Its own list is gone once it is given another. */
const secretFiles = [
  '.env',
  '.env.*',
  '*.{crt,pem,key,p12,pfx,cer,der}',
  '.npmrc',
  '.yarnrc.yml',
  '**/.git/**',
];

interface WebServer {
  httpServer: Pick<EventEmitter, 'on'> | null;
  middlewares: Connect.Server;
  config: { logger: Logger };
}

/** Does something before the process ends, be it by Ctrl+C or because its window is closed. */
function beforeEnd(action: () => void): void {
  process.on('exit', action);
  for (const signal of ['SIGINT', 'SIGHUP'] as const) {
    process.once(signal, () => {
      action();
      // Whoever else listens ends the process himself.
      if (!process.listenerCount(signal)) process.exit();
    });
  }
}

/**
 * Runs the stand-in server on the port of the development server. An edited handler answers from the next request on,
 * while clients stay connected. After an edit of anything else in the server they have to connect anew, which they do
 * by themselves.
 */
export function sandbox(): Plugin {
  const runner = createTypeScriptRunner();
  let file: WorldFileModule.WorldFile | undefined;
  let closeConnections = (): void => {};
  let logger: Logger;

  const loadRules = async () => (await runner.import<typeof RulesModule>(rulesModule)).rules;

  async function openWorld(): Promise<void> {
    const { WorldFile } = await runner.import<typeof WorldFileModule>(worldModule);
    const rules = await loadRules();
    file?.write();
    const opened = new WorldFile(stateFile, { rules });
    // Only now: when the new one fails, the old one has to go on saving.
    file?.close();
    file = opened;
  }

  async function openTransport({ httpServer, middlewares, config }: WebServer): Promise<void> {
    if (!httpServer) return;
    logger = config.logger;
    await openWorld();
    const world = () => file!.world;
    const { httpHandler } = await runner.import<typeof HttpHandlerModule>(
      fileOf('./transport/http-handler.ts'),
    );
    const { openWebSocketServer } = await runner.import<typeof WebSocketServerModule>(
      fileOf('./transport/web-socket-server.ts'),
    );
    middlewares.use(httpHandler(world));
    closeConnections = openWebSocketServer(httpServer, world);
    httpServer.on('close', () => file?.write());
    beforeEnd(() => file?.write());
  }

  return {
    name: 'sandbox',
    config: () => ({ server: { fs: { deny: [...secretFiles, '**/sandbox/state.json*'] } } }),
    configureServer: openTransport,
    configurePreviewServer: openTransport,

    async hotUpdate({ file: edited }) {
      if (this.environment.name !== 'client') return;
      const modules = found
        .filter(({ folder, name }) => edited.startsWith(folder) && name.test(edited))
        .map(({ module }) => module);
      const forgotten = [edited, ...modules].flatMap(module => runner.forget(module));
      try {
        if (forgotten.includes(worldModule)) {
          await openWorld();
          closeConnections();
        } else if (forgotten.includes(rulesModule)) {
          file!.world.rules = await loadRules();
        }
      } catch (error) {
        logger.error(`The stand-in server goes on without this change:\n${error}`);
      }
    },
  };
}

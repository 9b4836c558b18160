import type { EventEmitter } from 'node:events';
import { fileURLToPath } from 'node:url';
import type { Connect, Logger, Plugin } from 'vite';
import { createTypeScriptRunner } from '../tools/typescript-runner.mjs';
import type * as RulesModule from './core/all-rules';
import type * as WorldFileModule from './core/world-file';
import type * as HttpHandlerModule from './transport/http-handler';
import type * as WebSocketServerModule from './transport/web-socket-server';

const fileOf = (name: string): string => fileURLToPath(new URL(name, import.meta.url));

/** Tests set their own path. */
const stateFile = process.env.SANDBOX_STATE ?? fileOf('./state.json');
const worldModule = fileOf('./core/world-file.ts');
const rulesModule = fileOf('./core/all-rules.ts');

/** Modules that load files by name, and must reload when such a file is added. */
const found = [
  { folder: fileOf('./'), name: /\/handlers[^/]*$/, module: rulesModule },
  { folder: fileOf('../ref/'), name: /\.ts$/, module: fileOf('../tools/ref/tables.ts') },
];

/** Vite's default list of files that it must not serve. Setting `fs.deny` replaces it, so it is repeated here. */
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

/** Runs an action before the process ends, including by Ctrl+C or a closed terminal. */
function beforeEnd(action: () => void): void {
  process.on('exit', action);
  for (const signal of ['SIGINT', 'SIGHUP'] as const) {
    process.once(signal, () => {
      action();
      // If there are other listeners, ending the process is up to them.
      if (!process.listenerCount(signal)) process.exit();
    });
  }
}

/**
 * Runs the stand-in server on the port of the development server. Edited handlers apply from the next request on,
 * without closing connections. After other edits of the server, clients reconnect automatically.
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
    // Must come after opening the new file: if that fails, the old one continues to save.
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
      const invalidated = [edited, ...modules].flatMap(module => runner.invalidate(module));
      try {
        if (invalidated.includes(worldModule)) {
          await openWorld();
          closeConnections();
        } else if (invalidated.includes(rulesModule)) {
          file!.world.rules = await loadRules();
        }
      } catch (error) {
        logger.error(`The stand-in server goes on without this change:\n${error}`);
      }
    },
  };
}

import { readFileSync, renameSync, writeFileSync } from 'node:fs';
import { build, type PreviewServer, preview } from 'vite';
import type { ServedClient } from './player';

/** Module that finds and reads objects in the page. Players import it by this path. */
export const inPageScript = 'test/flows/in-page.ts';

/** @param others - more entry modules, served as `assets/<name>.js` */
export async function buildClient(folder: string, others: readonly string[] = []): Promise<void> {
  await build({
    logLevel: 'error',
    build: {
      outDir: folder,
      rolldownOptions: {
        input: ['index.html', inPageScript, ...others],
        preserveEntrySignatures: 'allow-extension',
        output: { entryFileNames: 'assets/[name].js' },
      },
    },
  });
}

/** Serves a built client like a production server, plus `in-page.ts` for tests. */
export class BuiltClient implements ServedClient {
  private assets = 'assets';
  private server: PreviewServer | undefined;
  private broken: RegExp | undefined;
  private policy: { browser: RegExp; policy: string } | undefined;
  private readonly interrupted = new Set<string | undefined>();

  private constructor(private readonly folder: string) {}

  static async serve(folder: string): Promise<BuiltClient> {
    const client = new BuiltClient(folder);
    await client.open(0);
    return client;
  }

  get address(): string {
    return this.server!.resolvedUrls!.local[0];
  }

  async close(): Promise<void> {
    await this.server?.close();
  }

  /**
   * Aborts the first download of a file in each browser.
   *
   * @returns the user agents whose download was aborted so far
   */
  interruptOnce(file: RegExp): ReadonlySet<string | undefined> {
    this.broken = file;
    return this.interrupted;
  }

  /** Sends a content security policy to browsers whose user agent matches. */
  restrict(browser: RegExp, policy: string): void {
    this.policy = { browser, policy };
  }

  /** Replaces the client by a newer build with other file names, and restarts the server. */
  async update(): Promise<void> {
    const port = Number(new URL(this.address).port);
    await this.close();
    const page = `${this.folder}/index.html`;
    const newer = `${this.assets}-newer`;
    renameSync(`${this.folder}/${this.assets}`, `${this.folder}/${newer}`);
    writeFileSync(page, readFileSync(page, 'utf8').replaceAll(`./${this.assets}/`, `./${newer}/`));
    this.assets = newer;
    await this.open(port);
  }

  private async open(port: number): Promise<void> {
    this.server = await preview({
      logLevel: 'error',
      build: { outDir: this.folder },
      preview: { port, strictPort: true },
      plugins: [
        {
          name: 'in-page-script',
          configurePreviewServer: ({ middlewares }) => {
            middlewares.use((request, response, next) => {
              const browser = request.headers['user-agent'];
              if (this.policy?.browser.test(browser ?? '')) {
                response.setHeader('Content-Security-Policy', this.policy.policy);
              }
              if (!this.broken?.test(request.url!) || this.interrupted.has(browser)) return next();
              this.interrupted.add(browser);
              // Abort after the headers. Before them, the browser would retry by itself.
              response.writeHead(200, { 'Content-Type': 'text/javascript', 'Content-Length': 1000 });
              response.write(' ', () => response.destroy());
            });
            middlewares.use(`/${inPageScript}`, (_request, response) => {
              response.setHeader('Content-Type', 'text/javascript');
              response.end(`export * from '/${this.assets}/in-page.js';`);
            });
          },
        },
      ],
    });
  }
}

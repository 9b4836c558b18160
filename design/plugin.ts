import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';
import type { PackageData } from '#platform/ui/design-data';
import { asJson } from '../tools/as-json.ts';
import { createTypeScriptRunner } from '../tools/typescript-runner.mjs';
import type * as DesignsModule from './designs';
import { keptPackage } from './kept-package.ts';

const packages = 'virtual:designs';
/** Package with examples for developers. Published builds leave it out. */
const examples = '示例';

/**
 * Serves the designs under `ui/` as data: `virtual:designs` holds a loader for every package, `virtual:designs/军功` one
 * package, which also imports the styles of its feature. Edited designs are sent to the running client.
 */
export function designs(): Plugin {
  const compiler = new Compiler();
  return {
    name: 'designs',

    resolveId: id => (id.startsWith(packages) ? `\0${id}` : undefined),

    async load(id) {
      if (!id.startsWith(`\0${packages}`)) return undefined;
      const all = await compiler.designs();
      const name = id.split('/')[1];
      const { name: side, mode, config } = this.environment;
      if (name) {
        // The development server needs to compile every package itself: only then does it know which designs an edit
        // affects.
        const isServed = config.command === 'serve' && config.server.watch !== null;
        const data = await (isServed ? all.compilePackage(name) : keptPackage(name, all, compiler.runner));
        const styles = (await compiler.styleFiles(data)).map(file => `import ${JSON.stringify(file)};`);
        return { code: `${styles.join('\n')}\nexport default ${asJson(data)};`, moduleType: 'js' };
      }
      const isPublished = mode === 'build' && side === 'client' && config.mode === 'production';
      const loaders = all
        .packageNames()
        .filter(name => !isPublished || name !== examples)
        .map(name => `${JSON.stringify(name)}: () => import(${JSON.stringify(`${packages}/${name}`)})`);
      return { code: `export const packages = { ${loaders.join(', ')} };`, moduleType: 'js' };
    },

    async hotUpdate({ file, type }) {
      const { hot, moduleGraph, name } = this.environment;
      const edited = name === 'client' ? await compiler.forget(file) : [];
      if (!edited.length) return undefined;
      for (const [id, module] of moduleGraph.idToModuleMap) {
        if (id.startsWith(`\0${packages}`)) moduleGraph.invalidateModule(module);
      }
      if (type === 'update') hot.send('designs-edited', await compiler.compile(edited));
      else hot.send({ type: 'full-reload' });
      return [];
    },
  };
}

const root = fileURLToPath(new URL('./', import.meta.url));

/** Runs the compiler of designs in a module runner, so that changes to the compiler apply without a restart. */
class Compiler {
  readonly runner = createTypeScriptRunner();
  private current: Promise<DesignsModule.Designs> | undefined;

  designs(): Promise<DesignsModule.Designs> {
    this.current ??= this.runner
      .import<typeof DesignsModule>(`${root}designs.ts`)
      .then(({ Designs }) => new Designs(file => this.runner.import(file)));
    return this.current;
  }

  /** Files with the skin styles that a package needs. */
  async styleFiles(designs: PackageData): Promise<string[]> {
    const { featureStyleFiles, readStyles } = await this.runner.import<typeof import('./style-files')>(
      `${root}style-files.ts`,
    );
    return featureStyleFiles(designs, await readStyles(this.runner.import));
  }

  async compile(addresses: readonly string[]): Promise<Record<string, unknown>> {
    const all = await this.designs();
    const compiled = await Promise.all(addresses.map(address => all.compile(address)));
    return Object.fromEntries(addresses.map((address, index) => [address, compiled[index]]));
  }

  /** Clears what depends on an edited file. Returns the addresses of the affected designs. */
  async forget(file: string): Promise<string[]> {
    const { addressOfFile } = await this.runner.import<typeof DesignsModule>(`${root}designs.ts`);
    const files = new Set([file, ...this.runner.invalidate(file)]);
    const addresses = [...files].map(addressOfFile).filter(address => address !== undefined);
    if (files.has(`${root}designs.ts`)) this.current = undefined;
    else if (addresses.length) (await this.designs()).forget();
    return addresses;
  }
}

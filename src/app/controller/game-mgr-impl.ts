import { GameBehavior } from '#app/base/game-behavior';
import { ScriptObject } from '#framework/script-object';
import { mergeExports } from './found-files';

/** A class with its only instance. */
export interface Registered {
  readonly __cname: string;
  readonly instance: object;
}

/** Files of models or controllers, as `import.meta.glob` returns them. */
export type FoundModules = Readonly<Record<string, object>>;

type Step = 'enter' | 'afterEnterGame' | 'exit';

/** Base class of `ModelMgr` and `CtrlMgr`: runs all their modules through each game session. */
export class GameMgrImpl extends ScriptObject {
  protected readonly modules: GameBehavior[] = [];
  /** Steps that the modules have gone through in this session. */
  private finishedSteps: Step[] = [];

  /**
   * Each step starts on all modules in order and resolves when all have finished. Errors of one module don't stop the
   * others.
   */
  async enter(): Promise<void> {
    this.finishedSteps = ['enter'];
    await this.runAll('enter');
  }

  async afterEnterGame(): Promise<void> {
    this.finishedSteps.push('afterEnterGame');
    await this.runAll('afterEnterGame');
  }

  async exit(): Promise<void> {
    this.finishedSteps = [];
    await this.runAll('exit');
  }

  /** Adds a module. During a session, the module first goes through the steps that it missed. */
  async addModule(module: GameBehavior): Promise<void> {
    const { finishedSteps } = this;
    for (const step of finishedSteps) await run(module, step);
    if (finishedSteps === this.finishedSteps) {
      this.modules.push(module);
      return;
    }
    await run(module, 'exit');
    await this.addModule(module);
  }

  /** Makes an instance available under its class name. Models and controllers also join the sessions. */
  protected async register({ __cname, instance }: Registered): Promise<void> {
    Reflect.set(this, __cname, instance);
    if (instance instanceof GameBehavior) await this.addModule(instance);
  }

  private async runAll(step: Step): Promise<void> {
    await Promise.all(this.modules.map(module => run(module, step)));
  }
}

async function run(module: GameBehavior, step: Step): Promise<void> {
  try {
    await module[step]();
  } catch (error) {
    reportError(error);
  }
}

/** Returns the classes that the files export: first those with these names, in their order, then all others. */
export function inOrder(names: readonly string[], files: FoundModules): Registered[] {
  const found = registeredClasses(files);
  const listed = names.flatMap(name => found[name] ?? []);
  return [...listed, ...Object.values(found).filter(({ __cname }) => !names.includes(__cname))];
}

/** Returns the classes that the files export for a registry, by name. */
export function registeredClasses(files: FoundModules): Record<string, Registered> {
  return mergeExports(
    Object.fromEntries(
      Object.entries(files).map(([file, content]) => [
        file,
        Object.fromEntries(
          Object.values(content)
            .filter(isRegistered)
            .map(type => [type.__cname, type]),
        ),
      ]),
    ),
  );
}

export function isRegistered(exported: unknown): exported is Registered {
  const type = Object(exported);
  return '__cname' in type && 'instance' in type;
}

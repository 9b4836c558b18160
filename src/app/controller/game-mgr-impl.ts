import { GameBehavior } from '#app/base/game-behavior';
import { ScriptObject } from '#framework/script-object';
import { joinFound } from './found-files';

/** What a registry takes in: a class with its one object. */
export interface Registered {
  readonly __cname: string;
  readonly instance: object;
}

/** Files of models or controllers, as `import.meta.glob` finds them. */
export type FoundModules = Readonly<Record<string, object>>;

type Step = 'enter' | 'afterEnterGame' | 'exit';

/** The base of the registries: leads all their modules through each play of the game. */
export class GameMgrImpl extends ScriptObject {
  protected readonly modules: GameBehavior[] = [];
  /** What the modules have been led through since play began. */
  private play: Step[] = [];

  /** Each operation begins on every module in turn and ends when all have finished; one that fails stops no other. */
  async enter(): Promise<void> {
    this.play = ['enter'];
    await this.lead('enter');
  }

  async afterEnterGame(): Promise<void> {
    this.play.push('afterEnterGame');
    await this.lead('afterEnterGame');
  }

  async exit(): Promise<void> {
    this.play = [];
    await this.lead('exit');
  }

  /** Adds a module. While play runs, it first goes through what the others have gone through. */
  async addModule(module: GameBehavior): Promise<void> {
    const { play } = this;
    for (const step of play) await run(module, step);
    if (play === this.play) {
      this.modules.push(module);
      return;
    }
    await run(module, 'exit');
    await this.addModule(module);
  }

  /** Makes an object reachable under the name of its class, and a module if it is one. */
  protected async register({ __cname, instance }: Registered): Promise<void> {
    Reflect.set(this, __cname, instance);
    if (instance instanceof GameBehavior) await this.addModule(instance);
  }

  private async lead(step: Step): Promise<void> {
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

/** What the files of a folder export for a registry: those with these names first and in their order, then all others. */
export function inOrder(names: readonly string[], files: FoundModules): Registered[] {
  const found = registeredIn(files);
  const listed = names.flatMap(name => found[name] ?? []);
  return [...listed, ...Object.values(found).filter(({ __cname }) => !names.includes(__cname))];
}

/** What these files export for a registry, each under its name. */
export function registeredIn(files: FoundModules): Record<string, Registered> {
  return joinFound(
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

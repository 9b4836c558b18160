import { ModelBehavior } from './model-behavior';

type Parts = Readonly<Record<string, new () => ModelBehavior>>;

/** What a part can do beyond what every model can. */
type Offers<Part> = Omit<Part, keyof ModelBehavior>;

/** All types of a choice at once. */
type Joined<Choice> = (Choice extends unknown ? (value: Choice) => void : never) extends (
  value: infer All,
) => void
  ? All
  : never;

type ModelOf<Given extends Parts> = ModelBehavior & {
  readonly [Name in keyof Given]: InstanceType<Given[Name]>;
} & Joined<{ [Name in keyof Given]: Offers<InstanceType<Given[Name]>> }[keyof Given]>;

/**
 * The base of a model that has several jobs. Each of them is a small model of its own, which the large one has as a
 * member. What they offer, the large one offers, too:
 *
 * ```ts
 * export class ModelMail extends modelOf({ letters: Letters, gifts: Gifts }) { … }
 *
 * DI.ModelMgr.ModelMail.readLetter(id); // does ModelMail.letters.readLetter(id)
 * ```
 *
 * What a part keeps for itself begins with `#`. A name that two of them offer fails at once.
 */
export function modelOf<Given extends Parts>(
  given: Given,
): Omit<typeof ModelBehavior, 'prototype'> & (new () => ModelOf<Given>) {
  class Model extends ModelBehavior {
    readonly #parts: readonly ModelBehavior[];

    constructor() {
      super();
      const parts = Object.entries(given).map(([name, Part]) => [name, new Part()] as const);
      for (const [name, part] of parts) add(this, name, { value: part });
      for (const [, part] of parts) offerAll(this, part);
      this.#parts = parts.map(([, part]) => part);
    }

    override async enter(): Promise<void> {
      await super.enter();
      await Promise.all(this.#parts.map(part => part.enter()));
    }

    override async fetchTables(): Promise<void> {
      await Promise.all([super.fetchTables(), ...this.#parts.map(part => part.fetchTables())]);
    }

    override async afterEnterGame(): Promise<void> {
      await super.afterEnterGame();
      await Promise.all(this.#parts.map(part => part.afterEnterGame()));
    }

    override async exit(): Promise<void> {
      await super.exit();
      await Promise.all(this.#parts.map(part => part.exit()));
    }
  }
  return Model as never;
}

const anyModel = new ModelBehavior();

function offerAll(model: ModelBehavior, part: ModelBehavior): void {
  const names = new Set(namesOf(part).filter(name => !(name in anyModel)));
  for (const name of names) {
    const member: unknown = Reflect.get(part, name);
    if (typeof member === 'function') {
      add(model, name, { value: member.bind(part), writable: true });
    } else {
      add(model, name, { get: () => Reflect.get(part, name), set: value => Reflect.set(part, name, value) });
    }
  }
}

/** Its own names, and those of its classes. */
function namesOf(object: object | null): string[] {
  return object ? [...Object.getOwnPropertyNames(object), ...namesOf(Object.getPrototypeOf(object))] : [];
}

function add(model: ModelBehavior, name: string, member: PropertyDescriptor): void {
  if (name in model) throw new Error(`${model.className} has two members ${name}`);
  Object.defineProperty(model, name, { ...member, configurable: true });
}

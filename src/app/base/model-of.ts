import { ModelBehavior } from './model-behavior';

type Parts = Readonly<Record<string, new () => ModelBehavior>>;

/** Members of a part beyond those of every model. */
type Offers<Part> = Omit<Part, keyof ModelBehavior>;

/** Turns a union type into the intersection of its members. */
type Joined<Choice> = (Choice extends unknown ? (value: Choice) => void : never) extends (
  value: infer All,
) => void
  ? All
  : never;

type ModelOf<Given extends Parts> = ModelBehavior & {
  readonly [Name in keyof Given]: InstanceType<Given[Name]>;
} & Joined<{ [Name in keyof Given]: Offers<InstanceType<Given[Name]>> }[keyof Given]>;

/**
 * Base class of a model that consists of several small models, its parts. Each part is a member, and the members of all
 * parts are available on the model itself:
 *
 * ```ts
 * export class ModelMail extends modelOf({ letters: Letters, gifts: Gifts }) { … }
 *
 * DI.ModelMgr.ModelMail.readLetter(id); // same as ModelMail.letters.readLetter(id)
 * ```
 *
 * Private members of a part must begin with `#`. Two parts with a member of the same name throw an error.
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

/** Names of an object's own members and of those of its classes. */
function namesOf(object: object | null): string[] {
  return object ? [...Object.getOwnPropertyNames(object), ...namesOf(Object.getPrototypeOf(object))] : [];
}

function add(model: ModelBehavior, name: string, member: PropertyDescriptor): void {
  if (name in model) throw new Error(`${model.className} has two members ${name}`);
  Object.defineProperty(model, name, { ...member, configurable: true });
}

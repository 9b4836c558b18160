import type { AnyProxy, ProxyClass } from '#framework/ui/ui-base-proxy';
import { joinFound } from './found-files';
import { type PlaceholderMember, placeholder } from './placeholder';

/** What a file `screens.ts` holds: for each controller its screens, and operations that open them. */
type Added = Readonly<Record<string, Readonly<Record<string, unknown>>>>;

/** The same as it is reached on the controller: each screen by its one proxy. */
export type Screens<Members> = {
  readonly [Name in keyof Members]: Members[Name] extends ProxyClass
    ? InstanceType<Members[Name]>
    : Members[Name];
};

/** Files `screens.ts`, as `import.meta.glob` finds them. */
export type FoundScreens = Readonly<Record<string, Added>>;

/** A controller with a placeholder for each name that no file has added yet. */
export type WithPlaceholders<Controller> = Controller & {
  readonly [Name in Exclude<Listed<Controller>, keyof Controller>]: ToCome;
};

/** The names that a controller lists; none where it lists nothing. */
type Listed<Controller> = Controller extends { readonly toCome: readonly (infer Name extends string)[] }
  ? string extends Name
    ? never
    : Name
  : never;

type ToCome = PlaceholderMember & { readonly isLoad: boolean };

interface Receiver {
  readonly className: string;
  readonly toCome: readonly string[];
  createUI(type: ProxyClass): AnyProxy;
}

const files = import.meta.glob<Added>(['../game/**/screens.ts', '../../features/*/screens.ts'], {
  eager: true,
  import: 'default',
});

/**
 * Gives a controller what the features add to it, and placeholders for the rest.
 *
 * @param inBundle - files that were loaded with its bundle
 */
export function addScreens(controller: Receiver, inBundle: FoundScreens = {}): void {
  const found = Object.entries({ ...files, ...inBundle });
  const own = found.map(([file, added]) => [file, added[controller.className] ?? {}]);
  const members = joinFound<unknown>(Object.fromEntries(own));
  const missing = placeholder();
  for (const name of controller.toCome) Reflect.set(controller, name, missing[name]);
  for (const [name, member] of Object.entries(members)) {
    Reflect.set(controller, name, isScreen(member) ? controller.createUI(member) : member);
  }
}

function isScreen(member: unknown): member is ProxyClass {
  return typeof member === 'function' && '__cname' in member;
}

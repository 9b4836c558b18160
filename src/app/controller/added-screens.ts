import type { AnyProxy, ProxyClass } from '#framework/ui/ui-base-proxy';
import { mergeExports } from './found-files';

/** Contents of a file `screens.ts`: for each controller, screens and the functions that open them. */
type Added = Readonly<Record<string, Readonly<Record<string, unknown>>>>;

/** Members as they appear on the controller: a screen's class becomes its proxy. */
export type Screens<Members> = {
  readonly [Name in keyof Members]: Members[Name] extends ProxyClass
    ? InstanceType<Members[Name]>
    : Members[Name];
};

/** Files `screens.ts`, as `import.meta.glob` returns them. */
export type FoundScreens = Readonly<Record<string, Added>>;

interface Receiver {
  readonly className: string;
  createUI(type: ProxyClass): AnyProxy;
}

/** Adds the screens and functions of all features to a controller. */
export function addScreens(controller: Receiver, files: FoundScreens): void {
  const own = Object.entries(files).map(([file, added]) => [file, added[controller.className] ?? {}]);
  const members = mergeExports<unknown>(Object.fromEntries(own));
  for (const [name, member] of Object.entries(members)) {
    Reflect.set(controller, name, isScreen(member) ? controller.createUI(member) : member);
  }
}

function isScreen(member: unknown): member is ProxyClass {
  return typeof member === 'function' && '__cname' in member;
}

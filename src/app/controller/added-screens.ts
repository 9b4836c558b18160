import type { AnyProxy, ProxyClass } from '#framework/ui/ui-base-proxy';
import { joinFound } from './found-files';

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

interface Receiver {
  readonly className: string;
  createUI(type: ProxyClass): AnyProxy;
}

/** Gives a controller what the features add to it. */
export function addScreens(controller: Receiver, files: FoundScreens): void {
  const own = Object.entries(files).map(([file, added]) => [file, added[controller.className] ?? {}]);
  const members = joinFound<unknown>(Object.fromEntries(own));
  for (const [name, member] of Object.entries(members)) {
    Reflect.set(controller, name, isScreen(member) ? controller.createUI(member) : member);
  }
}

function isScreen(member: unknown): member is ProxyClass {
  return typeof member === 'function' && '__cname' in member;
}

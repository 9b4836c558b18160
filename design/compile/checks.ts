import type { ChildData } from '#platform/ui/design-data';
import type { Design } from '../element';

/** Throws if two children have the same name, or if a transition names a missing child. */
export function checkNames(children: readonly ChildData[], { transitions = {} }: Design, path: string): void {
  const names = new Set<string>();
  for (const { name } of children) {
    if (name && names.has(name)) throw new Error(`${path}: two children are named ${name}`);
    if (name) names.add(name);
  }
  for (const { child } of Object.values(transitions).flatMap(({ steps }) => steps)) {
    if (child && !names.has(child.split('.')[0])) {
      throw new Error(`${path}: there is no child named ${child}`);
    }
  }
}

/** Throws if a child names a controller or page that its component lacks. */
export function checkPages(child: ChildData, { controllers = {} }: Design, path: string): void {
  const wanted = [
    ...Object.entries(child.shownOn ?? {}),
    ...Object.entries(child.changes ?? {}).map(
      ([controller, pages]) => [controller, Object.keys(pages)] as const,
    ),
    ...(child.kind === 'component' && child.picks ? [[child.picks[0], [child.picks[1]]] as const] : []),
  ];
  for (const [controller, pages] of wanted) {
    for (const page of pages) {
      if (controllers[controller]?.includes(page)) continue;
      const known = controllers[controller]?.join(', ') ?? 'no such controller';
      throw new Error(`${path}: ${child.name ?? `a ${child.kind}`} names ${controller}=${page} (${known})`);
    }
  }
}

import { mergeExports } from '#app/controller/found-files';
import type { Component } from '#platform/ui/component';
import { setExtension } from '#platform/ui/factory';

/** A shared widget's class. `urls` are the components that it is used for. */
interface WidgetClass {
  new (): Component;
  readonly urls?: readonly string[];
}

const files = import.meta.glob<Record<string, WidgetClass>>(
  ['../widgets/**/view-*.ts', '../game/**/view-*.ts', '../../features/*/view-*.ts', '!**/*.test.ts'],
  { eager: true },
);

/** Registers the classes of shared widgets for their components. */
export class UIExtendMgr {
  static readonly __cname = 'UIExtendMgr';

  /** Called once, before any screen with such a widget is created. A component without a class stays plain. */
  static initUIExtend(classes: Readonly<Record<string, WidgetClass>> = mergeExports(files)): void {
    const owners = new Map<string, string>();
    for (const [name, type] of Object.entries(classes)) {
      // A subclass without URLs of its own would otherwise inherit those of its base class.
      if (!Object.hasOwn(type, 'urls')) continue;
      for (const url of type.urls ?? []) {
        const owner = owners.get(url);
        if (owner) throw new Error(`${url} is brought to life by two widgets: ${owner} and ${name}`);
        owners.set(url, name);
        setExtension(url, type);
      }
    }
  }
}

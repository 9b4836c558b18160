import { mergeExports } from '#app/controller/found-files';
import type { Privilege } from './privilege';

const files = import.meta.glob<Record<string, Privilege> | undefined>(['../*.ts', '!../vip*.ts'], {
  eager: true,
  import: 'privileges',
});

/** Files that export privileges. */
const found = Object.fromEntries(
  Object.entries(files).flatMap(([file, content]) => (content ? [[file, content]] : [])),
);

/** All privileges with their keys, ordered by their numbers. */
export const allPrivileges = Object.entries(mergeExports(found)).sort(([, a], [, b]) => a.type - b.type);

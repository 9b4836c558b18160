import { joinFound } from '#app/controller/found-files';
import type { Privilege } from './privilege';

const files = import.meta.glob<Record<string, Privilege> | undefined>(['../*.ts', '!../vip*.ts'], {
  eager: true,
  import: 'privileges',
});

/** Those of the files that have some. */
const found = Object.fromEntries(
  Object.entries(files).flatMap(([file, content]) => (content ? [[file, content]] : [])),
);

/** The privileges of all features with their keys, in the order of their numbers. */
export const allPrivileges = Object.entries(joinFound(found)).sort(([, a], [, b]) => a.type - b.type);

import { UIExtendMgr } from './base/ui-extend-mgr';
import type { FoundScreens } from './controller/added-screens';
import { DI } from './controller/di';

const controllers = import.meta.glob<object>(['./game/**/ctrl-*.ts', '!**/*.test.ts'], { eager: true });

const models = import.meta.glob<object>(
  ['./game/**/model-*.ts', '../features/**/model-*.ts', '!**/*.test.ts'],
  { eager: true },
);

const screens: FoundScreens = import.meta.glob(['./game/**/screens.ts', '../features/*/screens.ts'], {
  eager: true,
  import: 'default',
});

let isAdded = false;

/** Adds all models, core controllers, screens and widgets of the game to the services that the login created. */
export function addGame(): void {
  if (isAdded) return;
  UIExtendMgr.initUIExtend();
  DI.CtrlMgr.addGame(controllers, screens);
  DI.ModelMgr.addGame(models);
  isAdded = true;
}

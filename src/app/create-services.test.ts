/*
 * Checks that creating the services fills the shared `DI` object and that the lists of names agree
 * with the classes in the folders. One setup serves all tests, which therefore share the same
 * singletons. Names are compared in both directions: from the lists to the created objects, and
 * from the files to the lists.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { GameBehavior } from '#app/base/game-behavior';
import { coreControllerNames } from '#app/controller/core-controller-names';
import { DI } from '#app/controller/di';
import { isRegistered } from '#app/controller/game-mgr-impl';
import { ModelMgr } from '#app/controller/model-mgr';
import { modelNames } from '#app/controller/model-names';
import { ModelSetting } from '#app/game/player/model-setting';
import { CtrlTip } from '#app/game/tip/ctrl-tip';
import { createServices } from '#test/headless/create-services';

let tooEarly: unknown;

// The order matters: once the services exist, this access no longer fails, so its error is kept
// here for the first test.
beforeAll(() => {
  try {
    DI.Net.isConnected();
  } catch (error) {
    tooEarly = error;
  }
  createServices();
});

it('names a service that is used before it was created', () => {
  expect(tooEarly).toMatchObject({ message: expect.stringContaining('DI.Net is not made yet') });
});

it('creates all models and core controllers, each under its name', () => {
  expect(modelNames.filter(name => !(name in DI.ModelMgr))).toEqual([]);
  expect(coreControllerNames.filter(name => !(name in DI.CtrlMgr))).toEqual([]);
  expect(DI.ModelMgr.ModelSetting).toBe(ModelSetting.instance);
  expect(DI.CtrlMgr.CtrlTip).toBe(CtrlTip.instance);
});

it('refuses a second model of the same name', () => {
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  const twin = { __cname: 'ModelSetting', instance: {} };
  // The first entry wins. If the twin replaced it, its empty object would fail this identity
  // check.
  expect(new ModelMgr([ModelSetting, twin]).ModelSetting).toBe(ModelSetting.instance);
  expect(report).toHaveBeenCalledExactlyOnceWith('[ModelMgr]', 'class not null:ModelSetting');
  report.mockRestore();
});

it('knows the name of every class in the folders of models and controllers', () => {
  const files = import.meta.glob<object>(
    ['./game/**/{model,ctrl}-*.ts', '../features/**/model-*.ts', '!**/*.test.ts'],
    { eager: true },
  );
  const listed = new Set<string>([...modelNames, ...coreControllerNames]);
  for (const [path, exports] of Object.entries(files)) {
    const types = Object.entries(exports).filter(([, exported]) => isRegistered(exported));
    // Other exports may stand beside the registered class, but a file with none or with two fails,
    // and the message shows its path.
    expect(types, path).toHaveLength(1);
    const [name, type] = types[0];
    expect(type.__cname, path).toBe(name);
    expect(listed, path).toContain(name);
  }
});

it('creates an instance of its own for every class, also for subclasses', () => {
  class ModelTwin extends ModelSetting {}
  expect(ModelTwin.instance).toBeInstanceOf(ModelTwin);
  // Asked for after the subclass: a single slot shared through inheritance would return the twin
  // here.
  expect(GameBehavior.instance).not.toBe(ModelTwin.instance);
});

it('formats prices as the channel does', () => {
  expect(DI.changePayStr(6)).toBe('6元');
  // The amount is in hundredths: 600 becomes 6.00, and with the flag 650 becomes 6.5, not 6.50.
  expect(DI.changePayStr2(600)).toBe('6.00');
  expect(DI.changePayStr2(650, true)).toBe('6.5');
});

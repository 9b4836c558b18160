/*
 * Checks the values that the model derives from the publisher's configuration, the build's version
 * code and the chosen server. Most tests use `modelWith`, which fills a model by hand instead of
 * running `init`, and then read its getters.
 */
import { expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Log } from '#framework/log';
import { ModelPublicData } from './model-public-data';
import { toGameConfig } from './server-game-config';

vi.spyOn(Log.instance, 'log').mockImplementation(() => {});

function modelWith(extra: Record<string, unknown>, serverId = 7, verCode = 5): ModelPublicData {
  const model = new ModelPublicData();
  // The getters look up the chosen server through `DI`, so the model under test must be registered
  // there too.
  DI.ModelMgr = { ModelPublicData: model, ModelServer: { serverId } } as never;
  const { serverBackstageData, versionData } = model;
  versionData.versionCode = 105;
  serverBackstageData.serverGameConfig = toGameConfig({
    gameConfig: {},
    creative: { extra },
    versionConfig: { verCode },
  });
  // Nothing is requested here, and until this is set the review getters return false whatever the
  // configuration says.
  serverBackstageData.isLoaded = true;
  return model;
}

// The results are server under review, skin and payments accepted. '3,7' covers server 7 but not
// 8. '105' equals the build's version code, so that build is under review on any server and takes
// no payments; 104 doesn't match.
it.each([
  ['one of several servers', { tlTiShenServerId: '3,7', vestCode: 2 }, 7, [true, 2, true]],
  ['another server', { tlTiShenServerId: '3,7', vestCode: 2 }, 8, [false, 0, true]],
  ['this version', { tishenVerCode: '105', vestCode: 1 }, 8, [true, 1, false]],
  ['another version', { tishenVerCode: 104, vestCode: 1 }, 8, [false, 0, true]],
])('a review of %s', (_case, extra, serverId, expected) => {
  const { isTiShenServer, vestCode, isTishenVerCode } = modelWith(extra, serverId);
  expect([isTiShenServer, vestCode, isTishenVerCode]).toEqual(expected);
});

// A skin of 2 counts only if server 7 is listed for review. `freeGiftOpen` of '2' or '3' gives
// page 3 regardless of the server, while '1' leaves the skin in charge.
it.each([
  [{ vestCode: 2 }, 0],
  [{ vestCode: 2, tlTiShenServerId: '7' }, 2],
  [{ vestCode: 2, tlTiShenServerId: '7', freeGiftOpen: '1' }, 2],
  [{ freeGiftOpen: '2' }, 3],
  [{ freeGiftOpen: '3' }, 3],
])('with %o screens use page %i of 马甲包', (extra, page) => {
  expect(modelWith(extra).vestPage).toBe(page);
});

it('has safe defaults until the configuration is loaded', () => {
  const model = new ModelPublicData();
  DI.ModelMgr = { ModelPublicData: model, ModelServer: { serverId: 1 } } as never;
  expect(model).toMatchObject({
    isInitOK: false,
    isTiShenServer: false,
    isTishenVerCode: false,
    isDiscount: false,
    autoLogin: false,
    isDaiJinQuanDiscount: true,
    isRandomServer: true,
  });
  expect([model.getLoginUrl(), model.getChannelCode()]).toEqual([null, null]);
});

it('offers testers the next version if there is one', () => {
  const canUpdate = (nextVerCode: number) => {
    const model = modelWith({ nextVerCode });
    model.isCustomWhiteUser = true;
    return model.checkWhiteUserAndNextUpdate();
  };
  // The current version is 5, so 6 is newer, while 5 and 0 are not.
  expect([canUpdate(6), canUpdate(5), canUpdate(0)]).toEqual([true, false, false]);
  // Without the tester flag, even a newer version isn't offered.
  expect(modelWith({ nextVerCode: 6 }).checkWhiteUserAndNextUpdate()).toBe(false);
});

it('remembers the id of the device', () => {
  const { Imei } = new ModelPublicData();
  expect(Imei).toMatch(/^\w{17}$/);
  // A second model has no id in memory, so an equal one must come from local storage.
  expect(new ModelPublicData().Imei).toBe(Imei);
});

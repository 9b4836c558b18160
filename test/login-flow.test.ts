/*
 * Takes the login models through their steps without screens, against local services. The tests
 * build on each other: the first starts the services and registers the account with which the
 * second logs in again. The last starts the services anew with a configuration service that
 * refuses at first, and moves the clock by hand.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { CmdGenderEnum } from '#app/generated/enums';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import { createServices } from '#test/headless/create-services';
import '#framework/net/http';
import { ProtoHttp } from '#framework/net/proto-http';
import { ProtoMgr } from '#framework/proto/proto-mgr';
import { Schema } from '#framework/proto/schema';
import { setBundles } from '#platform/host/bundles';
import { schema } from '#sandbox/core/wire';
import { clock } from './headless/clock';
import { during } from './net/connection';
import { serveLocally } from './net/local-services';

/**
 * Collects what is logged from the start, so that the first test can search it for secrets at its
 * end.
 */
const logged = vi.spyOn(Log.instance, 'log').mockImplementation(() => {});
const password = '#secret#';

beforeAll(async () => {
  Schema.current ??= schema;
  createServices();
  // The protocol is loaded already.
  setBundles({});
  DI.init();
  FW.ProtoHttp = new ProtoHttp();
  await FW.ProtoHttp.init();
});

it('registers an account, enters the game, and finds the same role the next day', async () => {
  serveLocally();
  const { ModelAccount, ModelLogin, ModelPublicData, ModelServer } = DI.ModelMgr;
  await ModelPublicData.init();
  await DI.SDKMgr.createSDK(ModelPublicData.versionData.sdkType || 'OstraSDK');
  expect(ModelServer.serverInfo).toMatchObject({ id: 3, name: '官渡风云' });
  expect(ModelServer.tlRoleInfo).toBeNull();

  // The order matters: the account is stored first, then verified, and only then does the socket
  // connect and the player log in. The result is 0 as long as the account has no role.
  const logIn = async () => {
    ModelAccount.setUserInfo(await DI.SDkUti.login('玄德', password));
    expect(await ModelPublicData.getDataAfterLogin()).toBe(true);
    expect(await during(DI.Net.connectServer())).toBe(true);
    return (await ModelLogin.playerLogin())?.rsp?.playerId;
  };
  expect(await DI.SDkUti.registAccount('玄德', password, 'imei')).toMatchObject({ isOK: true });
  expect(await logIn()).toBe(0);
  expect(ModelServer.tlRoleInfo).toEqual([]);

  const { rsp } = await ModelLogin.playerRegist('刘备', CmdGenderEnum.MALE, 300001);
  expect(await ModelLogin.enterGame()).toBe(true);
  expect(DI.CacheMgr.getCmdPlayer()).toMatchObject({ nickname: '刘备', playerId: rsp?.player?.playerId });

  // Logging in switches back to the server with the player's role.
  ModelServer.serverId = 1;
  expect(await logIn()).toBe(rsp?.player?.playerId);
  expect(ModelServer.serverId).toBe(3);
  const token = ModelAccount.getLoginToken();
  // An empty token would be found in any text, so the search below needs a real one.
  expect(token).toBeTruthy();
  const log = JSON.stringify(logged.mock.calls);
  expect([log.includes(password), log.includes(token!)]).toEqual([false, false]);
});

it('logs in if the protocol loads only then', async () => {
  const { ModelAccount, ModelPublicData } = DI.ModelMgr;
  // Drops the coder and the schema that `beforeAll` had prepared. The login then depends on the
  // `protobuf` bundle, whose loader sets the schema again.
  ProtoMgr.get().protoCoder.destroy();
  Schema.current = undefined;
  setBundles({
    protobuf: async () => {
      Schema.current = schema;
    },
  });
  ModelAccount.setUserInfo(await DI.SDkUti.login('玄德', password));
  expect(await ModelPublicData.getDataAfterLogin()).toBe(true);
});

it('retries the configuration service and asks the player to wait', async () => {
  let refusals = 5;
  const backstage = { gameConfig: {}, creative: {}, versionConfig: {} };
  // The counter is compared before it drops: requests one to five see 5 to 1 and get nothing, the
  // sixth sees 0 and gets the configuration.
  serveLocally(undefined, { '/backstage': () => (refusals-- > 0 ? undefined : backstage) });
  vi.spyOn(Log.instance, 'warn').mockImplementation(() => {});
  vi.spyOn(Log.instance, 'error').mockImplementation(() => {});
  const tell = vi.fn();
  globalThis.tellFirstLoading = tell;
  const start = clock.now;
  const { serverBackstageData } = DI.ModelMgr.ModelPublicData;
  // The first test has loaded the data already. Without this reset the loop below would end before
  // its first turn.
  serverBackstageData.isLoaded = false;
  const ready = DI.ModelMgr.ModelPublicData.init();
  while (!serverBackstageData.isLoaded) {
    clock.turn(111);
    // Lets pending promises run between two steps of the clock, so that a refused request can set
    // the timer for its next attempt.
    await new Promise(resolve => setImmediate(resolve));
  }
  await ready;
  // 44 turns of 111 ms make only 4884 ms, so at least 45 are needed.
  expect(clock.now - start).toBeGreaterThan(4990);
  // Exactly two calls: one text that asks for patience, then one without arguments, however many
  // attempts failed.
  expect(tell.mock.calls).toEqual([[expect.stringContaining('请稍候')], []]);
});

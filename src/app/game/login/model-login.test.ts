/*
 * Tests which servers accept a new role, how agreements are stored, and when the privacy dialog
 * opens. Each test builds its own model, while plain objects set in `DI` stand in for the managers
 * it reads. `backstage` is shared, so changing `showPrivacy` switches the platform under a model
 * that already exists.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import type { ServerRecord } from '#app/game/start-up/server-record';
import { privacyIsPlatform } from '#engine/engine-main';
import { Log } from '#framework/log';
import { storage } from '#platform/host/storage';
import { ModelLogin } from './model-login';

vi.spyOn(Log.instance, 'log').mockImplementation(() => {});
vi.spyOn(Log.instance, 'error').mockImplementation(() => {});
const backstage = { showPrivacy: '' };
const askForConsent = vi.fn();
const servers = { tlServerListRecommend: [{ id: 1 }], tlRoleInfo: [{ serverId: 2 }, { serverId: 9 }] };

beforeEach(() => {
  DI.CtrlMgr = { CtrlLogin: { _xiaomiTips: { load: askForConsent } } } as never;
  DI.ModelMgr = {
    ModelPublicData: { serverBackstageData: backstage },
    ModelServer: { ...servers, getServerInfoById: (id: number) => (id < 9 ? { id } : undefined) },
  } as never;
});

it('allows recommended servers and those where the account has a role', () => {
  const model = new ModelLogin();
  const allowed = () => [1, 2, 3].map(id => model.isCanCreateRole({ id } as ServerRecord));
  expect(allowed()).toEqual([true, true, true]);
  // Until this call there is no limit, so all three pass. It then joins recommended server 1 with
  // the role's server 2; the role on 9 is dropped because the lookup finds no server for it.
  model.synchronousCreateLimit();
  expect(allowed()).toEqual([true, true, false]);
});

it('stores the agreement for each channel', () => {
  const model = new ModelLogin();
  model.saveTgAgreement(true, 'c01');
  // Must store nothing, otherwise the key `tgAgreementnull` would read back as true below.
  model.saveTgAgreement(true, null);
  expect(['c01', 'c02', null].map(channel => model.getTgAgreement(channel))).toEqual([true, false, false]);
});

it('asks for consent on platforms that require it, until it is given', () => {
  const model = new ModelLogin();
  const asks = (platform: string) => {
    backstage.showPrivacy = platform;
    return model.isShowLoginPrivacy();
  };
  const [own] = Object.entries(privacyIsPlatform).find(([, isOwn]) => isOwn) ?? ['ANDROID'];
  Reflect.set(privacyIsPlatform, own, true);
  storage.remove(own);
  expect([asks(''), asks('XIAOMI'), asks(own)]).toEqual([false, false, true]);
  model.savePrivacyState('false');
  expect(asks(own)).toBe(true);
  model.savePrivacyState('true');
  expect(asks(own)).toBe(false);
  // Counts the two calls that returned true; the others return before they reach the dialog.
  expect(askForConsent).toHaveBeenCalledTimes(2);
});

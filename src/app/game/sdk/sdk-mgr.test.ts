/*
 * Checks the channel manager with the `OstraSDK` adapter: how an unknown name fails, how user
 * types map to login types, which calls are dropped, and what the name tables contain. The spies
 * on log and tips last for the whole module, so assertions on them look at the latest call.
 */
import { expect, it, vi } from 'vitest';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import { adapterNames } from './adapter-names';
import { OstraSDK } from './ostra-sdk';
import { SDKMgr } from './sdk-mgr';
import { SDK_TYPE } from './sdk-type';
import { SDK_TYPE_NAME } from './sdk-type-name';

vi.spyOn(Log.instance, 'log').mockImplementation(() => {});
const error = vi.spyOn(Log.instance, 'error').mockImplementation(() => {});
const tip = vi.spyOn(FW, 'showTip').mockImplementation(() => {});

// Objects inherit `constructor`, so `in` on the adapters object alone would accept it. The lookup
// in `adapterNames` comes first and rejects it.
it.each(['Unheard', 'constructor', ''])('says that there is no adapter "%s"', async name => {
  await expect(new SDKMgr().createSDK(name)).rejects.toThrow();
  expect(error).toHaveBeenLastCalledWith('[SDKMgr]', '没有找到 sdk', name, expect.anything());
  expect(tip).toHaveBeenLastCalledWith(expect.stringContaining(name));
});

it('maps editions to the user type whose accounts they share', async () => {
  const manager = new SDKMgr();
  await manager.createSDK('OstraSDK');
  const sdk = manager.getSDK();
  expect(sdk).toBeInstanceOf(OstraSDK);
  const loginTypes = [SDK_TYPE.OsTra, SDK_TYPE.QuorinH5, SDK_TYPE.VeskoDouyin, SDK_TYPE.DornH5].map(type => {
    // `loginSdkType` asks the adapter on each access, so the type must be replaced before the
    // getter is read in the same step.
    vi.spyOn(sdk, 'getUserType').mockReturnValue(type);
    return manager.loginSdkType;
  });
  expect(loginTypes).toEqual([SDK_TYPE.OsTra, SDK_TYPE.Weixin, SDK_TYPE.Weixin, SDK_TYPE.DornXcx]);
});

it("ignores features that the channel doesn't offer", async () => {
  const manager = new SDKMgr();
  await manager.createSDK('OstraSDK');
  const called = vi.fn();
  manager.addShortcut(called);
  manager.checkShortcut(called);
  manager.openCustomerService();
  expect(called).not.toHaveBeenCalled();
  // This adapter reports the user type `OsTra`, for which the manager itself answers `true`.
  manager.checkScene(called);
  expect(called).toHaveBeenCalledExactlyOnceWith(true);
  // The second manager shares no fields with the first: the id comes back from local storage.
  expect(manager.getDeviceId()).toBe(new SDKMgr().getDeviceId());
});

it('has a name for every channel', () => {
  expect([adapterNames.size, Object.keys(SDK_TYPE_NAME).length]).toEqual([138, 97]);
  const { id_0, id_2, id_125, id_1007, id_4026, id_4027 } = SDK_TYPE_NAME;
  // User type 2 has no name of its own and gets no entry, while 125 isn't listed at all and falls
  // back to the aggregator's name.
  expect([id_0, id_2, id_125, id_1007]).toEqual(['Zelt', undefined, 'Mirra', 'Vesko']);
  expect([id_4026, id_4027]).toEqual(['Mirra', 'Quick']);
});

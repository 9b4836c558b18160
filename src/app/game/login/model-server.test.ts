/*
 * Tests how a server is chosen from the injected lists and how the player enters server groups
 * over the right connection. Each test gets a new `ModelServer`, but `ModelPublicData.instance` is
 * the real shared one, so its settings carry over unless they are set again. The group tests
 * replace the three connections in `DI` with fakes and check the calls these recorded. A group is
 * first resolved to its host, then connected if the host is another server, then logged in to.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import { ModelPublicData } from '#app/game/start-up/model-public-data';
import { toGameConfig } from '#app/game/start-up/server-game-config';
import { toServerRecords } from '#app/game/start-up/server-record';
import type { CmdUserPlayer } from '#app/generated/messages';
import { RequestServerGroupLoginCS, RequestSilkInfoCS } from '#app/generated/requests';
import { FW } from '#framework/fw';
import { Log } from '#framework/log';
import { storage } from '#platform/host/storage';
import { clock } from '#test/headless/clock';
import { ModelServer } from './model-server';

vi.spyOn(Log.instance, 'log').mockImplementation(() => {});
vi.spyOn(Log.instance, 'error').mockImplementation(() => {});
vi.spyOn(FW, 'showTip').mockImplementation(() => {});

let servers: ModelServer;

beforeEach(() => {
  servers = new ModelServer();
  DI.ModelMgr = { ModelServer: servers, ModelPublicData: ModelPublicData.instance } as never;
  configure({ randomServer: '1' });
});

/**
 * Replaces the whole game config, so `configure({})` also drops the `randomServer: '1'` set before
 * each test. The default tests expect a fixed choice with that entry and a random one without it.
 */
function configure(extra: Record<string, unknown>): void {
  const { serverBackstageData } = ModelPublicData.instance;
  serverBackstageData.serverGameConfig = toGameConfig({
    gameConfig: {},
    creative: { extra },
    versionConfig: {},
  });
}

/**
 * The priority equals the id, so the lists, sorted in descending order, begin with the highest id.
 */
function inject(...list: { id: number; status?: number; serverType?: number }[]): void {
  const named = list.map(server => ({ name: `S${server.id}`, host: '', priority: server.id, ...server }));
  servers.injectServerListData(toServerRecords(named, false));
}

describe('the default server', () => {
  // In list order these are 4, 3, 2, 1. The tests expect 4 and 3 to be passed over for their
  // status and type, which makes 2 the first candidate and 1 the second.
  const all = [{ id: 1 }, { id: 2 }, { id: 3, serverType: 6 }, { id: 4, status: 3 }];

  it('is the last one that was entered', () => {
    storage.write('defaultServerId_0', '1');
    servers.initDefaultServerId('0');
    inject(...all);
    expect([servers.serverId, servers.lasttServerId]).toEqual([1, 1]);
    // Nothing is stored under this build's key, so the saved id becomes undefined and the next
    // injection falls back to the list.
    servers.initDefaultServerId('other build');
    inject(...all);
    expect(servers.serverId).toBe(2);
  });

  it('is the first one that is open, or a random one if configured', () => {
    inject(...all);
    expect(servers.serverId).toBe(2);
    configure({});
    // The candidates are 2 and 1, and floor(0.99 * 2) = 1 picks the second of them, server 1.
    vi.spyOn(Math, 'random').mockReturnValueOnce(0.99);
    inject(...all);
    expect(servers.serverId).toBe(1);
    // The random pick has no candidates here, so the search falls back from the usable servers to
    // all listed ones.
    inject({ id: 5, status: 3 });
    expect(servers.serverId).toBe(5);
  });

  it('is chosen as soon as there is a list', () => {
    inject();
    // `chooseDefault` is false, yet 7 is chosen because the empty list before it was ignored and
    // left no choice. The next list keeps 7, although it no longer contains that server.
    servers.injectServerListData(toServerRecords([{ id: 7, name: '', host: '' }], false), false);
    expect(servers.serverId).toBe(7);
    servers.injectServerListData(toServerRecords([{ id: 8, name: '', host: '' }], false), false);
    expect(servers.serverId).toBe(7);
  });

  it('is the one where the account played last, unless it has a role on the chosen server', () => {
    const roles = [
      { serverId: 1, lastLoginTime: 10 },
      { serverId: 4, lastLoginTime: 20 },
      { serverId: 9, lastLoginTime: 30 },
    ];
    // The list must come before the roles are evaluated: server 9 has the latest login but isn't
    // listed, so 4 with time 20 wins over 1 with time 10.
    inject(...all);
    servers.tlRoleInfo = roles as CmdUserPlayer[];
    servers.updateSelectServerIdByRoleInfo();
    expect(servers.serverId).toBe(4);
    servers.serverId = 1;
    servers.updateSelectServerIdByRoleInfo();
    expect(servers.serverId).toBe(1);
  });
});

it.each([
  [0, false],
  [2, false],
  [3, true],
  [5, true],
  [6, false],
])(
  'on a server of type %i the tools of the makers are there: %s, and everywhere if the build says so',
  (serverType, areThere) => {
    const { versionData } = ModelPublicData.instance;
    inject({ id: 1, serverType });
    servers.serverId = 1;
    // Has to be reset for each row, since the row before left it true in the shared instance.
    versionData.gmOpen = false;
    expect(servers.isTestServer).toBe(areThere);
    versionData.gmOpen = true;
    expect(servers.isTestServer).toBe(true);
  },
);

describe('a server group', () => {
  const { ladder, silk, mine, city } = ServerGroupType;
  const connection = () => ({
    connectServer: vi.fn(async () => true),
    send: vi.fn(),
    closeScoket: vi.fn(),
    isClosed: false,
  });
  const nets = { own: connection(), ladder: connection(), across: connection() };
  // Covers each kind of host: `ladder` has its own connection, `silk` and `city` share one but
  // differ in host, and `mine` is on server 1, the player's own.
  const hosts: Partial<Record<string, number>> = { [ladder]: 2, [silk]: 3, [mine]: 1, [city]: 4 };
  const keys = Object.keys(hosts);

  beforeEach(() => {
    clock.now += 10_000;
    vi.mocked(FW.showTip).mockClear();
    DI.CtrlMgr = { CtrlLoading: { waitFor: () => {} } } as never;
    Object.assign(DI.ModelMgr, { ModelLogin: { describeClient: () => ({ openId: '7' }) } });
    for (const net of Object.values(nets)) {
      for (const method of [net.connectServer, net.send, net.closeScoket]) method.mockClear();
      // `mockClear` forgets the calls but keeps the implementation, so the permanent refusal that
      // one test sets would otherwise last into the next.
      net.send.mockResolvedValue({ type: 1 });
    }
    Object.assign(DI, { Net: nets.own, Net_Ladder: nets.ladder, Net_Across: nets.across });
    // The index in `keys` serves as the group's id, and `getCmdServerGroupVO` maps it back to a
    // host. A group missing from `hosts` gets -1 and thus no host.
    DI.Ref = {
      RefMgrserverGroupFunctionRef: { getRef: (_: string, key: string) => ({ refId: keys.indexOf(key) }) },
    } as never;
    DI.CacheMgr = {
      getCmdPlayer: () => ({ playerId: 7 }),
      getCmdServerGroupVO: (id: number) => keys[id] && { mainServer: hosts[keys[id]] },
    } as never;
    servers.serverId = 1;
  });

  it('is entered over the connection to its host', async () => {
    const entered = vi.fn();
    await servers.checkAcross(entered, ladder);
    await servers.checkAcross(entered, silk);
    await servers.checkAcross(entered, mine);
    expect(entered).toHaveBeenCalledTimes(3);
    expect([nets.ladder.connectServer.mock.calls, nets.across.connectServer.mock.calls]).toEqual([
      [[2]],
      [[3]],
    ]);
    expect(nets.own.connectServer).not.toHaveBeenCalled();

    // Leaving `silk` closes the shared connection. Leaving `mine` must close nothing, because that
    // would cut the player off from his own server.
    await servers.closeAcross(silk);
    await servers.closeAcross(mine);
    const closed = Object.values(nets).map(({ closeScoket }) => closeScoket.mock.calls.length);
    expect(closed).toEqual([0, 0, 1]);
  });

  it('opens once on a double tap', async () => {
    const entered = vi.fn();
    await Promise.all([servers.checkAcross(entered, silk), servers.checkAcross(entered, silk)]);
    expect(entered).toHaveBeenCalledOnce();
  });

  it("doesn't open if its host refuses, and closes the connection", async () => {
    const entered = vi.fn();
    // The connection itself succeeds and only the login gets no answer, so there is an open
    // connection to close.
    nets.across.send.mockResolvedValue(undefined);
    await servers.checkAcross(entered, silk);
    expect([entered.mock.calls.length, nets.across.closeScoket.mock.calls.length]).toEqual([0, 1]);
  });

  const request = new RequestSilkInfoCS();
  const logins = () =>
    nets.across.send.mock.calls.filter(([sent]) => sent instanceof RequestServerGroupLoginCS);

  it('is logged in again before a request if another group has taken over the connection', async () => {
    await servers.enterGroup(silk);
    await Promise.all([servers.askGroup(silk, request), servers.askGroup(silk, request)]);
    expect(logins()).toHaveLength(1);
    // `city` takes over the connection that `silk` was using, which makes the login to `silk`
    // void.
    await servers.enterGroup(city);
    await Promise.all([servers.askGroup(silk, request), servers.askGroup(silk, request)]);
    // The two simultaneous requests share one new login: host 3 for `silk`, 4 for `city`, then 3
    // again, with one login each. The last message is the request itself, so the login went out
    // before it.
    expect(nets.across.connectServer.mock.calls).toEqual([[3], [4], [3]]);
    expect(logins()).toHaveLength(3);
    expect(nets.across.send.mock.lastCall).toEqual([request]);
  });

  // Each `fail` breaks one step for a single call; `chat` needs none because it has no host. For
  // `mine` the refusal is set on the player's own connection, over which that login runs.
  it.each([
    ['there is no such group', ServerGroupType.chat, () => {}, '跨服服务器未开启'],
    [
      'its host is not there',
      silk,
      () => nets.across.connectServer.mockResolvedValueOnce(false),
      '连接失败，请稍后重试',
    ],
    [
      'its host refuses',
      silk,
      () => nets.across.send.mockResolvedValueOnce(undefined),
      '未能进入跨服，请稍后重试',
    ],
    [
      'his own server refuses',
      mine,
      () => nets.own.send.mockResolvedValueOnce(undefined),
      '未能进入跨服，请稍后重试',
    ],
  ])("shows why the player can't enter: %s", async (_reason, group, fail, tip) => {
    fail();
    expect(await servers.enterGroup(group)).toBe(false);
    expect(vi.mocked(FW.showTip).mock.calls).toEqual([[tip]]);
  });

  it('shows no error if the player has opened another group in the meantime', async () => {
    // The failure hits `silk`, whose attempt comes first. By then `city` has been requested, so a
    // tip about `silk` would concern a group the player has already turned away from.
    nets.across.connectServer.mockResolvedValueOnce(false);
    expect(await Promise.all([servers.enterGroup(silk), servers.enterGroup(city)])).toEqual([false, true]);
    expect(FW.showTip).not.toHaveBeenCalled();
  });
});

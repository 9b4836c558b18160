/*
 * Drives the profile, the rename dialog and the settings through their controls, against a game
 * that runs locally. One game serves the whole run, so names, volumes and the free rename carry
 * over, and the tests rely on their order. Before each test the profile is loaded again and the
 * recorded questions are cleared. Questions to the player end in a mock, whose callbacks the tests
 * call in place of a tap.
 */
import { resolveObjectURL } from 'node:buffer';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency, Item } from '#app/enum/goods';
import { toServerRecords } from '#app/game/start-up/server-record';
import { EngineMain } from '#engine/engine-main';
import { UIMgr } from '#framework/ui/ui-mgr';
import { DropDown } from '#platform/ui/drop-down';
import { List } from '#platform/ui/list';
import { Slider } from '#platform/ui/slider';
import { screen } from '#test/headless/open';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { CtrlPlayer } from './ctrl-player';
import { SettingType } from './model-setting';

let game: LocalGame;
/**
 * Receives the questions instead of the real dialog. The last call holds the text and the callback
 * of the confirming button.
 */
const showPanelTip = vi.fn();

const profile = CtrlPlayer.instance.playerMain();
/**
 * A function, because the components exist only once the profile is loaded.
 */
const com = () => profile.ui!.com;

beforeAll(async () => {
  game = await LocalGame.enter();
  vi.spyOn(DI.CtrlMgr.CtrlTip, 'showPanelTip').mockImplementation(showPanelTip);
});

beforeEach(async () => {
  showPanelTip.mockClear();
  profile.load();
  await screensSettled();
});

describe('the profile', () => {
  it("updates with the player's record", () => {
    expect(com().tm('lb_alliance').text).toBe('暂无');
    // The profile isn't reloaded here: the labels change because it listens to the player's
    // record.
    game.change(({ role }) => Object.assign(role, { guildName: '千里江山', level: 7 }));
    expect(['lb_alliance', 'lb_level'].map(name => com().tm(name).text)).toEqual(['千里江山', '7']);
  });

  it('shows the name of the server that the own one was merged into, if it is known', async () => {
    // Server 1 belongs to 2, whose name is shown. Server 2 belongs to 9, which isn't listed, so it
    // keeps its own name.
    const servers = [
      { serverId: 1, name: '桃园结义', pid: 2 },
      { serverId: 2, name: '赤壁鏖兵', pid: 9 },
    ];
    DI.ModelMgr.ModelServer.injectServerListData(toServerRecords(servers, false), false);
    const nameOn = (serverId: number) => {
      DI.ModelMgr.ModelServer.serverId = serverId;
      // A new `serverId` alone doesn't redraw the label. Raising the level changes the player's
      // record, and that does.
      game.change(({ role }) => {
        role.level++;
      });
      return com().tm('lb_server').text;
    };
    expect([nameOn(1), nameOn(2)]).toEqual(['赤壁鏖兵', '赤壁鏖兵']);
  });

  it('sends the home city only when the player selects one', () => {
    const lists = ['com_city', 'com_zone'].map(name => com().tm(`${name}.list`, DropDown));
    const choose = (list: DropDown, index: number) => {
      list.selectedIndex = index;
      // Stands for the player's choice.
      list.emit('changed');
      return game.player.role.zoneCityRefId;
    };
    const [provinces, cities] = lists;
    expect([lists.map(({ text }) => text), game.player.role.zoneCityRefId]).toEqual([
      ['请选择', '请选择'],
      0,
    ]);
    // A province already sends a city: index 2 gives 301. Index 2 in its list of cities then gives
    // 303, and the next province starts again at 401.
    expect([choose(provinces, 2), choose(cities, 2), choose(provinces, 3)]).toEqual([301, 303, 401]);
  });

  it('closes when the details of a hero open', async () => {
    const tapHero = async () => {
      await tap(com().tm('list_heros', List).children[0]);
      return profile.isLoad;
    };
    // Only the first request stays without an answer, so the first tap leaves the profile open and
    // the second, which is answered, closes it.
    vi.spyOn(DI.ModelMgr.ModelHero, 'cmdMonsterSelectInfoReqMsg').mockResolvedValueOnce(undefined);
    expect([await tapHero(), await tapHero()]).toEqual([true, false]);
  });
});

describe('renaming', () => {
  const panel = () => UIMgr.instance.getProxyByName('PlayerEditName');
  // Opens the dialog only if it isn't open yet, so that another name can be tried after a
  // rejection. Returns the latest tip, which may be an older one if this attempt shows none.
  const enter = async (name: string) => {
    if (!panel()) await tap(com().tm('按钮_修改名字'));
    panel()!.ui!.com.tm('文本_名字').text = name;
    await tap(panel()!.ui!.com.tm('btn_ok'));
    return game.tips.at(-1);
  };

  it('rejects invalid names', async () => {
    expect(await enter('')).toBe('请输入新的名字');
    // A space inside, an accented letter, full-width punctuation and full-width digits.
    for (const name of ['子 龙', 'Zoë', '子龙！', '１２３']) {
      expect([name, await enter(name)]).toEqual([name, '只能输入中英文或数字']);
    }
    expect([panel()?.isLoad, game.player.role.nickname]).toEqual([true, '玄德']);
  });

  it('is free the first time, then asks the player to confirm the price', async () => {
    // Spaces around the name are cut off, unlike the one inside a name above.
    expect(await enter(' 子龙 ')).toBe('修改成功');
    expect([panel(), com().tm('lb_name').text]).toEqual([undefined, '子龙']);

    await enter('翼德');
    await expect.poll(() => showPanelTip.mock.lastCall?.[0].tip).toBe('是否消耗200元宝 修改名字?');
    // With a rename card in the bag, the question names the card instead of the 200 diamonds.
    game.gain({ refId: Item.renameCard, number: 1 });
    await enter('翼德');
    const { tip, rightCallback } = showPanelTip.mock.lastCall![0];
    expect([tip, game.player.role.nickname]).toEqual(['是否消耗 改名卡 修改名字?', '子龙']);
    // A double tap pays once.
    await Promise.all([rightCallback(), rightCallback()]);
    expect([game.player.role.nickname, game.player.count(Currency.diamonds)]).toEqual(['翼德', 2000]);

    await screensSettled();
    await enter('云长');
    // The question outlives the dialog that asked it: confirming after the dialog has closed still
    // renames the player.
    panel()!.unload();
    await screensSettled();
    await showPanelTip.mock.lastCall![0].rightCallback();
    expect(game.player.role.nickname).toBe('云长');
  });
});

describe('the settings', () => {
  const panel = () => UIMgr.instance.getProxyByName('PlayerGameSetting')!;
  const control = (name: string) => panel().ui!.com.tm(name);
  const slide = (name: string, value: number) => {
    const slider = panel().ui!.com.tm(name, Slider);
    slider.value = value;
    // Setting the value only moves the slider. The event makes the panel show and store it.
    slider.emit('changed');
  };
  const volumes = () => [0, 1, 2].map(channel => control(`lb_pencen${channel}`).text);

  // Runs after the outer `beforeEach`, which has loaded the profile with this button.
  beforeEach(() => tap(com().tm('按钮_设置')));

  it('store the volumes', async () => {
    const { CtrlAudio, ModelSetting } = { ...DI.CtrlMgr, ...DI.ModelMgr };
    // Nothing is stored yet, so each channel falls back to 100.
    expect(volumes()).toEqual(['100%', '100%', '100%']);
    slide('组件_滑动条0', 60);
    slide('组件_滑动条1', 30);
    expect([volumes(), CtrlAudio.getMusicVolume()]).toEqual([['60%', '30%', '100%'], 60]);

    // Switching a channel off stores 0 as its volume, and the slider is then read back from there.
    // Voices aren't touched and stay at 100%.
    for (const name of ['btn_music', 'btn_sound']) await tap(control(name));
    expect([volumes(), CtrlAudio.getMusicVolume()]).toEqual([['0%', '0%', '100%'], 0]);
    // While music is off, the slider moves its label to 80% but stores nothing, so the music stays
    // at 0. Switching it on then stores the 80 from the slider.
    slide('组件_滑动条0', 80);
    expect([volumes()[0], CtrlAudio.getMusicVolume()]).toEqual(['80%', 0]);
    await tap(control('btn_music'));
    expect([volumes()[0], CtrlAudio.getMusicVolume()]).toEqual(['80%', 80]);

    panel().unload();
    await screensSettled();
    await tap(com().tm('按钮_设置'));
    // The reopened panel reads from storage: music has the volume saved on switching on, sounds
    // the 0 from switching off.
    expect(volumes()).toEqual(['80%', '0%', '100%']);
    expect(ModelSetting.volumeOf(SettingType.soundEffectCB, SettingType.soundEffect)).toBe(0);
  });

  it('store the height of the notch, which applies after a restart', async () => {
    // The panel from `beforeEach` was opened before the notch was mocked, so it has to be opened
    // again.
    panel().unload();
    vi.spyOn(EngineMain, 'isNeedLiuHaiAdjust').mockReturnValue(true);
    await screensSettled();
    await tap(com().tm('按钮_设置'));
    slide('组件_滑动条刘海', 90);
    panel().unload();
    await screensSettled();
    expect(EngineMain.readLocalStorage('liuhaiHeight')).toBe('90');
    const restart = vi.spyOn(DI.SDKMgr, 'restartGame').mockImplementation(() => {});
    // Closing the panel has asked about the restart; this confirms it.
    showPanelTip.mock.lastCall![0].rightCallback();
    expect([restart.mock.calls.length, EngineMain.liuhaiHeight]).toEqual([1, 90]);
  });

  it('open the credits with links to the licences', async () => {
    const open = vi.fn();
    vi.stubGlobal('open', open);
    await tap(control('btn_credits'));
    screen('PlayerCredits').tm('text_fonts').emit('clickLink', 'event:sans');
    await expect.poll(() => open).toHaveBeenCalledOnce();
    // The licence opens as an object URL, which Node can resolve to its blob without a browser.
    expect(resolveObjectURL(open.mock.calls[0][0])?.type).toBe('text/plain');
  });
});

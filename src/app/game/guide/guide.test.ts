/*
 * Runs the guide in a local game that is entered once and shared by the tests. Automatic starts
 * are disabled, so sections begin only through `showGuideOnce` or `triggerGuideSection`, and the
 * tests move time on with `clock.pass`. The order matters at the end: the last test skips the
 * guide, which leaves `isSkipGuide` set, and `hasMoreSections` would then be false in any test
 * after it.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import { HeroId } from '#app/enum/hero-id';
import { MainCityUiType } from '#app/enum/main-city-ui-type';
import { finishDrawings, setWatched } from '#platform/look/drawings/draw-queue';
import { Component } from '#platform/ui/component';
import { Loader } from '#platform/ui/loader';
import type { Picture } from '#platform/ui/picture';
import { root } from '#platform/ui/ui-root';
import { clock } from '#test/headless/clock';
import { tapAt } from '#test/headless/display';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { Condition, type GuideTest } from './condition';
import { GuideSectionMgr } from './guide-section-mgr';
import type { GuideCommand } from './script/commands';
import { Script } from './script/script';

/**
 * The conditions below rely on a new player owning the first hero but not the second.
 */
const { zhugeLiang, zhaoYun } = HeroId;
let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter();
  // Opening a dialog loads the guide's UI package.
  DI.CtrlMgr.CtrlGuide.showPanelDialog({ tlTalk: [{ desc: '' }] });
  // Without the package, `GuideOverlay.isReady` is false and `play` drops a section before its
  // first step.
  await screensSettled();
  DI.CtrlMgr.CtrlGuide.closePanelDialog();
  await screensSettled();
  DI.guideRoot = new Component();
  DI.guideRoot.name = 'guideRoot';
  DI.guideRoot.sortingOrder = 2000;
  DI.guideRoot.toFullCenterParent(root);
  const { CtrlGuide } = DI.CtrlMgr;
  // `CtrlGuide.update` returns early unless both flags are set, and hints from `showGuideOnce`
  // would then get no updates.
  Object.assign(CtrlGuide, { isEnable: true, debugGuide: true });
  // Prevents sections from starting automatically.
  vi.spyOn(GuideSectionMgr.prototype, 'tryToStart').mockReturnValue(false);
});

// Ends a hint that a test left running, which also destroys its overlay. Does nothing if there is
// none.
afterEach(() => DI.CtrlMgr.CtrlGuide.stopGuideOnce());

// Some rows fix less obvious rules. A list of heroes needs all of them unless `isOr` is set.
// `isNot` doesn't turn an empty or absent list into true. `checkHeroLevel` without `oper` is
// false, although `checkLevel` without it is true. A loop key that was never saved counts as
// infinitely long ago, so `checkLoopTime` holds.
it.each<[GuideTest, boolean]>([
  [{ test: 'checkLevel', level: 1 }, true],
  [{ test: 'checkLevel', level: 1, oper: '>' }, false],
  [{ test: 'checkStage', won: 1 }, false],
  [{ test: 'checkHasHero', tlHeroRefId: [zhugeLiang] }, true],
  [{ test: 'checkHasHero', tlHeroRefId: [zhugeLiang, zhaoYun] }, false],
  [{ test: 'checkHasHero', tlHeroRefId: [zhugeLiang, zhaoYun], isOr: 1 }, true],
  [{ test: 'checkHasHero', tlHeroRefId: [zhaoYun], isNot: 1 }, true],
  [{ test: 'checkHasHero', tlHeroRefId: [], isNot: 1 }, false],
  [{ test: 'checkHasHero', isNot: 1 }, false],
  [{ test: 'checkHeroInFormation', teamRefId: FormationType.main, tlHeroRefId: [zhaoYun] }, false],
  [{ test: 'checkHeroLevel', heroRefId: zhugeLiang, level: 1, oper: '==' }, true],
  [{ test: 'checkHeroLevel', heroRefId: zhaoYun, level: 1, oper: '>=' }, false],
  [{ test: 'checkHeroLevel', heroRefId: zhugeLiang, level: 1 }, false],
  [{ test: 'checkLevel', level: 1, oper: '!=' as '==' }, false],
  [{ test: 'checkInMainCity', type: MainCityUiType.City, unLoadAll: 1 }, true],
  [{ test: 'checkInMainCity', type: MainCityUiType.Stage }, false],
  [{ test: 'checkUIProxy', cname: 'BagMain' }, false],
  [{ test: 'checkPetTaskCanGet', refId: 0, isNot: 1 }, false],
  [{ test: 'checkLoopTime', loopKey: 'never', time: 1000 }, true],
  [{ test: 'noPanel' }, true],
  [{ test: 'noContrller' }, true],
  [{ test: 'checkItem' }, false],
])('%j is %j for a new player', (test, expected) => {
  expect(Condition.instance.checkAll([test])).toBe(expected);
});

it("a dialog shows the whole line at the first tap, and continues at the next one after the line's delay", async () => {
  const { CtrlGuide } = DI.CtrlMgr;
  // The first line has markup, which must survive typing, and no delay. The second has no name, so
  // the player's nickname is expected.
  const tlTalk = [
    { desc: '[color=#f00]主公[/color]，请随我来', name: '黄月英' },
    { desc: '走吧', delay: 900 },
  ];
  CtrlGuide.showPanelDialog({ tlTalk });
  await screensSettled();
  const dialog = root.find('UIMgr.LayerGuideDialog') as Component;
  const com = dialog.children[0];
  const shown = () => [com.tm('text_name').text, com.tm('text_desc').text];
  // 80 ms add about two characters at 33 ms each, while 请 is the fourth visible one.
  await clock.pass(80);
  expect(shown()[1]).not.toContain('请');
  await tap(com);
  expect(shown()).toEqual(['黄月英', tlTalk[0].desc]);
  // This tap moves to the second line, and the one after it completes that line's text.
  await tap(com);
  await tap(com);
  expect(shown()).toEqual([DI.CacheMgr.getCmdPlayer()?.nickname, '走吧']);
  // The text is complete, but 900 ms haven't passed since the line appeared, so this tap is
  // ignored.
  await tap(com);
  expect(dialog.destroyed).toBe(false);
  // Now the delay is over, and the next tap moves past the last line, which unloads the dialog.
  await clock.pass(1000);
  await tap(com);
  expect(dialog.destroyed).toBe(true);
});

it('the next speaker of a dialog appears without a gap', async () => {
  setWatched(true);
  // Both lines need an icon, so that the second portrait is prepared while the first is on screen.
  const tlTalk = ['calm', 'glad'].map(mood => ({ icon: `hall/adviser-${mood}`, desc: '好！' }));
  DI.CtrlMgr.CtrlGuide.showPanelDialog({ tlTalk });
  await screensSettled();
  await finishDrawings();
  const [com] = (root.find('UIMgr.LayerGuideDialog') as Component).children;
  // The first tap completes the text and the second shows the next speaker. Nothing is awaited
  // before the check, so the portrait must have been drawn in advance.
  tapAt(360, 600);
  tapAt(360, 600);
  expect((com.tm('loader_role', Loader).content as Picture).isDrawn).toBe(true);
});

it('a hint points at a button, and disappears when the player taps elsewhere', async () => {
  const { CtrlGuide, CtrlMail } = DI.CtrlMgr;
  CtrlMail.openLayerMail();
  await screensSettled();
  const params = { cname: 'Mail', comType: 'close', tips: '回去吧', showTips: 1 } as const;
  // Looks the overlay up anew at each call, because every start of a section creates another one.
  const hint = () => DI.guideRoot?.children.find(layer => layer.find('btn_guide')?.shown);
  CtrlGuide.showGuideOnce([{ id: 1, script: [{ type: 'click', params }] }], 1);
  await clock.pass(1000);
  expect(hint()?.tm('com_info.text_desc').text).toBe('回去吧');
  // A tap beside the button ends the hint but must leave the mail dialog open.
  tapAt(400, 300);
  await clock.pass(200);
  expect(hint()).toBeUndefined();
  expect(CtrlMail.mail.isLoad).toBe(true);
  expect(game.tips).toEqual(['回去吧']);

  // The same id can be shown again: steps given directly are never saved, and each call creates a
  // new section that plays from its first step.
  CtrlGuide.showGuideOnce([{ id: 1, script: [{ type: 'click', params }] }], 1);
  await clock.pass(1000);
  // Tapping the pointer itself has the effect of the button beneath it, here closing the mail.
  await tap(hint()!.tm('btn_guide'));
  expect(CtrlMail.mail.isLoad).toBe(false);
});

it('skips steps that are done, follows their jumps, and ends at the first step that finishes the section', () => {
  const played = vi.spyOn(Script.instance, 'run_cor');
  const done: GuideTest[] = [{ test: 'noPanel' }];
  // Step 10 is skipped and jumps to 30, passing over 20. Step 40 is skipped because one condition
  // in `skipOr` is enough, and without a jump the next step, 50, follows. Step 60 meets its
  // `finish` condition, so the section ends before running it or reaching 70.
  const steps = [
    { id: 10, skip: done, jumpToStep: 30 },
    { id: 20 },
    { id: 30 },
    { id: 40, skipOr: [{ test: 'checkStage', won: 1 } as const, ...done] },
    { id: 50 },
    { id: 60, finish: done },
    { id: 70 },
  ];
  // These steps have no script, so the whole section runs during this call and needs no clock.
  DI.CtrlMgr.CtrlGuide.showGuideOnce(steps, 1);
  expect(played.mock.calls.map(([step]) => step.id)).toEqual([30, 50]);
});

it('continues after unknown names, and reports an unknown condition once and an unknown command each time', async () => {
  const reported = vi.spyOn(console, 'error').mockImplementation(() => {});
  const unknown = [{ test: 'checkWeather' }] as unknown as GuideTest[];
  expect([Condition.instance.checkAll(unknown), Condition.instance.checkAll(unknown)]).toEqual([
    false,
    false,
  ]);
  expect(reported).toHaveBeenCalledTimes(1);

  const { CtrlGuide, CtrlMail } = DI.CtrlMgr;
  // The unknown command comes first, so the later ones show that the script went on.
  const script = [
    { type: 'dance' },
    { type: 'saveLoopTime', params: { loopKey: 'letters' } },
    { type: 'openUI', params: { cname: 'Mail' } },
    { type: 'waitUI', params: { cname: 'Mail', isOpen: 1, isNews: 1 } },
    { type: 'talk', params: { tlTalk: [{ desc: '有信来了' }] } },
  ] as unknown as GuideCommand[];
  CtrlGuide.showGuideOnce([{ id: 1, script }], 1);
  await clock.pass(1000);
  // One report is from the condition above, the other from the command.
  expect(reported).toHaveBeenCalledTimes(2);
  expect(CtrlMail.mail.isLoad).toBe(true);
  const hasRested = (time: number) =>
    Condition.instance.checkAll([{ test: 'checkLoopTime', loopKey: 'letters', time }]);
  // About 1000 ms have passed since `saveLoopTime` ran, which lies between the two limits.
  expect([hasRested(900), hasRested(1100)]).toEqual([true, false]);

  const isTalking = () => !!root.find('UIMgr.LayerGuideDialog');
  // `waitUI` still holds the script while the mail is open, so `talk` begins only after the unload
  // below.
  expect(isTalking()).toBe(false);
  CtrlMail.mail.unload();
  await clock.pass(1000);
  expect(isTalking()).toBe(true);
  CtrlGuide.closePanelDialog();
  await clock.pass(200);
  reported.mockRestore();
});

it('`hasMoreToSay` is true until the last hint is finished', () => {
  const { CtrlGuide } = DI.CtrlMgr;
  const hint = DI.Ref.RefMgrguideSectionRef.getRefAll().find(({ force }) => force === 2)!;
  // Every section except one hint counts as finished. The introduction is therefore complete,
  // while that hint is still due.
  const isFinished = vi.spyOn(DI.ModelMgr.ModelGuide, 'getIsFinish').mockImplementation(id => id !== hint.id);
  expect([CtrlGuide.isFinishAll(), CtrlGuide.hasMoreSections()]).toEqual([true, true]);
  isFinished.mockReturnValue(true);
  expect(CtrlGuide.hasMoreSections()).toBe(false);
  // The next test expects `isFinishAll` to be false at first, which needs the real method.
  isFinished.mockRestore();
});

it('a section gives up if its target never appears, and the player can skip the guide', async () => {
  const { CtrlGuide } = DI.CtrlMgr;
  // Takes the settings of a real section, but the given steps replace those of its table and keep
  // progress from being saved.
  const row = DI.Ref.RefMgrguideSectionRef.getRef('id', 1000)!;
  const section = new GuideSectionMgr(row, [
    { id: 1, script: [{ type: 'click', params: { cname: 'Nowhere', tlTlName: [['key']] } }] },
  ]);
  section.triggerGuideSection();
  // This section isn't in the controller's list, so the test has to update it.
  const pass = async (time: number) => {
    for (let passed = 0; passed < time; passed += 500) {
      await clock.pass(500);
      section.update();
    }
  };
  await pass(2000);
  // The overlay doesn't block touches meanwhile.
  expect(root.hitTest(360, 640)?.path() ?? '').not.toContain('guideRoot');
  expect(section.getIsRunning()).toBe(true);
  // With the 2 seconds before, the target has been missing for about 22 seconds.
  await pass(20_000);
  expect(section.getIsRunning()).toBe(false);

  // Starts again after giving up, since this method checks neither conditions nor earlier
  // attempts.
  section.triggerGuideSection();
  expect(CtrlGuide.isFinishAll()).toBe(false);
  const overlay = DI.guideRoot!.children.find(layer => layer.find('按钮_跳过'))!;
  await tap(overlay.tm('按钮_跳过'));
  // Skipping takes effect only after this confirmation.
  await tap(overlay.tm('组件_跳过提示.按钮_确定'));
  expect([CtrlGuide.isFinishAll(), DI.ModelMgr.ModelLogin.isSkipGuide]).toEqual([true, true]);
  // The controller stops only sections from its own list when the guide is skipped. Stopping this
  // one destroys its overlay, so nothing remains under `guideRoot`.
  section.stop();
  expect(DI.guideRoot!.children).toEqual([]);
  expect(game.tips).toEqual([]);
});

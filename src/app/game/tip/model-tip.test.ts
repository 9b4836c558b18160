/*
 * Sends encoded changes of `CmdTipsVO` through the cache manager and checks how `ModelTip` reacts:
 * an event for the buff, a banner for a completed task. `push` wraps one record in the form in
 * which the server sends cache changes, and `idOf` finds the notice's id by its key in the table.
 */
import { beforeAll, expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { CacheEnum, EnumCacheOperaterType } from '#app/generated/enums';
import { Schema } from '#framework/proto/schema';
import { schemaText } from '#protobuf/generated/schema';
import { createServices } from '#test/headless/create-services';

vi.spyOn(console, 'log').mockImplementation(() => {});

const { CacheOperaterType_Update: put, CacheOperaterType_Delete: take } = EnumCacheOperaterType;
const encode = (name: 'CmdTipsVO' | 'CmdTipsVO_Key' | 'CmdTipsExtendTaskAchieved', record: object) =>
  DI.Net.protoMgr.encodeDataByName(name, record)!;

/**
 * An update carries a whole `CmdTipsVO`, a deletion just the encoded key record.
 */
function push(enumCacheOperaterType: EnumCacheOperaterType, data: Uint8Array): void {
  const change = {
    cacheEnum: CacheEnum.CmdTipsVOEnum,
    tlCmdCacheOperater: [{ enumCacheOperaterType, tlData: [data] }],
  };
  DI.CacheMgr.handleCmdCacheOperaterList([change], 'CmdTipsVOCacheAppMsg');
}

/** Returns the id of a kind of notice. */
const idOf = (key: string) => DI.Ref.RefMgrtipsRef.getRef('key', key)!.refId;

beforeAll(async () => {
  createServices();
  Schema.current = new Schema(schemaText);
  await DI.Net.protoMgr.protoCoder.init();
  // `idOf` needs the rows of `tipsRef`, and the pushes need the listeners that `afterEnterGame`
  // adds, so both calls precede the tests.
  await DI.ModelMgr.ModelTip.enter();
  await DI.ModelMgr.ModelTip.afterEnterGame();
});

it('shows a notice on the main screen until the server removes it', () => {
  const told = vi.fn();
  DI.DIEvent.addEvent(DIEventType.MAINUI_LEFT_TIP, undefined, told);
  const refId = idOf('endlessTrial_buff');
  push(put, encode('CmdTipsVO', { refId }));
  push(take, encode('CmdTipsVO_Key', { refId }));
  expect(told.mock.calls).toEqual([
    ['endlessTrial_buff', true],
    ['endlessTrial_buff', false],
  ]);
});

it('shows a completed task once', () => {
  const banner = vi.spyOn(DI.CtrlMgr.CtrlTip, 'showTaskTip').mockImplementation(() => {});
  const task = { name: '初出茅庐', desc: '通关第一关' };
  // A stub that knows task 7 alone replaces the task model, so no task table is needed.
  Object.assign(DI.ModelMgr, {
    ModelTaskShow: { getTaskRef: (id: number) => (id === 7 ? task : undefined) },
  });
  const achieved = encode('CmdTipsExtendTaskAchieved', { refId: 7 });
  const extend = { clazzName: 'CmdTipsExtendTaskAchieved', message: achieved };
  push(put, encode('CmdTipsVO', { refId: idOf('task_achieved'), extend }));
  // This can be checked at once: with no battle open, `showAchievedTask` reaches the banner
  // without awaiting anything.
  expect(banner).toHaveBeenCalledExactlyOnceWith(task.name, task.desc);
  // Going through the cache again would repeat the banner if the handled notice were still in it.
  DI.ModelMgr.ModelTip.firstHandleCache();
  expect(banner).toHaveBeenCalledOnce();
});

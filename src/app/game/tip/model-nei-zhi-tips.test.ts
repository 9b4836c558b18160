/*
 * Sends two announcements through the event proxy and checks what the model keeps, that it asks
 * for the dialog each time, and how the configuration affects `isNeedShow`.
 */
import { expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { createServices } from '#test/headless/create-services';

it('keeps the last announcement of an event, and shows it if the configuration allows that', async () => {
  createServices();
  const { ModelNeiZhiTips, ModelPublicData } = DI.ModelMgr;
  const { serverGameConfig } = ModelPublicData.serverBackstageData;
  const ask = vi.fn();
  DI.DIEvent.addEvent(DIEventType.TRY_OPEN_NEIZHI_TIPS_DIALOG, undefined, ask);
  // The model starts listening here, so this must come before the messages.
  await ModelNeiZhiTips.afterEnterGame();
  for (const name of ['西域商队', '南疆商队']) {
    DI.Net.eventProxy.execute('CmdActivityPopupBC', {
      activityId: '1',
      jsonName: '',
      refId: 1,
      name,
      desc: '',
    });
  }
  expect([ask.mock.calls.length, ModelNeiZhiTips.cmd?.name]).toEqual([2, '南疆商队']);
  // The getter reads the configuration on each access, so one announcement gives both answers.
  const allowed = [false, true].map(openNeiZhiTips => {
    Object.assign(serverGameConfig, { openNeiZhiTips });
    return ModelNeiZhiTips.isNeedShow;
  });
  expect(allowed).toEqual([false, true]);
  ModelNeiZhiTips.isNeedShow = false;
  expect(ModelNeiZhiTips.isNeedShow).toBe(false);
});

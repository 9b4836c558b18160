/*
 * Guards the numbers of the events and the way listeners are added, called and removed on the
 * shared event bus.
 */
import { expect, it, vi } from 'vitest';
import { DIEventCenter } from './di-event-center';
import { DIEventType } from './di-event-type';

it('numbers the events in their order', () => {
  // Samples from 0 up to 384: an event inserted in the middle would shift the number of a later
  // sample.
  expect(DIEventType).toMatchObject({
    selectEntityId: 0,
    GOTO_CITY: 13,
    BIG_LOAD_T0: 36,
    BATTLE_IN: 71,
    HERO_FORMATION_CLOSE: 136,
    GOT_GET_WAY_CALL: 233,
    CmdUserLoginReqMsg: 326,
    TRY_OPEN_NEIZHI_TIPS_DIALOG: 367,
    SELECT_RUNE_SKILL: 384,
  });
});

it('passes the same record to every listener until the listener is removed', () => {
  const hub = DIEventCenter.instance;
  const screen = { finish: vi.fn() };
  const result = { stageRefId: 101, isVictory: true };
  hub.addEvent(DIEventType.REPORT_END_RETURN, screen, screen.finish);
  hub.dispatchEvent(DIEventType.REPORT_END_RETURN, result);
  hub.removeEvent(DIEventType.REPORT_END_RETURN, screen, screen.finish);
  // removeEvent got the same caller and callback as addEvent, so neither this dispatch nor the
  // next one reaches finish.
  hub.dispatchEvent(DIEventType.REPORT_END_RETURN, result);
  // @ts-expect-error: the compiler knows what goes with an event
  hub.dispatchEvent(DIEventType.REPORT_END_RETURN, 'won');
  expect(screen.finish).toHaveBeenCalledOnce();
  expect(screen.finish.mock.lastCall?.[0]).toBe(result);
  expect(screen.finish.mock.contexts).toEqual([screen]);
});

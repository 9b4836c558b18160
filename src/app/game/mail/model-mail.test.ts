/*
 * Checks the model's cache and the priority of mails without a network, by passing records
 * straight to `setEmail`. The model is a shared instance, so its cache is emptied after each test.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { CmdMailType } from '#app/generated/enums';
import type { CmdMailVO } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { EmailData } from './email-data';
import { ModelMail } from './model-mail';

const model = ModelMail.instance;
const { common, notice } = CmdMailType;

/**
 * The sending time defaults to the id, so a higher id means a newer mail.
 */
const letter = (id: number, more: Partial<CmdMailVO> = {}): CmdMailVO => ({
  ...{ id, type: common, state: 0, title: '', content: '', refId: 0 },
  ...{ attachment: '', reward: false, sendTime: id, expireTime: 0 },
  ...more,
});
const ids = (letters: readonly EmailData[]) => letters.map(({ emailId }) => emailId);

afterEach(() => model.removeAllEmail());

it('an answer keeps mails of other kinds, updates known ones and removes expired ones', () => {
  vi.spyOn(TimeUtil, 'now').mockReturnValue(100_000);
  model.setEmail([letter(1), letter(3, { type: notice }), letter(4, { expireTime: 100 })]);
  const first = model.getEmail(1);
  // Mail 4 expires at 100 s, which is exactly the mocked time of 100,000 ms and counts as expired.
  // It only goes now, because `setEmail` checks the mails it already holds, not the new records.
  model.setEmail([letter(1, { state: 1 }), letter(2)]);
  expect(ids(model.getEmailList())).toEqual([3, 2, 1]);
  // The known mail keeps its object and gets the new record, so a screen that holds it sees the
  // new state.
  expect([model.getEmail(1), first?.vo.state]).toEqual([first, 1]);
  expect(ids(model.getEmailListByType(common))).toEqual([2, 1]);
});

it('unclaimed goods raise the priority of a mail', () => {
  const goods = { attachment: '[{"refId":100001,"number":1}]' };
  const letters = [{ ...goods }, { ...goods, state: 1 }, { state: 1 }, { ...goods, state: 2 }];
  // The sums are 8 + 4 + 2 = 14 for unread goods, 8 + 4 = 12 once read, 4 for a read mail without
  // goods and 0 after claiming.
  expect(letters.map(more => new EmailData(letter(1, more)).priority)).toEqual([14, 12, 4, 0]);
});

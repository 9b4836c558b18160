import { joinFound } from '#app/controller/found-files';
import type { Tables } from '#app/ref/ref-rows';
import { numbers } from './shared/curves';
import { serviceButton } from './shared/event-button';
import type { Privilege } from './shared/privilege';

const files = import.meta.glob<Record<string, Privilege> | undefined>('./*.ts', {
  eager: true,
  import: 'privileges',
});

/** Those of the files that have some. */
const found = Object.fromEntries(
  Object.entries(files).flatMap(([file, content]) => (content ? [[file, content]] : [])),
);

const privileges = Object.entries(joinFound(found)).sort(([, a], [, b]) => a.type - b.type);

const diamonds = 100002;
const highestVip = 15;

/** What a level gives of each privilege. */
const amountsAt = (level: number) =>
  privileges.flatMap(([, { type, atVip, line }]) => {
    const number = atVip?.(level) ?? 0;
    return number > 0 ? [{ type, number, line: line?.(number) }] : [];
  });

export default {
  systemEffectRef: privileges.map(([key, { type, name }]) => ({ type, key, name })),

  vipLevelRef: numbers(0, highestVip).map(id => ({
    id,
    name: `贵族${id}`,
    vipScore: 60 * id ** 2.4,
    effect: amountsAt(id).map(({ type, number }) => ({ type, number })),
    vipGiftReward: [{ refId: diamonds, number: 100 * (id + 1) }],
    vipGiftPrice: `${diamonds}_0_${100 * (id + 1)}`,
    vipGiftRealPrice: [{ refId: diamonds, number: 20 * (id + 1) }],
    dec: amountsAt(id)
      .flatMap(({ line }) => line ?? [])
      .join('<br/>'),
  })),

  rechargeRef: [{ refId: 801, key: 'Privilege' }],

  functionActOpenRef: [serviceButton('SVIP', '特权', 905), serviceButton('Extra_SVIP', '君主', 906)],
} satisfies Tables;

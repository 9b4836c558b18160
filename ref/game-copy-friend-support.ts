import { Currency } from '#app/enum/goods';
import type { Tables } from '#app/ref/ref-rows';

const { gold, friendshipPoints } = Currency;

/** What friends lend each other in a mode. Ratios of power are in tenths of a percent. */
const terms = (mode: string, hired: number, lent: number) => [
  { key: `${mode}MaxSupport`, value: hired },
  { key: `${mode}MaxDispatch`, value: lent },
  { key: 'formationFriedSize', value: 1 },
  { key: 'selecterRatio', value: 1200 },
  {
    key: 'dispatchReward',
    value: [
      { refId: friendshipPoints, number: 20 },
      { refId: gold, number: 20_000 },
    ],
  },
];

export default {
  expeditionConfigRef: terms('expedition', 1, 2),
  endlessTrialConfigRef: terms('endless', 2, 2),
} satisfies Tables;

/*
 * Supplies the settings of two modes as key/value rows. Each table starts with its own support and
 * dispatch limits and then spreads the shared `terms`, so a change to one of those terms reaches
 * both modes.
 */
import { Currency } from '#app/enum/goods';
import type { SettingRowOf, Tables } from '#app/ref/ref-rows';
import type { LendingTerms } from '#app/ref/rows/game-copy';

const { gold, friendshipPoints } = Currency;

const terms: SettingRowOf<LendingTerms>[] = [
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
  expeditionConfigRef: [
    { key: 'expeditionMaxSupport', value: 1 },
    { key: 'expeditionMaxDispatch', value: 2 },
    ...terms,
  ],
  endlessTrialConfigRef: [
    { key: 'endlessMaxSupport', value: 2 },
    { key: 'endlessMaxDispatch', value: 2 },
    ...terms,
  ],
} satisfies Tables;

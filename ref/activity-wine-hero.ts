import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('WineHero', '酒', 230)],

  taskConfigRef: [
    { key: 'boilWineHeroOpenDay', value: 8 },
    { key: 'boilWineHeroPeriod', value: 7 },
  ],
} satisfies Tables;

import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('SEVEN_DAY_GOAL', '目标', 20), eventButton('serverManeuver', '演武', 170)],
} satisfies Tables;

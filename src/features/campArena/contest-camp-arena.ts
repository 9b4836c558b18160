import type { Contests } from '#app/game/contest/contest';
import { FW } from '#framework/fw';

export default {
  // Only its inner screens need the other servers.
  zhenyingjingji: { badge: 'RDCampArenaAll', when: () => FW.G_W('全天开启'), coversHub: true },
} satisfies Contests;

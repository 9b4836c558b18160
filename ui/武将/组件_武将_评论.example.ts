import { HeroDiscuss } from '#app/game/hero/community/hero-discuss';
import { screenExample } from '#design/example';
import { prepareCommunity, zhaoYun } from './example-community';

export default screenExample(HeroDiscuss, {
  prepare: prepareCommunity,
  typical: { refId: 800_203 },
  fullest: { refId: zhaoYun },
});

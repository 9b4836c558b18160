/*
 * Sets up the comments screen's example with two heroes: Zhuge Liang as the typical case and Zhao
 * Yun as the fullest.
 */
import { HeroId } from '#app/enum/hero-id';
import { HeroDiscuss } from '#app/game/hero/community/hero-discuss';
import { screenExample } from '#design/example';
import { prepareCommunity } from './example-community';

export default screenExample(HeroDiscuss, {
  prepare: prepareCommunity,
  typical: { refId: HeroId.zhugeLiang },
  fullest: { refId: HeroId.zhaoYun },
});

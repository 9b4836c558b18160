import { textColor } from '#app/enum/colours';
import type { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Need } from '../growth/star-up-slots';

const anybody = '通用武将.png';

/** Shows the required heroes on a card, with the number of selected ones. */
export function showNeededHero(card: ViewHeroItem, need: Need, picked: number): void {
  const { kind, star, camp = 0, campList = [], number } = need;
  if (kind) {
    card.updateByRefId(kind, star);
  } else {
    card.resetItem();
    card.setIcon(anybody);
    card.setStar(star);
    card.setQuality(star);
    if (campList.length) card.setChangeCamp(campList);
    else card.tm('com_type').setSelectedIndex('阵容', Math.max(camp, 0));
    card.setNameBySelfStr(StringUtil.format(FW.G_W('{0}星武将'), star));
  }
  card.showName();
  // Shows the count in place of the level, so that it doesn't cover the face.
  card.setLvBySelfStr(`${picked}/${number}`, picked < number ? textColor.Red : textColor.Green);
}

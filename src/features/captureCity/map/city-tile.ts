import { CmdCityStatus } from '#app/generated/enums';
import type { CmdCity } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { cityIcon } from '../city/city-icon';
import { markOwn, ownArmiesIn } from '../own-armies';

/** Type of the camps' bases, which can't be attacked. */
export const baseType = 1;

const designs = {
  base: 'ui://攻城掠地2/组件_地图_大本营',
  city: 'ui://攻城掠地2/组件_地图_普通城池',
};

/** Loads the designs of cities. Has to finish before a city is created on either map. */
export const loadPlaces = () => FW.UIPackageMgr.loadNeeded('攻城掠地2', '组件_地图_普通城池');

/** City on the war map. It is created once, and updates only what has changed. */
export class CityTile {
  readonly com: Component;
  private readonly isBase: boolean;
  private city: CmdCity | undefined;
  private hasOwnArmy = false;

  constructor(
    private readonly row: RefRow<'cityRef'>,
    onClick: (city: CmdCity) => void,
  ) {
    const { type, name, pos } = row;
    this.isBase = type === baseType;
    this.com = FW.UIPackageMgr.createCom(this.isBase ? designs.base : designs.city, 'pool')!;
    this.com.setPosition(pos.x, pos.y);
    this.com.tm('text_cityName').text = FW.G_W(name);
    this.com.tm('img_city').setClick(() => this.city && onClick(this.city));
    // The component comes from a pool, so it may still show the state of another city.
    for (const page of this.isBase ? ['自己'] : ['自己', '战斗', '守卫']) this.com.setSelectedPage(page, 0);
    for (const transition of this.com.transitions.values()) transition.playByItself();
  }

  /** Shows the city's camp, and whether the player has an army there. */
  show(city: CmdCity): void {
    const { com, row } = this;
    if (city.camp !== this.city?.camp) {
      com.tm('com_type').setSelectedIndex('阵营', city.camp - 1);
      com.tm('img_city').icon = cityIcon(row.type, city.camp);
    }
    this.city = city;
    const hasOwnArmy = ownArmiesIn(row.refId).length > 0;
    if (hasOwnArmy !== this.hasOwnArmy) markOwn(com, hasOwnArmy);
    this.hasOwnArmy = hasOwnArmy;
    this.showState();
  }

  /**
   * Shows the siege with its remaining time, or else the number of defenders. Skips the texts while the city is off the
   * display.
   */
  showState(): void {
    const { com, city } = this;
    if (this.isBase || !city) return;
    const isAtWar = city.status === CmdCityStatus.Battle;
    const left = city.statusEndTime - TimeUtil.now() / 1000;
    com.setSelectedPage('战斗', isAtWar && left > 0);
    com.setSelectedPage('守卫', !isAtWar);
    if (com.view.culled) return;
    if (isAtWar) com.tm('text_attackTime').text = TimeUtil.timeSec2HMSStr(left);
    else com.tm('text_guard').text = String(city.playerNumber);
  }
}

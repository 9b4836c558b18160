import { bars } from './bars';
import { board } from './board';
import { buttons } from './buttons';
import { cells } from './cells';
import { company } from './company';
import { contest } from './contest';
import { days } from './days';
import { event } from './event';
import { feast } from './feast';
import { forge } from './forge';
import { front } from './front';
import { gear } from './gear';
import { keys } from './keys';
import { league } from './league';
import { lineUp } from './line-up';
import { marks } from './marks';
import { meters } from './meters';
import { offer } from './offer';
import { panels } from './panels';
import { plates } from './plates';
import { quest } from './quest';
import { realm } from './realm';
import { reward } from './reward';
import { road } from './road';
import { rows } from './rows';
import { scenery } from './scenery';
import { seals } from './seals';
import { shop } from './shop';
import { starRows } from './star-rows';
import { switches } from './switches';
import { tabs } from './tabs';
import { talk } from './talk';
import { tower } from './tower';
import { trade } from './trade';

/** What screens of many features use: it is drawn while the game loads. */
export const commonStyles = {
  ...panels,
  ...bars,
  ...buttons,
  ...tabs,
  ...rows,
  ...cells,
  ...meters,
  ...switches,
  ...keys,
  ...marks,
  ...starRows,
  ...plates,
  ...seals,
  ...shop,
  ...talk,
  ...reward,
  ...lineUp,
  ...road,
};

/** Every style of the skin by the name that designs use. Those of single features are drawn when they are first asked for. */
export const styles = {
  ...commonStyles,
  ...scenery,
  ...trade,
  ...tower,
  ...realm,
  ...quest,
  ...offer,
  ...league,
  ...gear,
  ...front,
  ...forge,
  ...feast,
  ...event,
  ...days,
  ...contest,
  ...company,
  ...board,
};

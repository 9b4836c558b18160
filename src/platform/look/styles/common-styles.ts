import { bars } from './bars';
import { buttons } from './buttons';
import { cells } from './cells';
import { lineUp } from './line-up';
import { marks } from './marks';
import { meters } from './meters';
import { panels } from './panels';
import { plates } from './plates';
import { reward } from './reward';
import { roundButtons } from './round-buttons';
import { rows } from './rows';
import { seals } from './seals';
import { shop } from './shop';
import { starRows } from './star-rows';
import { stations } from './stations';
import { switches } from './switches';
import { tabs } from './tabs';
import { talk } from './talk';

/** Styles of many features, which are drawn while the game loads. */
export const commonStyles = {
  ...panels,
  ...bars,
  ...buttons,
  ...tabs,
  ...rows,
  ...cells,
  ...meters,
  ...switches,
  ...roundButtons,
  ...marks,
  ...starRows,
  ...plates,
  ...seals,
  ...shop,
  ...talk,
  ...reward,
  ...lineUp,
  ...stations,
};

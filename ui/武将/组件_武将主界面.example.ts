/*
 * Sets up the hero main screen's example: typically without an argument, at its fullest with
 * `codex`.
 */
import { HeroMain } from '#app/game/hero/hub/hero-main';
import { screenExample } from '#design/example';
import { prepareVeteran } from './example-player';

const codex = 1;

export default screenExample(HeroMain, { prepare: prepareVeteran, typical: undefined, fullest: codex });

/*
 * Shows the bond codex without data, prepared by the scholar's example from 天书.
 */
import { HeroUnion } from '#app/game/hero/bonds/hero-union';
import { screenExample } from '#design/example';
import { prepareScholar } from '../天书/example-scholar';

export default screenExample(HeroUnion, { prepare: prepareScholar, typical: undefined });

/*
 * Shows a vice general's details twice: at level 1 with the buttons hidden, and at level 5 with
 * the uid of an owned one.
 */
import { AssistantMonsterInfo } from '#app/game/hero/vice-generals/assistant-monster-info';
import { screenExample } from '#design/example';
import { prepareScholar, viceGeneral } from '../天书/example-scholar';

export default screenExample(AssistantMonsterInfo, {
  prepare: prepareScholar,
  typical: { refId: 2_000_007, level: 1, hideBtn: true },
  fullest: { refId: 2_000_001, level: 5, uid: viceGeneral },
});

/*
 * Shows `SkyBookPloyInfo` for a stratagem without stars and, at its fullest, for the one in the
 * book.
 */
import { screenExample } from '#design/example';
import { SkyBookPloyInfo } from '#features/skyBook/stratagems/ploy-info';
import { inBook, prepareScholar } from './example-scholar';

export default screenExample(SkyBookPloyInfo, {
  prepare: prepareScholar,
  typical: { refId: 2_200_009, star: 0 },
  fullest: inBook,
});

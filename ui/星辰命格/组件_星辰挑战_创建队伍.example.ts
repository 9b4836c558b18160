/*
 * Opens the screen for creating a team, after prepareStars has filled the model.
 */
import { screenExample } from '#design/example';
import { StarCreateGroup } from '#features/starHoroscope/hall/star-create-group';
import { prepareStars } from './example-stars';

export default screenExample(StarCreateGroup, { prepare: prepareStars, typical: undefined });

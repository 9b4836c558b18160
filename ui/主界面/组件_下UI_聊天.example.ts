/*
 * Previews the chat layer with the example player and its badges.
 */
import { MainUIChat } from '#app/game/main-ui/main-ui-chat';
import { screenExample } from '#design/example';
import { prepareHome } from './example-home';

export default screenExample(MainUIChat, { prepare: prepareHome, typical: undefined });

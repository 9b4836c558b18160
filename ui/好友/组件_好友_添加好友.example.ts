/*
 * Opens FriendChooseApply without parameters, after the server of example-friends has been
 * activated.
 */
import { FriendChooseApply } from '#app/game/friend/friend-choose-apply';
import { screenExample } from '#design/example';
import { server } from './example-friends';

export default screenExample(FriendChooseApply, { prepare: () => server.activate(), typical: undefined });

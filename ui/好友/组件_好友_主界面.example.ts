/*
 * Shows `FriendMain` to the player of `example-friends`, without arguments.
 */
import { FriendMain } from '#app/game/friend/friend-main';
import { screenExample } from '#design/example';
import { server } from './example-friends';

export default screenExample(FriendMain, { prepare: () => server.activate(), typical: undefined });

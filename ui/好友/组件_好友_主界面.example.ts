import { FriendMain } from '#app/game/friend/friend-main';
import { screenExample } from '#design/example';
import { line } from './example-friends';

export default screenExample(FriendMain, { prepare: () => line.takeOver(), typical: undefined });

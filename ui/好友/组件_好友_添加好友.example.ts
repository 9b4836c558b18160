import { FriendChooseApply } from '#app/game/friend/friend-choose-apply';
import { screenExample } from '#design/example';
import { line } from './example-friends';

export default screenExample(FriendChooseApply, { prepare: () => line.takeOver(), typical: undefined });

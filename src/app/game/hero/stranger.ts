import { type Camp, campNames } from '#app/enum/camp';

/** The picture of somebody whom the player has yet to meet: a dark shape before the light of his camp. */
export const strangerPicture = ({ camp, name }: { camp: Camp; name: string }): string =>
  `剪影_${campNames[camp - 1]}_${name}`;

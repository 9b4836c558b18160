import { type Camp, campNames } from '#app/enum/camp';

/** Returns the picture of a hero whom the player doesn't own yet: his silhouette in front of his camp's light. */
export const strangerPicture = ({ camp, name }: { camp: Camp; name: string }): string =>
  `剪影_${campNames[camp - 1]}_${name}`;

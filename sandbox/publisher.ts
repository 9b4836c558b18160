/** Which of the free gifts players find every day: what clients know as `freeGiftOpen`. */
export const freeGift = '1';

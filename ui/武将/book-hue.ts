/** Windows about books of war are as green as bamboo. */
export const bookHue = 150;

/** Windows about talents are as violet as the night sky. */
export const talentHue = 262;

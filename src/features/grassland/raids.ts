/** Tells the ranking of raids apart from that of stages, whose type it shares. */
export const raids = 'raids';

/** Key of the ranking by raids. It shares its rank type with the ranking by stages. */
export const raids = 'raids';

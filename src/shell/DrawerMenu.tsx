/** What the side drawer shows. */
export const DrawerMenu = () => null;

/** The menu brings animations and drag handling, which the first screen doesn't need. Loaded together with the home. */
export const loadMenu = () => import('./HomeDrawer');

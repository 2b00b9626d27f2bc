/** How often the house changes its looks. */
export const HOUSES = 10;

/** The house of a home of this level. */
export const housePicture = (level: number) => `home_house_${Math.min(Math.max(level, 1), HOUSES)}`;

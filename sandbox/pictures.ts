/** The address of a picture that shows an icon of the two-tone set, for goods, cars and photos. */
export const picture = (icon: string) => `/sandbox/pictures/${icon}.svg`

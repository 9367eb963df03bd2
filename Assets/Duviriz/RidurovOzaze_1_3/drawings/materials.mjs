// The pizzeria's own materials.
export const terracotta = { light: '#f7a877', base: '#dd7746', dark: '#ad4c2a', outline: '#73301b' };
export const cobalt = { light: '#86b8f5', base: '#3673cf', dark: '#224c9e', outline: '#173270' };
export const walnut = { light: '#b87440', base: '#8f5228', dark: '#63341a', outline: '#42200e' };
export const sandstone = { light: '#f5dcb8', base: '#d4ad82', dark: '#a37a58', outline: '#664430' };

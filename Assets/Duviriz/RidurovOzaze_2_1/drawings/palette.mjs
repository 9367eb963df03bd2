// The cantina's own materials, and the painted flower of its tiles and pots.
import { at, disc, material, path, times } from '../../../../art/drawing/index.mjs';

export const turquoise = material('#9af0de', '#2cc4b4', '#14908e', '#0d5f64');
export const rosa = material('#ff9cc6', '#ee4a92', '#b8266c', '#7c164a');
export const basalt = material('#a5a2b0', '#6f6c7e', '#474454', '#2b2935');
export const fiesta = ['#f2478f', '#ffc428', '#22bfb0', '#ff7f2a', '#8d5ce0', '#6cc83e'];

export const flower = (petal, heart, petals = 6) =>
    times(petals, index => at(0, 0, path('M0-2Q-5-7 0-11 5-7 0-2z', petal), 1, (index * 360) / petals)) + disc(0, 0, 2.8, heart);

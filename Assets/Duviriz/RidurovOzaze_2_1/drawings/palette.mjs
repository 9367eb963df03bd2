// The cantina's own materials, and the painted flower of its tiles and pots.
import { at, disc, path, times } from '../../../../art/drawing/index.mjs';

export const clay = { light: '#f7ab74', base: '#dc7440', dark: '#a84624', outline: '#722c16' };
export const cobalt = { light: '#86a8f8', base: '#3a62d4', dark: '#253f9e', outline: '#1a2a6c' };
export const turquoise = { light: '#9af0de', base: '#2cc4b4', dark: '#14908e', outline: '#0d5f64' };
export const rosa = { light: '#ff9cc6', base: '#ee4a92', dark: '#b8266c', outline: '#7c164a' };
export const basalt = { light: '#a5a2b0', base: '#6f6c7e', dark: '#474454', outline: '#2b2935' };
export const straw = { light: '#fbe3a2', base: '#e6b866', dark: '#b98436', outline: '#7f541c' };
export const fiesta = ['#f2478f', '#ffc428', '#22bfb0', '#ff7f2a', '#8d5ce0', '#6cc83e'];

export const flower = (petal, heart, petals = 6) =>
    times(petals, index => at(0, 0, path('M0-2Q-5-7 0-11 5-7 0-2z', petal), 1, (index * 360) / petals)) + disc(0, 0, 2.8, heart);

// Dishes that only the cards show. They stand on 0,0.
import { disc, down, edge, faint, gleam, line, material, path, radial, round, solid } from '../../../../art/drawing/screens.mjs';

const crust = material('#ffcf80', '#e0903c', '#b0601c', '#74380c');
const slice = 'M-50-4V-60Q-68-70-60-90-46-110 0-110T60-90Q68-70 50-60V-4Q50 4 42 4H-42Q-50 4-50-4z';

// A slice of toast, `spread` with butter or jam.
export const toast = spread =>
    path(slice, crust.dark, edge(crust.outline, 2.8), 'transform="translate(7 3)"') + round(solid(slice, crust, 2.6), 5, '#6a2a00') +
    path(slice, radial('#fff2cc .3, #ffdf9c .8, #f4c070'), 'transform="translate(0 -5) scale(.84 .86)"') + spread;
export const butter =
    path('M-30-74Q-34-36-20-34-12-32-12-24-6-12 0-24 6-34 18-32 34-34 30-70 20-86 0-84-24-86-30-74z', '#ffe680', edge('#e8b030', 1.8), faint(0.95)) +
    round(solid('M-20-72 4-80 24-66 20-50-6-42-22-54z', material('#fffbd0', '#ffe266', '#f0b42c', '#a86a10'), 2.4), 3, '#a05a00') + gleam('M-12-68 4-73', 3, 0.9);
export const jam =
    round(path('M-36-80Q-44-40-28-28-14-14 4-22 34-18 38-44 44-80 16-88-24-94-36-80z', down('#ff6a7c, #d8203c'), edge('#8a1028', 2)), 4, '#6a0018') +
    line('M-24-70q10-10 24-9', '#fff', 4, faint(0.7)) +
    disc(12, -46, 3, '#ff9aa8') + disc(-12, -40, 2.4, '#ff9aa8');


// The fairground on a sunny day, behind its posters and headers.
import { at, down, glow, rect } from '../../../../art/drawing/screens.mjs';
import { coaster, hills } from '../../../../art/drawing/festive.mjs';
import { slots } from './fair.mjs';
import { pavilion } from './scenery.mjs';

const look = (name, x, y, scale) => at(x, y, slots[name].new, scale);

// 1600 by 272. The title hides its middle.
export const skyline =
    rect(0, 0, 1600, 272, 0, down('#3fb0e8, #9fe0f4 .55, #fff4d0')) + glow(800, 262, 760, 130, '#fff0b0') +
    at(60, 236, coaster(460, 110, '#ff9a6a')) + at(1080, 236, coaster(460, 100, '#ff9a6a', 5)) +
    hills(1600, 222, 272, '#8fce6a', { height: 6 }) + look('ferris_wheel', 450, 262, 0.56) + look('carousel', 1196, 268, 0.52) + look('theatre', 120, 266, 0.46) + look('gate', 1390, 270, 0.5) + look('popcorn', 1050, 268, 0.42) + look('ticket_booth', 590, 268, 0.4) + look('swing_boat', 1560, 268, 0.44) +
    rect(0, 262, 1600, 10, 0, '#5a9a3c');

// What is seen through a round window of 470, whose middle is at 280,236.
export const view =
    rect(0, 0, 560, 520, 0, down('#3fb0e8, #9fe0f4 .45, #fff4d0 .8')) + glow(280, 330, 330, 150, '#fff0b0') +
    rect(0, 330, 560, 190, 0, down('#a8dc7a, #5a9a3c')) + look('ferris_wheel', 400, 366, 0.74) + look('carousel', 148, 372, 0.6) + at(280, 392, pavilion, 0.3);

// All of it, 600 across around the foot of its middle.
export const wholeFair =
    look('ferris_wheel', 110, -60, 0.8) + look('theatre', -150, -66, 0.6) + look('swing_boat', 236, -34, 0.5) + look('carousel', -196, -12, 0.62) + look('popcorn', 232, 2, 0.5);

// The fairground when all its lamps are lit, behind its posters and headers.
import { at, down, glow, rect } from '../../../../art/drawing/screens.mjs';
import { coaster, firework, hills, starrySky } from '../../../../art/drawing/festive.mjs';
import { slots } from './fair.mjs';
import { pavilion } from './scenery.mjs';

const look = (name, x, y, scale) => at(x, y, slots[name].new, scale);

// 1600 by 272. The title hides its middle.
export const skyline =
    rect(0, 0, 1600, 272, 0, down('#2a1260, #6a2ab0 .5, #ff7aa8')) + starrySky(1600, 150, 70) + glow(800, 262, 760, 130, '#ffb070') +
    at(60, 236, coaster(460, 110, '#8a4ac8')) + at(1080, 236, coaster(460, 100, '#8a4ac8', 5)) +
    at(240, 70, firework('#ffd23e'), 0.8) + at(1240, 60, firework('#6ff0ff'), 0.9) + at(1020, 44, firework('#ff8fc0'), 0.6) + at(620, 40, firework('#9be24a'), 0.5) +
    hills(1600, 222, 272, '#5a2290', { height: 6 }) + look('ferris_wheel', 450, 262, 0.56) + look('carousel', 1196, 268, 0.52) + look('theatre', 120, 266, 0.46) + look('gate', 1390, 270, 0.5) + look('popcorn', 1050, 268, 0.42) + look('ticket_booth', 590, 268, 0.4) + look('swing_boat', 1560, 268, 0.44) +
    rect(0, 262, 1600, 10, 0, '#4a1878');

// What is seen through a round window of 470, whose middle is at 280,236.
export const view =
    rect(0, 0, 560, 520, 0, down('#3a1a80, #8a3fc8 .45, #ff8fa8 .8')) + starrySky(560, 260, 40) + glow(280, 330, 330, 150, '#ffc07a') + at(120, 92, firework('#ffd23e'), 0.9) + at(440, 120, firework('#6ff0ff'), 0.8) + at(300, 54, firework('#ff9ad0'), 0.6) +
    rect(0, 330, 560, 190, 0, down('#7a48c0, #4a2090')) + look('ferris_wheel', 400, 366, 0.74) + look('carousel', 148, 372, 0.6) + at(280, 392, pavilion, 0.3);

// All of it, 600 across around the foot of its middle.
export const wholeFair =
    look('ferris_wheel', 110, -60, 0.8) + look('theatre', -150, -66, 0.6) + look('swing_boat', 236, -34, 0.5) + look('carousel', -196, -12, 0.62) + look('popcorn', 232, 2, 0.5);

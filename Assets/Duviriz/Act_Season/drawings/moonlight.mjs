// The market by night, behind its posters and headers.
import { at, disc, down, each, glow, path, radial, rect } from '../../../../art/drawing/screens.mjs';
import { hills, starrySky } from '../../../../art/drawing/festive.mjs';
import { palm } from '../../GameMap/base/drawings/nature.mjs';
import { carpets, clay, fruits, house, indigo, kitchen, lamps, sandstone, spices, string, wine } from './bazaar.mjs';
import { lagoon } from './tents.mjs';

const dusk = down('#1e1050, #5a2490 .45, #f0785a');
const moon = glow(0, 0, 76, 76, '#fff0c0') + disc(0, 0, 38, radial('#fffdf0, #ffe9b0'));
const far = (colour, places) => each(places, ([x, size]) => at(x, 0, path('M-30 0V-40C-38-66-14-74 0-92 14-74 38-66 30-40V0z', colour), size));

// 1600 by 272. The title hides its middle.
export const skyline =
    rect(0, 0, 1600, 272, 0, dusk) + starrySky(1600, 150, 80, 31) + at(1010, 62, moon, 0.8) + at(0, 250, far('#7a3a8c', Array.from({ length: 16 }, (_, index) => [40 + index * 104, 0.9 + (index % 3) * 0.25]))) + hills(1600, 232, 272, '#8a3f5c', { height: 4 }) +
    at(90, 266, house(140, 170, clay, wine), 0.8) + at(250, 268, carpets, 0.62) + at(470, 266, house(130, 150, sandstone, lagoon), 0.85) + at(380, 268, palm(-16), 1.2) + at(590, 268, spices, 0.58) + at(1060, 268, lamps, 0.58) +
    at(1230, 268, kitchen, 0.56) + at(1400, 268, palm(20), 1.2) + at(1500, 266, house(160, 190, sandstone, indigo, 3), 0.8) + at(170, 40, string([-180, 0], [180, 0], 9, 26)) + at(1400, 30, string([-200, 0], [200, 0], 10, 26)) + rect(0, 262, 1600, 10, 0, '#5a1f48');

// What is seen through a round window of 470, whose middle is at 280,236.
export const view =
    rect(0, 0, 560, 520, 0, dusk) + starrySky(560, 240, 50, 8) + at(424, 92, moon) + at(0, 316, far('#7a3a8c', [[60, 1.3], [150, 1], [240, 1.5], [340, 1.1], [440, 1.4], [520, 1]])) + rect(0, 312, 560, 210, 0, down('#c87060, #8a3f5c')) +
    at(110, 336, palm(-16), 1.6) + at(470, 340, palm(20), 1.6) + at(290, 356, kitchen, 0.82) + at(280, 44, string([-230, 0], [230, 0], 12, 40));

// 600 across, around the foot of its middle.
export const wholeMarket = at(-190, -70, house(140, 170, clay, wine)) + at(216, -64, house(130, 150, sandstone, lagoon)) + at(6, -34, kitchen, 0.98) + at(-232, 0, palm(-16), 1.4) + at(252, 4, palm(20), 1.3) + at(-196, 10, spices, 0.62) + at(206, 12, fruits, 0.62);

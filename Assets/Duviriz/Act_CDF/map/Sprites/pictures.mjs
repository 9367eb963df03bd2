// The candy, and the icon at the map's edge.
import { at, picture, rimmed } from '../../../../../art/drawing/screens.mjs';
import { cane, grape, jar, lollipops, sweet } from '../../drawings/sweets.mjs';

export default {
    sweets_icon: picture(104, 72, at(52, 36, rimmed(sweet, '#fff', 2.4), 0.94), { density: 1.5 }),
    jar: picture(136, 136, at(68, 128, rimmed(at(26, -52, lollipops[1], 0.72, 15) + at(-38, -96, cane(grape), 0.98, -20) + at(0, 0, jar(), 0.6) + at(0, -22, sweet, 0.98), '#fff', 3.2), 0.9), { density: 1 }),
};

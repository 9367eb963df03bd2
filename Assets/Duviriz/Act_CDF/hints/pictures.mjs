// Behind the hints, apart from the page's pictures.
import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { hall } from '../drawings/factory.mjs';
import { candyPink, cherry, grape, jar, lollipops, sweet, wrapped } from '../drawings/sweets.mjs';

const behind = at(-62, -120, lollipops[1], 1.5, -24) + at(62, -120, lollipops[2], 1.5, 24) + at(0, -150, lollipops[0], 1.5);
const before = at(-92, -20, wrapped(grape), 1.05, -14) + at(92, -20, wrapped(cherry), 1.05, 14) + at(0, -14, sweet, 1.3);

export default {
    emblem: picture(300, 330, at(150, 296, rimmed(at(0, 0, behind, 0.86) + at(0, 0, jar(undefined, candyPink), 1.05) + before, '#fff', 3.4)), { density: 1.5 }),
    backdrop_full: picture(1600, 1080, at(0, 850, hall()), { density: 0.5 }),
};

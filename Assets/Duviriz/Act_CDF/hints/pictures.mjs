// Behind the hints, apart from the page's pictures.
import { at, down, picture, rect, rimmed } from '../../../../art/drawing/screens.mjs';
import { jar, landscape } from '../drawings/sweets.mjs';

export default {
    emblem: picture(300, 330, rimmed(at(150, 312, jar(32), 1.6), '#fff', 4), { density: 1.5 }),
    backdrop_full: picture(1600, 1080, rect(0, 0, 1600, 1080, 0, down('#7a2c8c, #e86ab0 .6, #ffb6d8')) + at(0, 0, landscape(1600, 800)) + rect(0, 920, 1600, 160, 0, '#ff94c8'), { density: 0.5 }),
};

// Behind the hints, apart from the page's pictures.
import { at, picture } from '../../../../art/drawing/screens.mjs';
import { seaside } from '../drawings/beach.mjs';
import { sign } from '../drawings/cone.mjs';

export default {
    emblem: picture(260, 260, at(0, 0, sign, 260 / 136), { density: 1.5 }),
    backdrop_full: picture(1600, 1080, seaside(), { density: 0.5 }),
};

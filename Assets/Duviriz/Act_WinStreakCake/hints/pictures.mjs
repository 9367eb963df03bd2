// Behind the hints and the finished cake, apart from the page's pictures.
import { at, picture } from '../../../../art/drawing/screens.mjs';
import { sign } from '../drawings/cake.mjs';
import { room } from '../drawings/shop.mjs';

export default {
    emblem: picture(260, 260, at(0, 0, sign, 260 / 136), { density: 1.5 }),
    backdrop_full: picture(1600, 1080, room(), { density: 0.5 }),
};

// Behind the delivery race's hints.
import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { champion, cityScene } from '../drawings/street.mjs';

export default {
    emblem: picture(300, 330, at(146, 322, rimmed(champion, '#fff', 4)), { density: 1.5 }),
    backdrop_full: picture(1600, 1080, cityScene(), { density: 0.5 }),
};

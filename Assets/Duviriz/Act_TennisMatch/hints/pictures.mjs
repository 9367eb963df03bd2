// Behind the match's hints.
import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { ball, courtScene, racket } from '../drawings/court.mjs';

export default {
    emblem: picture(300, 330, rimmed(at(48, 306, racket, 1.62, 34) + at(212, 248, ball, 1.9), '#fff', 4), { density: 1.5 }),
    backdrop_full: picture(1600, 1080, courtScene(), { density: 0.5 }),
};

import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { ball, racket } from '../drawings/court.mjs';

export default {
    icon: picture(136, 136, rimmed(at(28, 128, racket, 0.75, 32) + at(98, 96, ball, 0.98), '#fff', 3), { density: 1 }),
    ball: picture(96, 96, at(48, 48, rimmed(at(0, 0, ball, 1.24), '#fff', 2.4)), { density: 1.5 }),
};

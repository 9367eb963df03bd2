import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { cup, plate } from '../drawings/contest.mjs';

export default {
    icon: picture(136, 136, rimmed(at(68, 130, cup, 0.37), '#fff', 3), { density: 1 }),
    plate: picture(96, 96, at(47, 45, plate), { density: 1.5 }),
};

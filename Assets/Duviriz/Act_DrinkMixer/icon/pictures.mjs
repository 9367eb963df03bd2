import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { bottle, drinks } from '../drawings/juice.mjs';

export default {
    icon: picture(136, 136, rimmed(at(36, 72, bottle(drinks[104]), 0.46, -14) + at(100, 72, bottle(drinks[106]), 0.46, 14) + at(68, 72, bottle(drinks[101]), 0.54), '#fff', 3), { density: 1 }),
};

import { rocket } from '../../../../art/drawing/emblems.mjs';
import { at, picture, rimmed, shade, twinkles } from '../../../../art/drawing/screens.mjs';
import { pancakes } from '../../../../art/drawing/wares.mjs';
import { burger } from '../Loading/dishes.mjs';

const dishes = at(98, 178, rimmed(pancakes), 0.8, -3) + at(364, 148, rimmed(burger), 1.06, 4);

export default {
    new_version: picture(460, 200, shade(230, 182, 200, 13) + dishes + at(226, 88, rimmed(rocket, '#fff', 2.6), 1.14, 24) + twinkles([[176, 44, 1], [300, 36, 0.8]])),
};

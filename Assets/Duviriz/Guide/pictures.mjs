// What marks a target. The hand's fingertip is 43,51 to the upper left of its middle.
import { pointer } from '../../../art/drawing/chef.mjs';
import { at, blur, faint, line, picture, rimmed } from '../../../art/drawing/screens.mjs';

// A stroke of chalk whose ends overlap.
const stroke = 'M124 20C70 8 20 44 18 98 16 154 58 182 106 180 158 178 186 138 180 88 174 44 126 14 78 28';
const second = 'M70 34C40 54 28 80 32 112M150 166C166 152 172 128 170 106';

export default {
    chalk_circle: picture(200, 200, line(stroke, '#2a1240', 17, faint(0.5), blur(4)) + line(stroke, '#fff', 10) + line(second, '#fff', 4.5, faint(0.85))),
    guide_hand: picture(134, 134, at(24, 16, rimmed(pointer, '#fff', 3))),
};

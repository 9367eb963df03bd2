// What marks a target. The hand's fingertip is 43,51 to the upper left of its middle.
import { pointer } from '../../../art/drawing/chef.mjs';
import { at, blur, faint, group, line, mottled, picture, rect, rimmed } from '../../../art/drawing/screens.mjs';

// A stroke of chalk whose ends overlap.
const stroke = 'M124 20C70 8 20 44 18 98 16 154 58 182 106 180 158 178 186 138 180 88 174 44 126 14 78 28';
const grain = group(line(stroke, '#fff', 9.5) + rect(0, 0, 200, 200, 0, '#fff0'), mottled('.3 .32', 0.62, 7));

export default {
    chalk_circle: picture(200, 200, line(stroke, '#2a1240', 11, faint(0.35), blur(4)) + line(stroke, '#fff', 7, faint(0.75)) + grain),
    guide_hand: picture(134, 134, at(24, 16, rimmed(pointer, '#fff', 3))),
};

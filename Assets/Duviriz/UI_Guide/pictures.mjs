// What marks a target in the tutorial. The hand's fingertip is at 24,16.
import { pointer } from '../../../art/drawing/chef.mjs';
import { at, blur, faint, group, line, mottled, picture, rect, rimmed } from '../../../art/drawing/screens.mjs';

const stroke = 'M150 26C86 10 24 52 22 118 20 186 70 220 126 216 190 212 224 164 216 106 208 52 150 16 92 34';
const chalk =
    line(stroke, '#2a1240', 13, faint(0.35), blur(4)) + line(stroke, '#ffffff', 8, faint(0.75)) + group(line(stroke, '#ffffff', 11) + rect(0, 0, 240, 240, 0, '#fff0'), mottled('.28 .3', 0.62, 7));

export default {
    circle: picture(240, 240, chalk, { density: 1.5 }),
    hand: picture(130, 130, at(24, 16, rimmed(pointer, '#fff', 3))),
};

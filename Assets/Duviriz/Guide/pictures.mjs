// What marks a target. The hand's fingertip is 43,51 to the upper left of its middle.
import { pointer } from '../../../art/drawing/chef.mjs';
import { at, blur, faint, line, picture, rimmed } from '../../../art/drawing/screens.mjs';

// Strokes of chalk whose ends overlap.
const stroke = 'M124 20C70 8 20 44 18 98 16 154 58 182 106 180 158 178 186 138 180 88 174 44 126 14 78 28';
const second = 'M70 34C40 54 28 80 32 112M150 166C166 152 172 128 170 106';

const box = 'M96 10C64 9 34 10 20 20 8 32 10 62 10 100 10 140 8 168 22 180 36 191 66 190 100 190 138 190 168 192 180 178 192 164 190 136 190 100 190 62 192 34 178 20 164 9 136 10 84 15';
const boxSecond = 'M40 20C26 24 20 32 19 52M160 181C174 177 181 168 181 150';
const chalk = (first, second) => line(first, '#2a1240', 17, faint(0.5), blur(4)) + line(first, '#fff', 10) + line(second, '#fff', 4.5, faint(0.85));

export default {
    chalk_circle: picture(200, 200, chalk(stroke, second)),
    chalk_box: picture(200, 200, chalk(box, boxSecond), { slice: '64,64,64,64' }),
    guide_hand: picture(134, 134, at(24, 16, rimmed(pointer, '#fff', 3))),
};

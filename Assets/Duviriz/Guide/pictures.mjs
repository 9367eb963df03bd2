// What marks a target. The hand's fingertip is 43,51 to the upper left of its middle.
import { pointer } from '../../../art/drawing/chef.mjs';
import { at, blur, faint, line, picture, rimmed } from '../../../art/drawing/screens.mjs';

// Strokes of chalk whose ends overlap.
const stroke = 'M124 20C70 8 20 44 18 98 16 154 58 182 106 180 158 178 186 138 180 88 174 44 126 14 78 28';
const second = 'M70 34C40 54 28 80 32 112M150 166C166 152 172 128 170 106';

// Its middle is thin and straight, so it can be stretched, and a small box shows no seam.
const box = 'M66 10C46 10 28 9 19 19 9 30 10 48 10 66 10 88 8 101 21 112 32 122 48 122 66 122 86 122 101 124 112 111 124 98 122 86 122 66 122 46 124 32 112 20 101 9 84 10 66 10z';
const boxSecond = 'M40 20C26 24 20 32 19 50M92 113C106 109 113 100 113 82';
const chalk = (first, second) => line(first, '#2a1240', 17, faint(0.5), blur(4)) + line(first, '#fff', 10) + line(second, '#fff', 4.5, faint(0.85));

export default {
    chalk_circle: picture(200, 200, chalk(stroke, second)),
    chalk_box: picture(132, 132, chalk(box, boxSecond), { slice: '64,64,64,64' }),
    guide_hand: picture(134, 134, at(24, 16, rimmed(pointer, '#fff', 3))),
};

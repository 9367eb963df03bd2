// What the market's stall sells, for the popups around its levels.
import { bunting } from '../../../../../../art/drawing/festive.mjs';
import { at, each, picture, rimmed, shade, twinkles } from '../../../../../../art/drawing/screens.mjs';
import { foods } from '../../Fight_902_6/drawings/foods.mjs';

const best = name => foods[name][2];
const flags = ['#ff9a2e', '#ffe2a8', '#3fa88c', '#c2502c'];
const shawarma = foods.wrap_back + best('meat') + best('garlic') + best('pickles') + best('wrap_front');
const row = [[best('ayran'), 104, 136], [best('fries'), 202, 130], [best('falafel'), 414, 118], [best('ayran'), 516, 136]];
const onRow = draw => each(row, ([food, x, y]) => draw(x, y, food));

export default {
    level_decorate: picture(620, 150,
        bunting([10, 12], [610, 12], 34, flags, 13) +
        onRow(x => shade(x, 138, 48)) + shade(308, 142, 44) +
        rimmed(onRow((x, y, food) => at(x, y, food)) + at(308, 138, shawarma, 1.02), '#fff', 2.5)),
    win_icon: picture(220, 220,
        rimmed(at(58, 196, best('ayran'), 1.15) + at(164, 186, best('fries'), 1.25) + at(110, 206, shawarma, 1.55)) + twinkles([[24, 40, 1.4], [198, 56, 1.7], [30, 196, 1]])),
};

// What the fair's stall sells, for the popups around its levels.
import { bunting } from '../../../../../../art/drawing/festive.mjs';
import { at, each, picture, rimmed, shade, twinkles } from '../../../../../../art/drawing/screens.mjs';
import { foods } from '../../Fight_902_1/drawings/foods.mjs';

const best = name => foods[name][2];
const flags = ['#ff5f8f', '#ffd23e', '#3fc8b4', '#a06bff'];
const row = [['slush', 112], ['popcorn', 204], ['floss', 416], ['apple_candied', 512]];
const onRow = draw => each(row, ([name, x]) => draw(x, best(name)));

export default {
    level_decorate: picture(620, 150,
        bunting([10, 12], [610, 12], 34, flags, 13) +
        onRow(x => shade(x, 138, 48)) +
        rimmed(onRow((x, food) => at(x, 136, food, 0.95)) + at(306, 98, best('dog') + best('mustard'), 1.2), '#fff', 2.5)),
    win_icon: picture(220, 220,
        rimmed(at(76, 200, best('floss'), 1.3) + at(146, 204, best('popcorn'), 1.4) + at(112, 158, best('dog') + best('ketchup'), 1.4)) + twinkles([[24, 40, 1.4], [198, 56, 1.7], [30, 176, 1]])),
};

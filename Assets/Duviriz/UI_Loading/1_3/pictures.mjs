// The harbour pizzeria, on a golden afternoon.
import { apron, arm, cook, hands, jacket, left, moods, neckerchief } from '../../../../art/drawing/cook.mjs';
import {
    around, at, clip, contact, edge, faceOf, faint, group, line, materials, mottled, oval, path, placed, rect, solid,
} from '../../../../art/drawing/screens.mjs';
import { appliances } from '../../RidurovOzaze_1_3/drawings/appliances.mjs';
import { foods, leaf, lemon } from '../../RidurovOzaze_1_3/drawings/foods.mjs';
import { ovenDrawings } from '../../RidurovOzaze_1_3/drawings/oven.mjs';
import { room } from '../../RidurovOzaze_1_3/drawings/room.mjs';
import { best, garland, roomPicture, scenePicture, steam } from '../composition.mjs';

const { green, pine, terracotta } = materials;
const blade = 'M-10-52C-14-76-56-70-56-96V-164Q0-184 56-164V-96C56-70 14-76 10-52z';
const peel = rect(-6, -62, 12, 130, 5, faceOf(pine), edge(pine.outline, 2.4)) +
    solid(blade, pine, 2.6) + line('M-50-160Q0-178 50-160', '#fff6e0', 4) +
    group(oval(0, -116, 46, 44, '#fffaf0', mottled('.05 .07', 0.38), faint(0.6)), clip(path(blade, '#000')));
const baker = cook({
    mood: moods.glad, lean: 4, legs: '', clothes: jacket() + apron(green) + neckerchief(green),
    behind: left(arm([80, 112], [104, 74], hands.open, '', undefined, green)) +
        arm([88, 108], [126, 54], hands.fist, at(0, 0, peel, 0.9, 9), undefined, green),
});
const pizza = contact(2, 10, 72, 40) + appliances.board[2] + at(0, -4, best(foods, 'pizza', 'salami', 'olives', 'basil'));
const oven = ovenDrawings.oven[2] + placed(foods.pizza_baked, [[973, 590, 0.96], [1095, 590, 0.96]]);
const twig = placed(leaf(0), [[0, 0, 2.6, 150], [-14, 0, 2.4, 100], [12, 2, 2.5, 256]]) + placed(leaf(), [[-6, 2, 2.6, 200], [8, 0, 2.3, 222]]);
const branches = garland({ count: 7, cord: '#4a3a3a', draw: () => twig }) + garland({ count: 2, draw: () => at(0, 26, lemon, 1.5, 80) });

export default {
    room: roomPicture(room, { light: '#ffe2a0', shade: '#7a4a6a', hanging: branches }),
    scene: scenePicture({
        light: '#ffeab0',
        top: { material: terracotta },
        figure: [baker, 330, 236, 1.12],
        things: [
            [around([662, 528], appliances.cloth[2]), 556, 444, 0.9],
            [around([1034, 606], oven), 904, 386],
            [pizza, 568, 384, 2],
            [steam, 552, 312, 1.1],
            [best(foods, 'lemonade'), 136, 430, 1.7],
        ],
    }),
};

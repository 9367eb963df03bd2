// The sushi and teppan bar, by night. Its cat is at work.
import { around, at, placed } from '../../../../art/drawing/index.mjs';
import { appliances } from '../../RidurovOzaze_1_4/drawings/appliances.mjs';
import { cat } from '../../RidurovOzaze_1_4/drawings/cat.mjs';
import { foods } from '../../RidurovOzaze_1_4/drawings/foods.mjs';
import { vermilion } from '../../RidurovOzaze_1_4/drawings/palette.mjs';
import { lanterns, petal, room } from '../../RidurovOzaze_1_4/drawings/room.mjs';
import { best, garland, roomPicture, scenePicture } from '../composition.mjs';

const kettle = appliances.kettle[2] + appliances.tea_spout[2] + placed(best(foods, 'tea'), [[92, 626], [178, 626]]);
const cutting = around([370, 520], appliances.cutting_board[2] + at(318, 483, foods.tuna_slices) + at(436, 483, foods.salmon_fillet));
const fallen = [[430, 450, 1.5, 70], [456, 436, 1.3, -40], [822, 520, 1.5, 110], [1104, 500, 1.6, -80], [1130, 484, 1.3, 30], [1176, 520, 1.5, -110]];

export default {
    room: roomPicture(room, {
        light: '#ff9ac0', shade: '#1a1450',
        hanging: garland({ from: 300, spans: 5, count: 3, cord: '#140e1a', sag: 10, draw: index => at(0, 100, lanterns[index % 2], 1.5) }),
    }),
    scene: scenePicture({
        light: '#ffc890',
        top: { material: vermilion, texture: placed(petal('#ffd0e2'), fallen) },
        figure: [cat.cat[2], 520, 396, 2.55],
        things: [
            [around([1272, 374], room.bonsai), 1046, 364, 1.2],
            [around([127, 650], kettle), 205, 450, 0.95],
            [cutting, 510, 440, 1.2],
            [appliances.geta_on_bar[2] + at(0, -2, foods.rice + best(foods, 'salmon_topping', 'avocado')), 860, 376, 2],
        ],
    }),
};

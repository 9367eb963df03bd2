// The cantina, in the heat of noon.
import { apron, arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { around, at, materials, placed } from '../../../../art/drawing/index.mjs';
import { shirt, sunHat } from '../../../../art/drawing/outfits.mjs';
import { appliances } from '../../RidurovOzaze_2_1/drawings/appliances.mjs';
import { foods } from '../../RidurovOzaze_2_1/drawings/foods.mjs';
import { fiesta, rosa, turquoise } from '../../RidurovOzaze_2_1/drawings/palette.mjs';
import { flag, room } from '../../RidurovOzaze_2_1/drawings/room.mjs';
import { best, garland, roomPicture, scenePicture } from '../composition.mjs';

const { ivory } = materials;
const host = cook({
    mood: moods.joyful, lean: 3, legs: '', hat: sunHat(rosa), clothes: shirt(ivory) + apron(rosa),
    behind: left(arm([80, 112], [112, 64], hands.open, '', ivory, rosa)) +
        arm([80, 112], [112, 64], hands.open, '', ivory, rosa),
});
const taco = appliances.plate_on_serape[2] + at(0, -2, best(foods, 'shell_back', 'lettuce', 'meat', 'salsa', 'shell_front'));
const jar = appliances.vitrolero[2] + placed(appliances.tap[2] + best(foods, 'agua'), [[1180, 636], [1262, 636]]);

export default {
    room: roomPicture(room, {
        light: '#fff0b0', shade: '#2a8c9c',
        hanging: garland({ count: 4, cord: '#fff3dc', draw: index => at(0, 0, flag(fiesta[index % 6], index), 1.15) }),
    }),
    scene: scenePicture({
        light: '#fff6c0',
        top: { material: turquoise },
        figure: [host, 604, 206, 1.06],
        things: [
            [around([674, 526], appliances.serape.drawing[2]), 606, 442],
            [appliances.trompo[2], 190, 396, 1.28],
            [around([1226, 654], jar), 1036, 454],
            [appliances.basket_on_worktop[2] + best(foods, 'nachos', 'guacamole'), 400, 398, 1.4],
            [appliances.molcajete[2], 830, 390, 1.35],
            [taco, 606, 396, 1.75],
        ],
    }),
};

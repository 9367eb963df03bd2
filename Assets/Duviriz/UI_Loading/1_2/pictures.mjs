// The diner, at sunset.
import { apron, arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { shirt } from '../../../../art/drawing/outfits.mjs';
import { around, at, contact, down, edge, glow, line, material, materials, oval, path, solid, star } from '../../../../art/drawing/screens.mjs';
import { appliances, squeezeBottle } from '../../RidurovOzaze_1_2/drawings/appliances.mjs';
import { foods } from '../../RidurovOzaze_1_2/drawings/foods.mjs';
import { room } from '../../RidurovOzaze_1_2/drawings/room.mjs';
import { best, garland, roomPicture, scenePicture } from '../composition.mjs';

const { red, steel, teal, yellow } = materials;
const paper = material('#ffffff', '#fbf8ff', '#d9d2ec', '#7d6f9e');
const cap = at(0, -66,
    solid('M-60 14Q-56-46-40-52 0-70 40-52 56-46 60 14 0-14-60 14z', paper) + line('M-40-52Q-6-34 0-4M40-52Q6-34 0-4', paper.dark, 2.5) +
    solid('M-61 4Q0-26 61 4L60 18Q0-12-60 18z', red, 2.2) + at(34, -26, path(star(5, 12, 5), red.base)), 1, 7);
const tray =
    oval(0, 5, 78, 15, steel.dark, edge(steel.outline, 2.4)) + oval(0, 0, 78, 15, down(`${steel.light}, ${steel.base}`), edge(steel.outline, 2.4));
const burger = best(foods, 'bun_bottom', 'lettuce', 'patty', 'tomato', 'bun_top');
const serving = cook({
    mood: moods.winking, lean: -4, legs: '', hat: cap, clothes: shirt(teal) + apron(paper),
    behind: left(arm([80, 112], [108, 74], hands.open, '', teal, paper)) + arm([96, 112], [142, 26], hands.open, '', teal, paper) +
        at(162, -18, tray + at(-28, -4, best(foods, 'fries', 'carton'), 0.72) + at(32, 2, best(foods, 'shake'), 0.85)),
});
const lights = ['#ffe27a', '#ff8fc8', '#7df0ff'];

export default {
    room: roomPicture(room, {
        light: '#ffd9a0', shade: '#4a2a8a', shift: 130,
        hanging: garland({ count: 4, cord: '#4b3a8c', draw: index => glow(0, 14, 44, 44, lights[index % 3]) + oval(0, 14, 10, 13, '#fffbe6') }),
    }),
    scene: scenePicture({
        light: '#ffe0b0',
        top: { material: { ...steel, base: '#dfe8f6' }, top: down('#7fd6c0, #c2f5e2') },
        figure: [serving, 812, 236, 1.12],
        things: [
            [around([1384, 676], appliances.jukebox), 172, 412, 1.15],
            [appliances.basket[2] + at(0, 6, burger), 530, 368, 2],
            [contact(3, 36, 44, 14) + best(foods, 'fries', 'carton'), 314, 404, 1.3],
            [squeezeBottle(red), 896, 416, 1.5],
            [squeezeBottle(yellow), 942, 424, 1.5],
            [best(foods, 'shake'), 1050, 436, 1.5],
        ],
    }),
};

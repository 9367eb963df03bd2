// The crêperie, on a bright morning.
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { around, at, contact, cylinder, faint, flat, gleam, line, materials, path, placed, radial, rod } from '../../../../art/drawing/index.mjs';
import { appliances } from '../../RidurovOzaze_1_1/drawings/appliances.mjs';
import { blueberry, foods, strawberry } from '../../RidurovOzaze_1_1/drawings/foods.mjs';
import { room } from '../../RidurovOzaze_1_1/drawings/room.mjs';
import { best, garland, roomPicture, scenePicture } from '../composition.mjs';

const { iron, pine, red } = materials;
const pan =
    rod('M-62 2l-58 14', red.base, red.outline, 10) + cylinder({ radius: 62, height: 10, material: iron }) +
    flat(0, 0, 53, radial(`${iron.light}, ${iron.dark}`, 0.4, 0.35, 0.7)) + gleam('M-46-10q9-14 32-18', 3, 0.4);
const flying = at(0, 0, foods.crepe_golden, '1 1.1', -16) + line('M-66 40q-6 16-2 30M52 26q8 14 6 30', '#fff', 4);
const tossing = cook({
    mood: moods.joyful, lean: 4, legs: '',
    behind: left(arm([80, 112], [104, 74], hands.open)),
    before: at(222, -4, pan) + at(240, -98, flying) + arm([74, 102], [104, 28], hands.fist),
});
const coffee = appliances.group_head[2] + best(foods, 'coffee');
const machine = appliances.coffee_machine[2] + placed(coffee, [[102, 618], [202, 618]]);
const grain = line('M200 446h260M420 470h300M230 512h200M760 440h220M900 500h260M560 528h180M1080 462h120', pine.dark, 2, faint(0.35));
const pennants = ['#ff8a7a', '#fff6e4', '#3fb9be', '#ffd257', '#fff6e4'];

export default {
    room: roomPicture(room, {
        light: '#fff3c0', shade: '#2f74b0',
        hanging: garland({ count: 5, cord: '#fff6e4', draw: index => path('M-26 0h52L0 46z', pennants[index % 5]) }),
    }),
    scene: scenePicture({
        light: '#fff6d0',
        top: { material: pine, texture: grain },
        figure: [tossing, 436, 236, 1.12],
        things: [
            [around([54, 372], appliances.tulips), 1010, 366, 1.3],
            [around([152, 650], machine), 171, 433, 0.9],
            [appliances.plate_on_board[2] + at(0, -3, best(foods, 'crepe', 'cream', 'berries')), 690, 374, 1.95],
            [contact(0, 12, 20, 7) + strawberry, 470, 428, 1.4, -18],
            [contact(0, 7, 12, 5) + blueberry, 508, 440, 1.4],
            [appliances.berry_tub[2], 968, 394, 1.02],
        ],
    }),
};

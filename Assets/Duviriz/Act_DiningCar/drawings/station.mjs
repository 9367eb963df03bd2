// What stands at the station and in its valley, each with its foot at 0,0.
import {
    at, ballOf, disc, down, each, edge, faint, gleam, glow, line, materials, oval, path, placed, rect, rod, sideOf, star, times,
} from '../../../../art/drawing/index.mjs';
import { arch, blind, flag, flowerBox, house, lamplight, onSide, paint, pane, roofs, spread, walls } from '../../GameMap/base/drawings/masonry.mjs';
import { person } from '../../GameMap/base/drawings/props.mjs';
import { livery } from './train.mjs';

const { gold, iron, pine, red, wood } = materials;
const timber = paint('#c8844c');
const tiles = paint('#c8503c');

export const clockFace = radius =>
    disc(0, 0, radius, '#fffbe8', edge(gold.outline, 3.4)) + disc(0, 0, radius, 'none', edge(gold.base, 1.8)) +
    line(`M0 0V${-radius * 0.62}M0 0L${radius * 0.42} ${radius * 0.2}`, iron.outline, 2.4) + disc(0, 0, 2, red.base);

const lit = shutter => each([-15, 9.5], x => rect(x, -22, 6, 24, 1, shutter.base, edge(shutter.outline, 1))) + pane(15, 20, lamplight) + at(0, 3, flowerBox(22, '#ff7a5c'));

// The station's house in half-timber, with a clock tower: 300 wide and 250 high.
export const stationHouse = at(-16, 0,
    walls(230, 84, 40, paint('#fff0d4')) + line('M-113-42H113M-113-82H113M-76-82V0M-38-82V0M38-82V0M76-82V0', timber.dark, 5) + onSide(115, 0, rect(10, -64, 20, 26, 2, lamplight, edge(timber.outline, 1.6))) +
    each([-94, -57, 57, 94], x => at(x, -12, lit(livery))) + at(0, -84, roofs.pitched(230, 40, 46, tiles, paint('#fff0d4'))) +
    at(-76, -112, walls(34, 24, 12, paint('#fff0d4')) + at(0, -5, pane(14, 14, lamplight)) + at(0, -24, roofs.gabled(34, 12, 16, tiles, paint('#fff0d4')))) + at(92, -112, walls(34, 24, 12, paint('#fff0d4')) + at(0, -5, pane(14, 14, lamplight)) + at(0, -24, roofs.gabled(34, 12, 16, tiles, paint('#fff0d4')))) +
    walls(66, 152, 26, paint('#fff0d4')) + line('M-30-88H30M-30-150H30M-30-88L30-150M30-88L-30-150', timber.dark, 4.4, faint(0.9)) + at(0, -120, clockFace(22)) + at(0, -152, roofs.hipped(66, 26, 52, tiles)) + at(13, -210, flag('#ffcb3d')) +
    path(arch(42, 56), livery.base, edge(livery.outline, 2)) + path(arch(34, 50), lamplight) + line('M0-50V0M-17-26H17', livery.base, 3) + at(0, -62, blind(84, 14, red, 9)));

export const chalet = (wall, roof) => house({ width: 74, floors: 2, rise: 34, kind: 'gabled', wall: paint(wall), roof: paint(roof), trim: materials.green });

export const lantern =
    rod('M0 0v-84M-7 0h14', iron.light, iron.outline, 3) + rod('M0-78Q-20-92-24-74M0-78Q20-92 24-74', iron.light, iron.outline, 1.6) +
    each([-24, 24], x => glow(x, -62, 26, 26, '#ffe08a') + path(`M${x - 7}-70h14l-3 16h-8z`, '#fff3b0', edge(iron.outline, 1.8)) + path(`M${x - 9}-70l9-7 9 7z`, iron.base, edge(iron.outline, 1.4))) + disc(0, -87, 4.5, ballOf(gold), edge(gold.outline, 1.3)) + at(0, -44, oval(0, 0, 11, 7, '#ff7a5c') + placed(disc(0, 0, 3.5, '#ffd23f'), [[-6, -3], [5, -4], [0, 3]]));

const suitcase = ({ light, base, dark, outline }, width, height) =>
    rod(`M${-width / 6} ${-height}v-5h${width / 3}v5`, dark, outline, 1.4) + rect(-width / 2, -height, width, height, 4, down(`${light}, ${base} .4, ${dark}`), edge(outline, 1.8)) + each([-0.28, 0.28], place => rect(width * place - 2.5, -height, 5, height, 0, gold.base, edge(gold.outline, 0.8)));
export const luggage = at(-16, 0, suitcase(paint('#c8643c'), 40, 28)) + at(20, 2, suitcase(paint('#3f8ef0'), 32, 36)) + at(-14, -28, suitcase(paint('#8a5ac8'), 32, 20)) + at(-10, -52, oval(0, 0, 17, 4, '#fbe3a2', edge('#9a7030', 1.2)) + path('M-9-1q1-12 9-12t9 12z', '#fbe3a2', edge('#9a7030', 1.2)) + line('M-9-3h18', red.base, 3));

const tray = oval(0, 0, 14, 4, '#eef4ff', edge('#5a6a94', 1.3)) + path('M-9-1Q-8-12 0-12T9-1z', '#cfdbe9', edge('#56688a', 1.3)) + disc(0, -13, 1.8, gold.base);
export const waiter = at(0, 0, person({ shirt: '#ffffff', hair: '#402e48' }), 1.2) + rod('M8-26l9-9', '#fff', '#8a7ab0', 1.4) + at(20, -38, tray) + rect(-6, -22, 12, 3.5, 1, red.base);
export const guests = at(-14, 0, person({ shirt: '#8a5ac8', hair: '#f0b840' }), 1.2) + at(14, 2, person({ shirt: '#2a8a68', hair: '#5a2c1c', skin: '#c88a5c' }), 1.25);
export const waver = at(0, 0, person({ shirt: '#ff7a5c', hair: '#2c1c1c', skin: '#e0a474' }), 1.2) + rod('M8-26l8-16', '#e0a474', '#8c5228', 1.4);

export const waterTower =
    line('M-26 0L-18-74M26 0L18-74M-22-36H22M-24-20L20-58M24-20L-20-58', wood.outline, 7) + line('M-26 0L-18-74M26 0L18-74M-22-36H22M-24-20L20-58M24-20L-20-58', pine.dark, 4) +
    path('M-34-76V-124H34V-76Q0-64-34-76z', sideOf(paint('#c8643c')), edge('#5a2410', 2)) + line('M-34-86Q0-74 34-86M-34-112Q0-100 34-112', iron.light, 3.4) + path('M-40-122L0-152 40-122Q0-110-40-122z', sideOf(livery), edge(livery.outline, 2)) + rod('M34-92h22v18', iron.light, iron.outline, 3.4);

export const signal = rod('M0 0v-112', '#fff', iron.outline, 3) + at(0, -100, rect(0, -6, 42, 12, 3, down('#ff7a6a, #d8323c'), edge(red.outline, 1.8)) + rect(27, -6, 6, 12, 0, '#fff'), 1, -32) + disc(0, -100, 8, iron.base, edge(iron.outline, 1.8)) + disc(0, -100, 4, '#7af08a') + glow(0, -100, 13, 13, '#7af08a');

// The line's bridge in the distance, 420 wide: its deck is at y = -70.
export const viaduct = times(6, index => at(index * 70 - 175, 0, path('M-35 0V-66H35V0H26V-28a26 26 0 0 0-52 0V0z', down('#e8c4b4, #b890a0'), edge('#7a5478', 1.8)))) + rect(-214, -74, 428, 10, 2, '#f4d8c4', edge('#7a5478', 1.8));

export const planter = rect(-34, -14, 68, 14, 3, down('#e8a070, #b8643c'), edge('#6a2c14', 1.8)) + spread(7, 64, index => disc(0, -17, 7, ['#5a9a48', '#7ab850'][index % 2]) + disc(0, -20 - (index % 2) * 3, 4.2, ['#ff7a5c', '#ffd23f', '#ff9ac0', '#ffffff'][index % 4]));
export const board = rod('M-40 0v-62M40 0v-62', pine.base, wood.outline, 3) + rect(-58, -84, 116, 40, 7, down(`${livery.light}, ${livery.base} .4, ${livery.dark}`), edge(gold.outline, 3)) + rect(-53, -79, 106, 30, 5, 'none', edge(gold.base, 2)) + each([-28, 0, 28], x => at(x, -64, path(star(5, 9, 4.5, 1), gold.light))) + gleam('M-48-76h60', 2, 0.6);
export const chapel = at(-10, 0, walls(40, 40, 26, paint('#fff6e4')) + at(0, -40, roofs.gabled(40, 26, 22, tiles, paint('#fff6e4')))) + at(-30, 2, walls(20, 66, 10, paint('#fff6e4')) + at(0, -46, clockFace(6)) + path('M-13-64L3-106 19-68z', livery.base, edge(livery.outline, 1.6)));

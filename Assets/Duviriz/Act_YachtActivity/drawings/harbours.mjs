// What stands on the islands and swims between them, each with its foot at 0,0.
import {
    at, ballOf, cylinder, disc, down, each, edge, faint, flat, gleam, glow, line, materials, oval, path, placed, rect, rod,
    sideOf, star, times,
} from '../../../../art/drawing/index.mjs';
import { arch, blind, door, flag, glass, house, lamplight, onSide, paint, roofs, spread, walls } from '../../GameMap/base/drawings/masonry.mjs';
import { wake } from '../../GameMap/base/drawings/nature.mjs';

const { china, gold, iron, red, teal, wood } = materials;
const plaster = paint('#f4f6fc');
const dome = paint('#3f8ef0');

// ---- the white town

const cupola = radius => path(`M${-radius} 0A${radius} ${radius * 1.05} 0 0 1 ${radius} 0z`, ballOf(dome), edge(dome.outline, 1.6)) + rod(`M0 ${-radius}v-9`, '#fff', dome.outline, 0.8) + gleam(`M${-radius * 0.6} ${-radius * 0.4}q${radius * 0.2}-${radius * 0.4} ${radius * 0.5}-${radius * 0.5}`, 3, 0.8);
const opening = path(arch(11, 19), glass, edge(dome.base, 3)) + line('M-9 1H9', dome.outline, 1.2, faint(0.6));
const cube = (width, floors, depth = 20, top = '') =>
    at(-depth / 2, 0, walls(width, floors * 28 + 6, depth, plaster) + times(floors, floor => at(0, -8 - floor * 28, spread(Math.max(1, Math.round(width / 30)), width, index => (floor || index ? opening : at(0, 8, door(dome, 13, 22)))))) + at(depth / 2, -floors * 28 - 6, top));

export const whiteChurch =
    at(30, -4, cube(54, 1, 22)) + cube(74, 2, 28, at(0, -6, cylinder({ radius: 26, height: 8, material: plaster })) + at(0, -8, cupola(26))) + at(-52, 2, walls(24, 66, 12, plaster) + path(arch(14, 24), glass, 'transform="translate(0 -36)"', edge(dome.base, 2)) + at(0, -44, disc(0, 0, 5, ballOf(gold), edge(gold.outline, 1.2))) + at(6, -70, cupola(13)));
export const whiteHouses = at(-44, -8, cube(56, 2, 20)) + at(42, -6, cube(50, 1, 22, at(0, -4, cupola(19)))) + at(0, 6, cube(52, 1, 18)) + placed(disc(0, 0, 7, '#f0529a') + disc(4, -5, 5, '#ff8cc0'), [[-36, 0], [-28, -6], [34, 2], [72, -4, 0.8]]);
export const windmill =
    path('M-24 0L-18-66H18L24 0Q0 10-24 0z', sideOf(plaster), edge(plaster.outline, 1.6)) + path(arch(14, 24), dome.base, edge(dome.outline, 1.2)) + at(0, -34, path(arch(9, 14), glass, edge(dome.base, 2))) + path('M-23-64L0-94 23-64Q0-56-23-64z', sideOf(paint('#d8a05a')), edge(wood.outline, 1.6));
export const sails = times(8, index => at(0, 0, line('M0 0V-52', wood.outline, 2.4) + path('M2-14 18-20 15-48 2-50z', '#fffdf4', edge('#b0a088', 1.2)), 1, index * 45)) + disc(0, 0, 6, ballOf(gold), edge(gold.outline, 1.5));

// ---- the cove

export const volcano =
    path('M-190 0Q-110-22-62-118-50-134-36-130-14-122 4-130 24-134 40-122 90-26 190 0 90 16 0 14T-190 0z', down('#b08ac0, #7a6aa8 .5, #5aa078'), edge('#3a3468', 2)) + path('M40-122Q90-26 190 0 120 12 60 12 60-60 12-128z', '#30285a40') +
    path('M-62-118q12-14 26-12 22 8 40 0 20-4 36 8-14 10-22 4-6 30-14 6-8 44-18 8-10 18-18-4-14 8-30-10z', down('#ffd23f, #ff6a2e'), edge('#b83a14', 1.6));
export const smoke = placed(disc(0, 0, 20, ballOf(paint('#f0e6f8'))), [[0, 0], [14, -22, 1.2], [36, -42, 1.4], [0, -46, 0.9]]);
export const wreck =
    rod('M-8-20L8-112M-26-92l58 8', wood.base, wood.outline, 4) + path('M-18-86l44 6-6 44q-20-2-34-12z', '#f4ecd8', edge('#8a7a60', 1.6)) + disc(4, -62, 7, '#5a4a58') + line('M-6-50l20 4M14-52l-18 8', '#5a4a58', 2.6) +
    path('M-74-40L-58-30H36L72-56Q70-14 44 4H-44Q-70-10-74-40z', down(`${wood.light}, ${wood.dark}`), edge(wood.outline, 2)) + line('M-66-24H62M-58-10H52', wood.outline, 1.6, faint(0.6)) + path('M-30-20l12-4 4 14-14 4zM10-14l14-2 0 10z', '#3a2030') + at(0, 4, wake(74));
export const chestOnSand = oval(0, 0, 26, 6, '#c89858') + placed(disc(0, 0, 4, gold.base, edge(gold.outline, 1)), [[-22, -2], [20, -1], [26, -3], [-14, 1]]) + rect(-17, -20, 34, 20, 3, down(`${wood.light}, ${wood.dark}`), edge(wood.outline, 1.6)) + path('M-17-20Q-17-36 0-36T17-20z', wood.base, edge(wood.outline, 1.6)) + rect(-17, -22, 34, 4, 0, gold.base) + rect(-4, -24, 8, 9, 2, gold.light, edge(gold.outline, 1.2));

// ---- the marina

const suite = rect(-9, -16, 18, 17, 2, lamplight, edge(gold.outline, 1.3)) + line('M-10 2h20', '#fff', 2.6) + placed(disc(0, 0, 1.6, '#ff5f86'), [[-6, 0], [0, -1], [6, 0]]);
const wing = (width, floors) => walls(width, floors * 26 + 8, 26, paint('#ffe9d0')) + times(floors, floor => at(0, -9 - floor * 26, spread(Math.round(width / 26), width - 6, () => suite)));
export const grandHotel = at(-12, 0,
    at(-104, -4, wing(84, 3) + at(0, -86, roofs.hipped(84, 26, 18, paint('#ff7a5c')))) + at(104, -4, wing(84, 3) + at(0, -86, roofs.hipped(84, 26, 18, paint('#ff7a5c')))) + wing(126, 5) +
    at(0, -138, roofs.hipped(126, 26, 24, paint('#ff7a5c'))) + at(12, -158, path(star(5, 26, 13, 3), ballOf(gold), edge(gold.outline, 2)) + glow(0, 0, 40, 40, '#fff3a0')) + rect(-40, -30, 80, 30, 3, lamplight, edge(gold.outline, 2)) +
    at(0, -30, blind(92, 14, red, 9)) + each([-24, 0, 24], x => path(arch(14, 22), '#c86a4a', `transform="translate(${x} 0)"`, edge(gold.outline, 1.2))) + onSide(63, 0, times(4, floor => rect(8, -34 - floor * 26, 9, 14, 1, lamplight))));
export const pavilion =
    each([-34, -12, 12, 34], x => rod(`M${x} 0V-44`, '#fff', '#b08ab8', 2)) + path('M-48-42Q-20-56 0-82 20-56 48-42 24-34 0-34T-48-42z', down('#ff9aae, #e0487e'), edge('#8a1c4a', 1.8)) + at(0, -80, flag('#ffd23f'), 0.8) + rect(-42, -6, 84, 8, 2, '#fff4e0', edge('#b08ab8', 1.6)) + line('M-40-16H40', '#fff', 3);
export const lampPost = rod('M0 0v-52', iron.light, iron.outline, 0.8) + glow(0, -60, 26, 26, '#ffe98a') + disc(0, -60, 8, '#fff6c8', edge(gold.outline, 1.6));

// ---- the sea's own

export const dolphin =
    path('M-44 2C-40-34-4-50 24-34L42-38 34-24Q44-14 40-2 30-14 20-14 8-8 12 2L0-6Q-24-8-30 4z', ballOf(paint('#4aa0e0')), edge('#1c4a86', 1.8)) + path('M-34-4Q-20-18 14-18 4-8-10-7T-30 4z', '#e8f6ff') + path('M-8-40q-2-14-14-16 2 10-2 18z', '#3a88c8', edge('#1c4a86', 1.6)) + disc(22, -27, 2.4, '#14284a') + line('M30-20q6 0 10-4', '#1c4a86', 1.4);
export const spray = placed(disc(0, 0, 5, '#ffffffd0'), [[-40, -2], [-30, -10, 0.8], [-50, -9, 0.6], [-22, 1, 0.9]]) + at(-34, 4, wake(26));
export const buoy = at(0, 2, wake(20)) + path('M-13 0L-6-30H6L13 0Q0 7-13 0z', sideOf(red), edge(red.outline, 1.6)) + path('M-10.5-11h21l2 8q-12.5 4-25 0z', '#fff') + rod('M0-30v-8', iron.light, iron.outline, 0.6) + disc(0, -42, 5, '#fff2a0', edge(gold.outline, 1.5)) + glow(0, -42, 14, 14, '#fff2a0');
export const turtle = wake(28) + placed(oval(0, 0, 9, 4, '#7ac060', edge('#2c6a3a', 1.2)), [[-18, -2, 1, 24], [18, 0, 1, -24]]) + oval(26, -8, 8, 7, '#8ad070', edge('#2c6a3a', 1.4)) + disc(28, -10, 1.5, '#1c2c28') + path('M-20-3Q-16-24 2-24T22-3Q0 5-20-3z', ballOf(paint('#b8803c')), edge('#5a3414', 1.6)) + line('M-8-20l4 17M8-21l2 18M-17-12H19', '#5a3414', 1.2, faint(0.6));
export const reef = each([[-24, '#ff7a9a', -8], [0, '#ffb347', 4], [22, '#b07af0', 10]], ([x, colour, turn]) => at(x, 0, line('M0 0V-18M0-9L-8-20M0-6L8-16', paint(colour).outline, 7) + line('M0 0V-18M0-9L-8-20M0-6L8-16', colour, 4), 1, turn)) + oval(0, 2, 40, 7, '#ffffff60');
// A ship's restaurant tender with a striped roof.
export const tender = colours => wake(46) + rod('M-22-14v-26M22-14v-26', '#fff', '#8a7a90', 1.4) + at(0, -52, blind(56, 13, colours, 7)) + at(0, -20, flat(-8, 0, 6, '#fff', edge('#a090b0', 1)) + flat(8, 0, 6, '#ffd890', edge('#a09070', 1))) + path('M-42-16H44Q38 2 26 2H-28Q-40 0-42-16z', down('#ffffff, #dfe8f6'), edge(china.outline, 1.6)) + line('M-40-11H41', colours.base, 3.6);

export const townHouse = (wall, roof) => house({ width: 62, floors: 2, wall: paint(wall), roof: paint(roof), trim: teal });

// What stands in the fairground from the first day: the cook's pavilion, Velko's wagon, and all that grows there.
import {
    across, at, ballOf, disc, down, each, edge, faint, gleam, glow, line, materials, mirrored, path, placed, polar, rect, rod,
    times,
} from '../../../../art/drawing/index.mjs';
import { bigWheel } from '../../../../art/drawing/festive.mjs';
import { ware } from '../../../../art/drawing/things.mjs';
import { flowerBox, onSide, pane, roofs, stone, walls } from '../../GameMap/base/drawings/masonry.mjs';
import { banner, canopy, cream, drum, frontArc, grape, lagoon, raspberry, rimPoint, sunny } from './tents.mjs';

const { gold, iron, pine, wood } = materials;

const cornDog =
    rod('M0 66V20', pine.base, wood.outline, 8) + path('M-25 22Q-30 34 0 36 30 34 25 22V-38Q25-66 0-66T-25-38z', across('#d08030, #f8bc5c .3, #e0923c .6, #a85a1c'), edge('#7a3c10', 2.6)) +
    line('M-14-44Q20-40 12-28T-12-16 12-4-12 8 10 18', '#a8700c', 11) + line('M-14-44Q20-40 12-28T-12-16 12-4-12 8 10 18', '#ffd23f', 7.5) + gleam('M-16-40q-2-14 10-18', 4, 0.6);

const hatch = (x, width, goods) =>
    at(x, -40, rect(-width / 2, -70, width, 70, 5, down('#ffcf70, #fff6cc'), edge(raspberry.outline, 2.2)) + goods + rect(-width / 2 - 6, -4, width + 12, 9, 3, down(`${pine.light}, ${wood.base}`), edge(wood.outline, 1.8)));
const server = (shirt, hair) =>
    path('M-22 0v-14q0-14 22-14t22 14V0z', shirt, edge('#7a5068', 1.6)) + disc(0, -38, 14, '#ffd6b8', edge('#9a5a48', 1.6)) + path('M-15-38a15 15 0 0 1 30 0q-12-8-30 0z', hair) +
    path('M-12-50v-9q-9-12 4-13 8-8 16 0 13 1 4 13v9z', '#fff', edge('#8a7aa0', 1.5)) + placed(disc(0, 0, 2, '#3a1c1c'), [[-5, -36], [5, -36]]) + line('M-5-30q5 5 10 0', '#8e1f2e', 2);

// 430 wide and 350 high.
export const pavilion =
    at(0, -128, drum(176, 116, cream) + line(`M-176 110${frontArc(176)}`, raspberry.outline, 18) + line(`M-176 110${frontArc(176)}`, raspberry.base, 14) +
        times(11, index => { const [x, y] = rimPoint(176, (index + 0.5) / 11); return rect(x - 5, y + 4, 10 - Math.abs(x) / 30, 100, 0, raspberry.light, faint(0.7)); })) +
    at(0, 34, hatch(0, 118, at(0, -4, server('#fff', '#402e48')) + ware('popcorn', -40, -22, 38) + ware('lollipop', 42, -22, 36)) + at(-108, -9, hatch(0, 62, ''), '.82 1') + at(108, -9, hatch(0, 62, ''), '.82 1')) +
    at(-108, -20, ware('candy', 0, -16, 36)) + at(108, -20, ware('red-apple', 0, -16, 34)) +
    at(0, -134, canopy(216, 104, [raspberry, cream], { count: 15, drop: 20 })) + at(0, -226, drum(34, 18, lagoon)) + at(0, -226, canopy(46, 26, [sunny, lagoon], { count: 7, drop: 8, lit: false })) +
    at(4, -282, cornDog, 0.92, 14) + mirrored(at(-196, -136, banner(lagoon), 0.9));

const spokes = radius =>
    disc(0, 0, radius, wood.outline) + disc(0, 0, radius - 2.5, 'none', edge(sunny.base, 5)) + line(times(8, index => `M0 0L${polar(radius - 5, index * 45).map(Math.round).join(' ')}`), sunny.base, 4) + disc(0, 0, 6, ballOf(raspberry), edge(raspberry.outline, 1.4));
// Velko's home, 250 wide and 190 high.
export const wagon = at(-16, 0,
    at(84, -34, spokes(23)) + at(-42, -34, spokes(23)) + at(0, -40, walls(190, 96, 40, lagoon)) + at(0, -40, onSide(95, 0, rect(12, -70, 18, 34, 4, down('#ffb84a, #fff2b0'), edge(lagoon.outline, 1.6)))) +
    each([-70, 0], x => at(x + 10, -82, pane(34, 32, down('#ffb84a, #fff2b0')) + at(0, 4, flowerBox(40)))) + rect(48, -112, 36, 72, 5, raspberry.base, edge(raspberry.outline, 2)) + rect(54, -104, 24, 26, 3, down('#ffb84a, #fff2b0'), edge(raspberry.outline, 1.5)) + disc(78, -70, 2.6, gold.base) +
    line('M-94-48H94', sunny.base, 5) + times(9, index => path(`M${-92 + index * 20.6} -134q10 14 20 0z`, index % 2 ? sunny.base : cream.base, edge(sunny.outline, 1.1))) +
    at(0, -136, roofs.hipped(190, 40, 26, grape)) + at(-56, -158, rod('M0 0v-22', iron.base, iron.outline, 6) + path('M-9-22h18l-4-8h-10z', iron.base, edge(iron.outline, 1.5))) +
    at(66, 0, path('M-18-38h36v9h-36zM-24-24h48v10h-48zM-30-10h60v11h-60z', pine.base, edge(wood.outline, 1.6))) + at(-62, 6, spokes(25)) + at(20, 6, spokes(25)));

// 150 high.
export const lamp =
    glow(0, -128, 40, 40, '#fff0a0') + rod('M0 0v-112', iron.light, iron.outline, 4) + path('M-10 2l4-14h12l4 14z', iron.light, edge(iron.outline, 1.5)) + rod('M-22-112q0 10 22 10t22-10', iron.light, iron.outline, 2.4) +
    each([[-22, -120], [22, -120], [0, -134]], ([x, y]) => disc(x, y, 10, '#fff6c0', edge(iron.outline, 1.6)) + disc(x - 3, y - 3, 3, '#fff')) + disc(0, -108, 4, gold.base);

const bloom = (colour, x, y) => at(x, y, times(5, index => disc(...polar(4.6, index * 72).map(Math.round), 3.6, colour)) + disc(0, 0, 2.6, '#ffd23f'));
// A round bed, 150 wide.
export const flowerBed =
    at(0, -12, drum(74, 12, stone, '#5a9c3c')) +
    each([['#ff6fa8', 64, -13], ['#fff', 48, -17], ['#a66cf0', 30, -22], ['#ffcf3a', 10, -28]], ([colour, reach, top], row) => times(13 - row * 3, (index, count = 13 - row * 3) => {
        const angle = (index / count) * 2 * Math.PI;
        return bloom(colour, Math.round(reach * Math.cos(angle)), Math.round(top + reach * 0.2 * Math.sin(angle)));
    }));

export const signpost =
    rod('M0 0v-104', pine.base, wood.outline, 5) +
    each([[-82, raspberry, 1, at(0, 10, bigWheel({ frame: '#fff', rim: '#fff', legs: '#fff' }), 0.1)], [-56, lagoon, -1, ware('popcorn', 0, 0, 21)]], ([y, { light, base, outline }, side, sign]) =>
        at(0, y, path('M-14-12h54l12 12-12 12h-54z', down(`${light}, ${base}`), edge(outline, 2)), `${side} 1`) + at(side * 14, y, sign));

// 40 across, from above.
export const butterfly = ({ light, base, outline }) =>
    mirrored(path('M1-2C4-20 22-22 20-8 18 0 8 2 1 2zM1 2C10 0 18 6 14 14 8 20 2 12 1 4z', down(`${light}, ${base}`), edge(outline, 1.6)) + disc(13, -10, 2.4, '#fff')) + rod('M0-6V9', '#4a3040', '#2a1828', 1) + line('M0-8l-5-7M0-8l5-7', '#2a1828', 1.3);

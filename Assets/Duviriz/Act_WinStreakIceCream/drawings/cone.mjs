// An ice cream that grows scoop by scoop. The middle of the cone's rim is at 0,0; a scoop stands on 0,0, and the next one `rise` higher.
import { promised } from '../../../../art/drawing/festive.mjs';
import {
    at, ballOf, clip, disc, down, each, edge, faint, gleam, group, line, material, materials, oval, path, rimmed, rod,
    seededRandom, sideOf, solid, times,
} from '../../../../art/drawing/screens.mjs';

const { pine, red, teal, yellow } = materials;
export const vanilla = material('#fffdf0', '#fff0bc', '#f4cf7c', '#a87a30');
export const strawberry = material('#ffe0ec', '#ff9cc0', '#ec5f96', '#a02c62');
const pistachio = material('#e8ffe0', '#a8ecb4', '#58c890', '#1f7f62');
const chocolate = material('#b8744a', '#7c4228', '#542816', '#32140a');

const waffleOutline = 'M-84-6H84L14 236q-14 16-28 0z';
const waffle = times(13, index => `M${-200 + index * 32} 0l150 250M${200 - index * 32} 0l-150 250`);
const paperOutline = 'M-66 62 66 62 14 236q-14 16-28 0z';

export const cone =
    path(waffleOutline, sideOf(pine)) +
    group(line(waffle, pine.dark, 5) + line(waffle, pine.light, 1.6, 'transform="translate(-2 -2)"'), clip(path(waffleOutline, '#000'))) +
    line(waffleOutline, pine.outline, 4) +
    path(paperOutline, sideOf(teal)) +
    group(times(7, index => path(`M${-120 + index * 40} 40h20l60 220h-20z`, '#fffbe8', faint(0.9))) +
        path(paperOutline, sideOf(material('#ffffff00', '#ffffff00', '#0b5a7850', '#000'))), clip(path(paperOutline, '#000'))) +
    line(paperOutline, teal.outline, 4) +
    line('M-70 60Q0 76 70 60', '#fff', 6) +
    solid('M-92-18Q0 14 92-18L86 16Q0 42-86 16z', pine, 4, sideOf) + gleam('M-76-4q30 10 60 12', 4) +
    oval(0, -18, 92, 18, down(`${pine.dark}, ${pine.base}`), edge(pine.outline, 3.5));

const ball = 'M-92-14C-104-104-54-150 0-150S104-104 92-14q10 26-14 28-14 2-22-10-12 18-32 12-10-4-14-12-12 16-30 12-14-4-18-14-10 14-26 10-40 4-28-26z';

// `topping` is clipped to the scoop.
const scoop = (flavour, topping, over = '') =>
    path(ball, flavour.outline, faint(0.3), 'transform="translate(0 8)"') + path(ball, ballOf(flavour)) + group(topping, clip(path(ball, '#000'))) +
    line('M-80-28q14 16 32 4 10 16 34 8 16 14 38 2 20 12 52-12', flavour.dark, 4, faint(0.55)) + line(ball, flavour.outline, 4) +
    gleam('M-66-76q8-36 38-50', 9, 0.75) + disc(-72, -56, 4.5, '#fff', faint(0.7)) + over;

function crumbs(colours, size, seed) {
    const random = seededRandom(seed);
    return times(22, index => at(random(-80, 84), random(-132, -26), line(`M${-size} 0h${2 * size}`, colours[index % colours.length], 7), 1, random(0, 180)));
}
const sauce = (colour, shape = 'M-92-70C-80-130-40-152 0-152S80-130 92-70q-6 22-18 4-8-14-18 2-6 34-20 4-10-18-22 2-4 18-16 4-12-20-22 0-10 40-24 4-10-16-20 0-14 6-24-20z') =>
    path(shape, colour.outline, faint(0.3), 'transform="translate(0 5)"') + path(shape, ballOf(colour), edge(colour.outline, 3)) +
    gleam('M-50-112q14-18 34-22', 6, 0.6);

const cherry = line('M4-20Q14-58 40-62', '#5a8f2e', 6) + disc(0, 0, 22, ballOf(red), edge(red.outline, 3.5)) + gleam('M-12-6q3-8 9-9', 4, 0.9);
const wafer = rod('M0 40 26-70', pine.base, pine.outline, 18) + line('M1 34 26-68', pine.dark, 18, 'stroke-dasharray="3 12" stroke-linecap="butt"');
const parasol = line('M0 40 18-50', pine.outline, 6) + solid('M-40-34Q-16-84 30-72 66-62 66-22 46-34 32-26 18-44 2-34-16-48-40-34z', yellow, 3) +
    path('M30-72Q-4-60 2-34 18-44 32-26 36-52 30-72z', strawberry.base) + line('M30-72Q-4-60 2-34M30-72Q42-48 32-26', yellow.outline, 2.5);

export const scoops = [
    { rise: 98, drawing: scoop(vanilla, crumbs([chocolate.base, chocolate.dark], 5, 4)) },
    { rise: 98, drawing: scoop(strawberry, crumbs(['#ffffff', '#c8306a', '#ffe27a'], 4, 9)) },
    { rise: 98, drawing: at(46, -122, wafer) + at(-56, -112, parasol, 0.95, -22) + scoop(pistachio, '', sauce(chocolate) + at(0, -160, cherry)) +
        each([[-40, -92, 30], [-8, -108, -40], [34, -96, 60], [58, -70, 10], [-66, -74, -30]],
            ([x, y, turn], index) => at(x, y, line('M-6 0H6', ['#fff', '#ffe14a', '#ff8cb4', '#6fe0ff'][index % 4], 6.5), 1, turn)) },
];

const onCone = ({ drawing }, index) => at(0, -14 - index * 98, drawing);
export const promisedScoops = (colour, opacity) => each(scoops, (scoop, index) => promised(onCone(scoop, index), colour, opacity));
export const coneWith = count => cone + each(scoops.slice(0, count), onCone);

// Its sign, in a box of 136.
export const sign = rimmed(at(66, 90, cone, '0.33 .17', 8) + at(69, 88, scoops[2].drawing, 0.385, 4), '#fff', 3);

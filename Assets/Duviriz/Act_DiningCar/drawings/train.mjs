// The dining train in green and brass. Its vehicles stand on the rails at y = 0, around x = 0.
import {
    across, at, ballOf, clip, disc, down, each, edge, faceOf, faint, gleam, glow, group, line, material, materials, mirrored, oval, path,
    placed, polar, rect, rod, sideOf, solid, star, times,
} from '../../../../art/drawing/screens.mjs';

const { gold, iron, pine, red, wood } = materials;
export const livery = material('#6fd0a0', '#2a8a68', '#17594c', '#0c3230');
export const cream = material('#fffdf2', '#fff0cc', '#e8c890', '#7a5220');

const wheel = radius =>
    disc(0, 0, radius, iron.base, edge(iron.outline, 2.4)) + disc(0, 0, radius - 4, red.base, edge(red.outline, 1.6)) +
    line(times(8, index => `M0 0L${polar(radius - 5, index * 45).map(value => value.toFixed(1)).join(' ')}`), gold.base, 2.6) + disc(0, 0, radius * 0.3, ballOf(gold), edge(gold.outline, 1.6));
const bogie = x => at(x, 0, rect(-26, -24, 52, 10, 3, iron.light, edge(iron.outline, 2)) + each([-16, 16], place => at(place, -11, wheel(11))));

const diner = (shirt, hair, skin = '#ffd6b8') =>
    path('M-11 2Q-12-14 0-15T11 2z', shirt, edge('#4a2a3a', 1.4)) + disc(0, -23, 9, skin, edge('#8a4a3a', 1.4)) + path('M-10-22C-13-37 13-37 10-22Q5-29-2-28-7-27-10-22z', hair) +
    disc(-3.2, -22, 1.2, '#38202c') + disc(3.2, -22, 1.2, '#38202c') + line('M-2.5-18q2.5 2 5 0', '#a8443c', 1.2);
const people = [
    ['#ff8fb4', '#f0b840'], ['#5cbcff', '#2c1c2c', '#c08a5c'], ['#ffd23f', '#8a4e28'], ['#ffffff', '#402e48'], ['#b890f0', '#c8582c'],
    ['#ff9a5a', '#2c1c2c', '#a86c44'], ['#8ad870', '#5a2c1c'], ['#ffb0b0', '#e6e4f0'], ['#6fe0d8', '#402e48', '#eab07a'], ['#ff6f6f', '#f0b840'],
];
const dish = colour => oval(0, 0, 13, 3.6, '#fff', edge('#a8906a', 1.3)) + path('M-7-1.5q7-11 14 0z', colour) + line('M0-14q-3-4 0-7t0-6', '#ffffffb0', 1.8);
const curtain = path('M-27-40h11Q-17-25-27-17z', faceOf(red), edge(red.outline, 1.3));

// A wide window with two diners at their table.
const window = index =>
    rect(-30, -43, 60, 46, 9, gold.base, edge(gold.outline, 2)) + rect(-27, -40, 54, 40, 6, down('#ffb347, #fff0b4')) +
    group(at(-14, 1, diner(...people[(2 * index) % 10]), 0.92) + at(14, 1, diner(...people[(2 * index + 1) % 10]), 0.92) + at(0, -2, dish(['#ff7a5c', '#ffd257', '#8ad060', '#d88a50', '#ff9ac0'][index % 5]), 0.8), clip(rect(-27, -40, 54, 40, 6, '#000'))) +
    at(0, 0, curtain) + at(0, 0, curtain, '-1 1') + gleam('M-18-37h16', 2.4, 0.8);

// 186 wide and 150 high. `index` chooses its guests.
export const carriage = index =>
    rod('M-98-20h196', iron.light, iron.outline, 5) + rect(-70, -26, 140, 10, 2, iron.base, edge(iron.outline, 2)) + bogie(-56) + bogie(56) +
    solid('M-96-128Q-94-150-76-152H76Q94-150 96-128z', material('#8a9aa8', '#586878', '#384658', '#1c2634'), 2.8) + gleam('M-82-144H70', 4, 0.5) +
    placed(rect(-9, -8, 18, 9, 3, faceOf(gold), edge(gold.outline, 1.8)), [[-44, -150], [44, -150]]) +
    rect(-92, -130, 184, 106, 8, down(`${livery.light} -.2, ${livery.base} .5, ${livery.dark}`), edge(livery.outline, 3)) +
    rect(-90, -122, 180, 56, 2, faceOf(cream)) + line('M-90-122H90M-90-66H90M-84-34H84', gold.base, 3.4) + line('M-90-124H90M-90-64H90', livery.outline, 1, faint(0.6)) +
    each([-58, 0, 58], (x, place) => at(x, -68, window(index * 3 + place), place === 1 ? '.9 1' : '.9 1')) +
    rect(-34, -57, 68, 17, 8, faceOf(gold), edge(gold.outline, 2)) + placed(path(star(5, 5.5, 2.7, 1), '#8f560a'), [[-20, -48], [0, -48, 1.3], [20, -48]]) +
    mirrored(placed(disc(0, 0, 4.5, cream.light, edge(gold.outline, 1.6)), [[74, -49]]));

const puff = (x, y, radius) => disc(x, y, radius, ballOf(material('#ffffff', '#fdf4ff', '#d8c8e4', '#a890c0')));
export const steam = puff(0, 0, 17) + puff(18, -12, 20) + puff(40, -8, 16) + puff(24, 6, 15);

// It heads for the left, 230 wide and 190 high.
export const locomotive =
    // the tender behind it
    rod('M60-20h62', iron.light, iron.outline, 5) +
    // the cab
    solid('M34-140Q34-152 46-152H108Q120-152 120-140V-24H34z', livery, 3) + solid('M24-144Q76-172 130-144L128-136H26z', red, 2.6) +
    rect(46, -126, 44, 44, 8, gold.base, edge(gold.outline, 2.2)) + rect(50, -122, 36, 36, 5, down('#ffb347, #fff0b4')) + group(at(68, -84, diner('#4aa8f2', '#8a4e28') + path('M-11-27q0-12 11-12t11 12l-22 1z', '#2a5a9a', edge('#14305a', 1.4))), clip(rect(50, -122, 36, 36, 5, '#000'))) + rect(98, -128, 14, 62, 5, down('#ffb347, #fff0b4'), edge(gold.outline, 2.2)) +
    line('M40-70H114M40-34H114', gold.base, 3.2) + at(56, -61, path(star(5, 7, 3.5, 1), faceOf(gold), edge(gold.outline, 1.6))) +
    // boiler, chimney and domes
    solid('M-66-118Q-58-124-62-142L-74-160Q-54-172-30-160L-42-142Q-46-124-38-118z', iron, 2.6, sideOf) + oval(-52, -162, 24, 7, faceOf(gold), edge(gold.outline, 2.2)) +
    solid('M-20-112Q-18-136 0-136T20-112z', gold, 2.4, ballOf) + rod('M30-116v-16', gold.base, gold.outline, 5) + disc(30, -136, 5, ballOf(gold), edge(gold.outline, 1.8)) +
    rect(-92, -118, 132, 68, 22, down(`${livery.light}, ${livery.base} .4, ${livery.dark}`), edge(livery.outline, 3)) + gleam('M-62-106H26', 6, 0.55) +
    each([-52, -16, 20], x => rect(x - 4, -118, 8, 68, 2, down(`${gold.light}, ${gold.base} .4, ${gold.dark}`), edge(gold.outline, 1.4))) +
    // its face
    oval(-92, -84, 15, 34, faceOf(gold), edge(gold.outline, 2.6)) + oval(-94, -84, 10, 26, faceOf(red), edge(red.outline, 2)) + rect(-116, -124, 22, 22, 6, sideOf(gold), edge(gold.outline, 2.2)) + oval(-116, -113, 5, 10, '#fffbe0', edge(gold.outline, 1.8)) +
    // the frame and its wheels
    rect(-104, -52, 228, 14, 5, faceOf(red), edge(red.outline, 2.4)) + solid('M-104-44-136-4H-92V-40z', red, 2.4) + line('M-110-36l-14 30M-102-36v30', gold.base, 2.6) +
    at(-74, -14, wheel(14)) + each([-30, 22, 78], x => at(x, -22, wheel(22))) + rod('M-32-16H80', '#eef4ff', iron.outline, 5) + each([-30, 22, 78], x => disc(x, -16, 4, gold.base, edge(gold.outline, 1.4)));

// The locomotive's lamp shines ahead.
export const beam = glow(-122, -113, 46, 46, '#fff3a0') + path('M-118-121L-230-160V-60L-118-105z', across('#fff3a000, #fff3a0a0'));

// An open wagon on which a thing stands at y = -46.
export const flatWagon =
    rod('M-98-20H80', iron.light, iron.outline, 5) + bogie(-44) + bogie(44) + rect(-84, -46, 168, 22, 5, down(`${livery.light}, ${livery.base} .4, ${livery.dark}`), edge(livery.outline, 3)) + line('M-78-35H78', gold.base, 3) +
    rect(-88, -52, 176, 9, 4, faceOf(pine), edge(wood.outline, 2.2));
export const wagonRail =
    line('M-84-52v-30M84-52v-30M-84-80H-52M84-80H52', gold.outline, 6.4) + line('M-84-52v-30M84-52v-30M-84-80H-52M84-80H52', gold.base, 3.4) + mirrored(disc(84, -86, 6, ballOf(gold), edge(gold.outline, 1.8)));

// Rails on their sleepers, below y = 0.
export const track = width =>
    times(Math.floor(width / 26), index => rect(-width / 2 + 5 + index * 26, 2, 16, 14, 3, faceOf(wood), edge(wood.outline, 2))) +
    rect(-width / 2, -2, width, 8, 3, faceOf(materials.steel), edge(materials.steel.outline, 2.2));

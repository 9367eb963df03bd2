// A cookery school: Palette.dark="#134a5c" .main="#2a9d9a" .light="#e0fff0" .accent="#ff9d4a"
import { arm, cook, hands, left, moods } from '../../../../art/drawing/cook.mjs';
import { bunting, headerScenery } from '../../../../art/drawing/festive.mjs';
import { art } from '../../../../art/drawing/offers.mjs';
import { headerFigure, mortarboard } from '../../../../art/drawing/outfits.mjs';
import {
    at, ballOf, disc, down, each, edge, faceOf, faint, gleam, line, material, materials, mirrored, oval, path, picture, placed, radial, rect, rod, shade, sideOf,
    solid, star, times, twinkles,
} from '../../../../art/drawing/screens.mjs';
import { goldStar } from '../../../../art/drawing/treasure.mjs';

const { blue, copper, gold, green, iron, navy, orange, pine, red, steel, wood, yellow } = materials;
const parchment = material('#fffdf2', '#fff0cc', '#eccb8e', '#a8752c');

// ---- what a pupil wins

const rosette = (ribbon, size = 30) =>
    mirrored(solid(`M4 ${size * 0.4}L${size * 0.9} ${size * 2}L${size * 0.36} ${size * 1.8}L${size * 0.1} ${size * 2.1}L-6 ${size * 0.5}z`, ribbon, 2.4)) +
    path(star(14, size * 1.16, size * 0.96, 3), faceOf(ribbon), edge(ribbon.outline, 2.4)) + disc(0, 0, size * 0.74, faceOf(gold), edge(gold.outline, 2.2)) + at(0, 0, goldStar, size / 46);

const cap = at(0, 96, mortarboard(navy));
const whiskAndSpoon =
    at(0, 0, rod('M0 70V-10', pine.base, pine.outline, 8) + solid('M-15-12C-20-52 20-52 15-12q-15 14-30 0z', pine, 2.4), 1, -38) +
    at(0, 0, rod('M0 70V10', red.base, red.outline, 9) + line('M0 8C-26-16-20-56 0-56S26-16 0 8M0 8C-12-16-8-56 0-56S12-16 0 8', steel.outline, 5) + line('M0 8C-26-16-20-56 0-56S26-16 0 8M0 8C-12-16-8-56 0-56S12-16 0 8', steel.light, 2.6), 1, 38);

const diploma =
    at(10, 14, rect(-226, -150, 452, 300, 10, '#0a2a38', faint(0.35))) +
    rect(-226, -150, 452, 300, 8, down('#fffdf2, #ffeec4'), edge(parchment.outline, 5)) + rect(-204, -128, 408, 256, 6, 'none', edge(gold.dark, 4)) + rect(-194, -118, 388, 236, 4, 'none', edge(gold.base, 2.5)) +
    placed(path(star(4, 15, 6, 2), gold.dark), [[-192, -116], [192, -116], [-192, 116], [192, 116]]) +
    at(20, -52, whiskAndSpoon, 1.05) +
    line('M-130 24H130', '#b88a4a', 12) + line('M-150 54H150M-104 80H104', '#d8b47c', 8) +
    mirrored(rect(206, -172, 38, 344, 19, sideOf(parchment), edge(parchment.outline, 5)) + oval(225, -160, 13, 8, parchment.dark, edge(parchment.outline, 3)));

const honours =
    disc(320, 330, 310, radial('#fff6c0b0, #ffe27a50 .5, #ffd25700')) + shade(320, 620, 250, 30) +
    at(320, 360, diploma, 1.12, -6) +
    at(176, 180, cap, 1.72, -14) +
    at(486, 486, rosette(red, 58), 1.1, -6) +
    at(132, 606, each([0, 1, 2], index => rect(-90 + index * 6, -34 - index * 32, 190 - index * 14, 32, 7, faceOf([blue, orange, green][index]), edge([blue, orange, green][index].outline, 4)) + rect(-78 + index * 6, -26 - index * 32, 160 - index * 14, 16, 3, '#fffaf0', edge([blue, orange, green][index].outline, 2)))) +
    twinkles([[90, 150, 2], [560, 240, 2.2], [500, 70, 1.5], [70, 400, 1.4]]);

const medal =
    mirrored(solid('M2-74H34L16-10H-8z', blue, 2.6)) + path('M-9-74H9L4-12h-8z', '#fff') +
    disc(0, 25, 46, gold.outline) + disc(0, 21, 45, faceOf(gold), edge(gold.outline, 3.4)) + disc(0, 21, 34, ballOf(orange), edge(gold.outline, 3)) + at(0, 20, goldStar, 1) + gleam('M-37 10q6-18 22-24', 4.5, 0.9);

// ---- the classroom

const flags = ['#ff9d4a', '#fff8e0', '#5fd8cc', '#ffd24a'];
const chalk = (course, width = 3.5) => line(course, '#f4fff4', width, faint(0.85));
const blackboard = (boardWidth, drawing) =>
    rect(-boardWidth / 2 + 4, -58, boardWidth, 132, 7, '#0a2a38', faint(0.3)) + rect(-boardWidth / 2, -66, boardWidth, 132, 7, faceOf(wood), edge(wood.outline, 2.6)) +
    rect(-boardWidth / 2 + 9, -57, boardWidth - 18, 114, 4, down('#2c6a54, #1c4a3e'), edge('#12342c', 2)) + drawing + rect(-boardWidth / 2 + 20, 62, boardWidth - 40, 9, 3, pine.base, edge(pine.outline, 2)) + rect(-20, 58, 18, 5, 2, '#fff') + rect(6, 58, 12, 5, 2, '#ffd24a');
const recipe = chalk('M-84-30a15 15 0 1 1 .1 0M-84-48v-2') + chalk('M-56-36h14M-49-43v14') + chalk('M-28-26q-8-24 8-26 18 2 10 26z') + chalk('M8-40h16M8-32h16') + chalk('M40-26h42M44-26q0-24 17-24t17 24M61-50v-6') + chalk('M-80 6H70M-80 24H40', 5);

const shelfOfBooks = (count, seedColours) =>
    times(count, index => rect(index * 17, -54 + (index % 3) * 6, 15, 54 - (index % 3) * 6, 2, sideOf(seedColours[index % seedColours.length]), edge(seedColours[index % seedColours.length].outline, 1.8)) + line(`M${index * 17 + 4} -38h7`, '#fff', 3, faint(0.7))) + rect(-8, 0, count * 17 + 14, 10, 3, faceOf(pine), edge(pine.outline, 2));
const stove =
    rect(-58, -66, 116, 66, 6, faceOf(steel), edge(steel.outline, 2.5)) + rect(-62, -74, 124, 12, 4, iron.base, edge(iron.outline, 2.2)) + rect(-44, -40, 88, 34, 5, down('#4a3048, #a85a2c'), edge(steel.outline, 2)) + placed(disc(0, 0, 4.5, ballOf(red), edge(red.outline, 1.4)), [[-40, -52], [-24, -52], [24, -52], [40, -52]]) +
    at(-24, -74, mirrored(rod('M22-16h12', copper.dark, copper.outline, 4)) + solid('M-24-26h48v20q0 6-6 6h-36q-6 0-6-6z', copper, 2.2, sideOf) + oval(0, -26, 24, 5, copper.light, edge(copper.outline, 2)) + line('M-8-38q-6-8 0-16M8-38q-6-8 0-16', '#fff', 4, faint(0.7)));
const globe = rod('M0 0v-12', wood.base, wood.outline, 5) + rect(-16, -4, 32, 6, 3, wood.base, edge(wood.outline, 1.8)) + disc(0, -34, 24, ballOf(blue), edge(blue.outline, 2.2)) + path('M-18-40q8-10 18-8 4 6-2 10t0 10-10 2-6-14zM8-36q10-4 12 4-2 10-8 12-6-6-4-16z', green.base);

const classroom =
    rect(0, 206, 1600, 40, 0, '#ffffff', faint(0.14)) + line('M0 206H1600', '#ffffff', 4, faint(0.3)) +
    at(1206, 140, blackboard(250, recipe)) + at(150, 140, shelfOfBooks(7, [red, yellow, blue, orange, green])) + at(500, 150, shelfOfBooks(4, [orange, blue, red])) +
    rect(0, 242, 1600, 32, 0, faceOf(pine)) + line('M0 242H1600', pine.outline, 2.5) +
    at(120, 248, globe) + at(208, 248, shelfOfBooks(4, [green, red, yellow]), '0.7 .6') + at(1520, 248, globe) + at(1076, 246, stove, 0.92) +
    bunting([50, -6], [540, -12], 20, flags, 10) + bunting([1060, -12], [1550, -6], 20, flags, 10);

const scroll = rect(-44, -13, 88, 26, 13, faceOf(parchment), edge(parchment.outline, 2.6)) + oval(38, 0, 6, 10, parchment.dark, edge(parchment.outline, 2)) + rect(-9, -14, 18, 28, 4, red.base, edge(red.outline, 2.2));

export default {
    backdrop: headerScenery(classroom),
    figure: headerFigure(
        cook({ mood: moods.joyful, lean: 3, hat: mortarboard(navy), behind: left(arm([78, 124], [104, 84], hands.open)) + at(116, 30, scroll, 0.95, -58) + arm([84, 122], [112, 62], hands.fist) }),
        { width: 340, x: 160 },
    ),
    art: art(honours),
    medal: picture(140, 164, at(70, 86, medal), { density: 1.5 }),
};

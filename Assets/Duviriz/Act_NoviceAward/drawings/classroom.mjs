import { bunting } from '../../../../art/drawing/festive.mjs';
import {
    at, ballOf, disc, down, edge, faceOf, faint, line, materials, mirrored, oval, path, placed, rect, rod, sideOf, solid, times,
} from '../../../../art/drawing/screens.mjs';

const { blue, copper, green, iron, orange, pine, red, steel, wood, yellow } = materials;

const flags = ['#ff9d4a', '#fff8e0', '#5fd8cc', '#ffd24a'];
const chalk = (course, width = 3.5) => line(course, '#f4fff4', width, faint(0.85));
const blackboard = (boardWidth, drawing) =>
    rect(-boardWidth / 2 + 4, -58, boardWidth, 132, 7, '#0a2a38', faint(0.3)) +
    rect(-boardWidth / 2, -66, boardWidth, 132, 7, faceOf(wood), edge(wood.outline, 2.6)) +
    rect(-boardWidth / 2 + 9, -57, boardWidth - 18, 114, 4, down('#2c6a54, #1c4a3e'), edge('#12342c', 2)) + drawing +
    rect(-boardWidth / 2 + 20, 62, boardWidth - 40, 9, 3, pine.base, edge(pine.outline, 2)) + rect(-20, 58, 18, 5, 2, '#fff') + rect(6, 58, 12, 5, 2, '#ffd24a');
const recipe = chalk('M-84-30a15 15 0 1 1 .1 0M-84-48v-2') + chalk('M-56-36h14M-49-43v14') + chalk('M-28-26q-8-24 8-26 18 2 10 26z') + chalk('M8-40h16M8-32h16') +
    chalk('M40-26h42M44-26q0-24 17-24t17 24M61-50v-6') + chalk('M-80 6H70M-80 24H40', 5);

const shelfOfBooks = (count, seedColours) =>
    times(count, index => rect(index * 17, -54 + (index % 3) * 6, 15, 54 - (index % 3) * 6, 2, sideOf(seedColours[index % seedColours.length]), edge(seedColours[index % seedColours.length].outline, 1.8)) +
        line(`M${index * 17 + 4} -38h7`, '#fff', 3, faint(0.7))) +
    rect(-8, 0, count * 17 + 14, 10, 3, faceOf(pine), edge(pine.outline, 2));
const stove =
    rect(-58, -66, 116, 66, 6, faceOf(steel), edge(steel.outline, 2.5)) + rect(-62, -74, 124, 12, 4, iron.base, edge(iron.outline, 2.2)) +
    rect(-44, -40, 88, 34, 5, down('#4a3048, #a85a2c'), edge(steel.outline, 2)) +
    placed(disc(0, 0, 4.5, ballOf(red), edge(red.outline, 1.4)), [[-40, -52], [-24, -52], [24, -52], [40, -52]]) +
    at(-24, -74, mirrored(rod('M22-16h12', copper.dark, copper.outline, 4)) + solid('M-24-26h48v20q0 6-6 6h-36q-6 0-6-6z', copper, 2.2, sideOf) +
        oval(0, -26, 24, 5, copper.light, edge(copper.outline, 2)) + line('M-8-38q-6-8 0-16M8-38q-6-8 0-16', '#fff', 4, faint(0.7)));
const globe = rod('M0 0v-12', wood.base, wood.outline, 5) + rect(-16, -4, 32, 6, 3, wood.base, edge(wood.outline, 1.8)) +
    disc(0, -34, 24, ballOf(blue), edge(blue.outline, 2.2)) + path('M-18-40q8-10 18-8 4 6-2 10t0 10-10 2-6-14zM8-36q10-4 12 4-2 10-8 12-6-6-4-16z', green.base);

// 1600 wide; its floor lies at 242, and its middle is free.
export const classroom =
    rect(0, 206, 1600, 40, 0, '#ffffff', faint(0.14)) + line('M0 206H1600', '#ffffff', 4, faint(0.3)) +
    at(1246, 140, blackboard(250, recipe)) + at(150, 140, shelfOfBooks(7, [red, yellow, blue, orange, green])) +
    rect(0, 242, 1600, 32, 0, faceOf(pine)) + line('M0 242H1600', pine.outline, 2.5) +
    at(120, 248, globe) + at(208, 248, shelfOfBooks(4, [green, red, yellow]), '0.7 .6') + at(1520, 248, globe) + at(1076, 246, stove, 0.92) +
    bunting([50, -6], [540, -12], 20, flags, 10) + bunting([1060, -12], [1550, -6], 20, flags, 10);

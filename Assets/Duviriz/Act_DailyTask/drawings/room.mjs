import {
    at, ballOf, disc, edge, faceOf, faint, gleam, line, materials, oval, path, placed, rect, rod, sideOf, solid, times,
} from '../../../../art/drawing/screens.mjs';

const { blue, china, copper, gold, green, iron, pine, red, steel, terracotta, wood } = materials;

const hook = line('M0-12v8q0 7 6 5', steel.outline, 4) + line('M0-12v8q0 7 6 5', steel.base, 2);
const hung = (x, drawing) => at(x, 30, hook + drawing);
const fryingPan = rod('M0 2v44', wood.base, wood.outline, 7) + disc(0, 72, 30, faceOf(copper), edge(copper.outline, 2.5)) +
    disc(0, 72, 23, ballOf(iron), edge(copper.outline, 1.8)) + gleam('M-15 64q4-10 13-12', 3);
const ladle = rod('M0 2v56', steel.base, steel.outline, 4.5) + solid('M-18 56h36q0 24-18 24T-18 56z', steel, 2.2, sideOf) +
    oval(0, 56, 18, 5, steel.dark, edge(steel.outline, 1.8));
const whisk = rod('M0 2v26', red.base, red.outline, 7) + line('M0 30C-24 50-18 86 0 86S24 50 0 30M0 30C-12 50-9 86 0 86S12 50 0 30M0 30v56', steel.outline, 3.6) +
    line('M0 30C-24 50-18 86 0 86S24 50 0 30M0 30C-12 50-9 86 0 86S12 50 0 30M0 30v56', steel.light, 1.8);
const spatula = rod('M0 2v40', pine.base, pine.outline, 5.5) + rect(-14, 42, 28, 38, 6, faceOf(pine), edge(pine.outline, 2.2)) +
    line('M-5 52v20M5 52v20', pine.outline, 3.5);
const saucepan = rod('M0 2v34', iron.base, iron.outline, 6) + disc(0, 58, 25, faceOf(red), edge(red.outline, 2.4)) +
    disc(0, 58, 18, ballOf(china), edge(red.outline, 1.6));
const rail = width => rod(`M0 18H${width}`, gold.base, gold.outline, 6) + gleam(`M6 16H${width - 10}`, 2);

const leaves = (colour, places) => placed(solid('M0 0C-16-10-14-32 0-44 14-32 16-10 0 0z', colour, 1.8) + line('M0-4v-28', colour.outline, 1.4, faint(0.5)), places);
const herbs = (pot, colour = green) =>
    leaves(colour, [[-10, -44, 0.9, -52], [10, -44, 0.9, 52], [-8, -48, 1, -24], [8, -48, 1, 24], [0, -50, 1.1, 0]]) +
    solid('M-24-46h48L18 0h-36z', pot, 2.2, sideOf) + rect(-28, -52, 56, 13, 4, faceOf(pot), edge(pot.outline, 2.2));
const tomato = solid('M0 0C-26 0-30-34-12-38-6-40-4-36 0-36s6-4 12-2C30-34 26 0 0 0z', red, 2, ballOf) +
    path('M0-34-12-42-3-41 0-48 3-41 12-42z', green.base, edge(green.outline, 1.6));
const jug = rod('M22-44c26-2 24 30 0 28', blue.base, blue.outline, 6) +
    solid('M-22-60h44l-3 16q9 14 5 30-4 14-14 14h-20q-10 0-14-14-4-16 5-30z', blue, 2.4, sideOf) + line('M-25-28q25 8 49 0', '#fff', 4, faint(0.8)) +
    oval(0, -60, 22, 5, blue.dark, edge(blue.outline, 2));
const spoons = at(-6, -58, placed(rod('M0 0v-30', pine.base, pine.outline, 4) +
    oval(0, -36, 8, 11, faceOf(pine), edge(pine.outline, 2)), [[0, 0, 1, -16], [10, 0, 1.1, 14]]));

const worktop = rect(0, 240, 1600, 34, 0, faceOf(pine)) + rect(0, 238, 1600, 8, 0, pine.light) + line('M0 238H1600', pine.outline, 2.5);
const tiles = rect(0, 176, 1600, 64, 0, '#ffffff', faint(0.16)) +
    line(`M0 176H1600M0 208H1600${times(36, index => `M${index * 46} 176V208M${index * 46 + 23} 208V240`)}`, '#ffffff', 2, faint(0.28));

// 1600 wide; its worktop lies at 238, and its middle and right are free.
export const kitchen =
    tiles +
    at(30, 0, rail(470)) + hung(44, saucepan) + hung(238, spatula) + hung(300, fryingPan) + hung(426, whisk) + hung(474, ladle) +
    at(1100, 0, rail(470)) + hung(1130, ladle) + hung(1180, whisk) + hung(1248, fryingPan) + hung(1316, spatula) +
    worktop +
    at(118, 244, herbs(terracotta)) + at(196, 244, spoons + jug) + at(500, 246, tomato) + at(548, 248, tomato, 0.82) +
    at(1480, 244, herbs(terracotta));

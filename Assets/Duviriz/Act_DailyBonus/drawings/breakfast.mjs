// Breakfast. Everything stands on 0,0.
import {
    at, ballOf, disc, down, edge, faceOf, faint, gleam, line, material, materials, mirrored, oval, path, rod, sideOf, solid,
    times,
} from '../../../../art/drawing/screens.mjs';

const { blue, china, green, orange, pine, red, yellow } = materials;
const crust = material('#ffd89a', '#f0ab58', '#c87828', '#80440e');
const syrup = material('#f0a040', '#c86a14', '#8e430a', '#5a2806');
const coffee = material('#a8683c', '#6e3c1e', '#472410', '#2c1408');

const foot = radius => oval(2, 1, radius, radius * 0.2, '#6a2c1050');

export const pancakes =
    foot(92) + oval(0, -10, 96, 23, china.dark, edge(china.outline, 2.6)) + oval(0, -14, 96, 23, faceOf(china), edge(china.outline, 2.6)) +
    times(4, index => at((index % 2) * 4 - 2, -22 - index * 17, solid('M-74 0a74 19 0 0 1 148 0v9a74 19 0 0 1-148 0z', crust, 2.6, sideOf) +
        oval(0, 0, 74, 18, down('#ffe6b0, #f6bc70'), edge(crust.outline, 2.2)))) +
    path('M-58-76Q-50-92 0-92T60-74Q62-60 54-48 48-40 44-52 38-62 28-58 20-34 12-22 2-16 0-34-4-58-16-58-26-44-30-36-38-32-40-46-44-60-52-62-60-66-58-76z',
        down('#f0a040, #b85a10'), edge(syrup.outline, 2.4)) +
    gleam('M-44-78q14-8 34-8', 4.5, 0.7) +
    solid('M-20-86 4-94 24-86v11L0-66-20-75z', yellow, 2.2) + path('M-20-86 4-94 24-86 0-78z', '#fff6c0', edge(yellow.outline, 1.8)) +
    at(40, -86, disc(0, 0, 9, ballOf(blue), edge(blue.outline, 1.8)) + disc(14, 7, 8, ballOf(blue), edge(blue.outline, 1.8))) +
    at(-42, -86, path('M0 12C-14 4-14-9-7-11q7-3 14 0C14-9 14 4 0 12z', ballOf(red), edge(red.outline, 1.8)) + line('M-3-2v.1M4 0v.1M0 5v.1', '#ffe27a', 2.2) +
        path('M0-9-9-13-3-15 0-13 3-15 9-13z', green.base, edge(green.outline, 1.4)));

export const croissant =
    foot(56) +
    solid('M-62-8Q-66-28-44-44-20-62 0-62T44-44Q66-28 62-8 58 2 48-4 34-18 18-20H-18Q-34-18-48-4-58 2-62-8z', crust, 2.8, ballOf) +
    line('M-46-42Q-36-26-44-8M-24-55Q-18-36-24-20M24-55Q18-36 24-20M46-42Q36-26 44-8M0-62v42', crust.outline, 2.6, faint(0.6)) +
    gleam('M-34-44q14-10 30-10', 4.5, 0.7);

export const juice =
    foot(30) + path('M-28-92H28L21 0h-42z', '#e8f8ff', faint(0.7)) + path('M-25-68H25L19-5h-38z', down('#ffc23e, #ff8a1e')) +
    oval(0, -68, 25, 6, '#ffdc7a', edge(orange.outline, 1.4)) +
    line('M-28-92 -21 0h42L28-92', '#7ab0cc', 2.6) + oval(0, -92, 28, 6, '#ffffff90', edge('#7ab0cc', 2.4)) + gleam('M-18-60l4 46', 5, 0.8) +
    line('M4-72 18-126', red.outline, 8) + line('M4-72 18-126', '#fff', 5) + line('M4-72 18-126', red.base, 5, 'stroke-dasharray="5 8" stroke-linecap="butt"') +
    at(28, -92, disc(0, 0, 17, ballOf(orange), edge(orange.outline, 2)) + disc(0, 0, 12.5, '#ffe6a0') +
        times(6, index => at(0, 0, path('M0-2-4-11h8z', orange.base), 1, index * 60)));

export const cup = (colour, drink = coffee) =>
    oval(0, -2, 52, 11, colour.dark, edge(colour.outline, 2.4)) + oval(0, -5, 52, 11, faceOf(colour), edge(colour.outline, 2.4)) +
    rod('M30-44c28-4 26 30-2 26', colour.base, colour.outline, 7) +
    solid('M-34-52h68q0 32-16 44-18 8-36 0-16-12-16-44z', colour, 2.6, sideOf) + oval(0, -52, 34, 8.5, '#fff', edge(colour.outline, 2.4)) +
    oval(0, -51, 28, 6, drink.base) + oval(0, -51, 17, 3, drink.light, faint(0.8)) + gleam('M-24-42q1 14 6 22', 5, 0.8);
export const steam = line('M-10 0q-8-10 0-20t0-20M8-4q-8-10 0-20t0-18', '#fff', 5, faint(0.7));

export const egg =
    foot(24) + solid('M-10-14h20l6 14h-32z', blue, 2.2, sideOf) + solid('M-24-36h48q-2 24-24 24t-24-24z', blue, 2.4, sideOf) +
    solid('M-21-36Q-21-74 0-74t21 38Q0-28-21-36z', material('#fffaf0', '#ffe9d2', '#f0c49a', '#a8703c'), 2.4, ballOf) + gleam('M-11-50q1-10 7-14', 4, 0.9);


// A wooden tray, seen from the front; what stands on it is given.
export const tray = (width, load) =>
    mirrored(rod(`M${width / 2 - 14}-6q26-4 20-26`, pine.base, pine.outline, 8)) +
    solid(`M${-width / 2 + 18}-26H${width / 2 - 18}L${width / 2} 0H${-width / 2}z`, pine, 3) + load +
    solid(`M${-width / 2}-2H${width / 2}V14q0 8-8 8H${-width / 2 + 8}q-8 0-8-8z`, pine, 3) + gleam(`M${-width / 2 + 14} 5H${width / 4}`, 3.5);

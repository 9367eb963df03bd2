// Small things that stand for something: a padlock, a trophy, a chilli for a hard level. Each is drawn around its middle, and
// is about 100 across.
import {
    at, ballOf, disc, down, edge, faceOf, faint, gleam, line, material, materials, mirrored, oval, path, placed, polar, rect, rod, round, sideOf, solid, times,
} from './screens.mjs';
import { goldStar } from './treasure.mjs';

const { blue, gold, green, orange, pink, red, steel, teal, wood } = materials;
const skin = material('#ffe6cf', '#ffcda6', '#ee9f78', '#a35636');

export const padlock =
    rod('M-20 0V-20a20 20 0 0 1 40 0V0', steel.base, steel.outline, 11) + line('M-23-2v-18a23 23 0 0 1 9-17', '#fff', 3.5, faint(0.9)) +
    rect(-36, -2, 72, 52, 15, gold.dark, edge(gold.outline, 4)) + rect(-36, -8, 72, 52, 15, faceOf(gold), edge(gold.outline, 4)) +
    disc(0, 13, 7.5, '#6b3608') + path('M-4 14h8l3 17h-14z', '#6b3608') + gleam('M-27 3q0-4 5-4h18', 4.5, 0.85);

const handle = rod('M29-36C56-42 54-4 20 0', gold.base, gold.outline, 7);
export const trophy =
    mirrored(handle) + solid('M-7 6h14l4 22h-22z', gold, 3, sideOf) +
    solid('M-33-46h66C34-8 22 12 0 14-22 12-34-8-33-46z', gold, 3.2, sideOf) + oval(0, -46, 33, 6.5, gold.dark, edge(gold.outline, 3)) +
    at(0, -18, goldStar, 0.56) + gleam('M-24-34q0 20 9 32', 4, 0.8) +
    rect(-19, 24, 38, 9, 3, faceOf(gold), edge(gold.outline, 3)) + solid('M-24 32h48l5 18h-58z', wood, 3) + rect(-12, 36, 24, 8, 2, gold.light);

// A red pepper pod, hotter than any word.
export const chilli =
    round(solid('M-40-16C-36-34-10-34 0-18 10 2 24 20 46 28 20 46-14 36-28 14-36 2-42-6-40-16z', red, 3.4), 5, '#6a0a1e', 0.4, 0.12) +
    solid('M-43-14C-44-32-18-42-6-26-10-20-16-22-20-16-26-20-32-18-34-12-38-14-40-12-43-14z', green, 3) + rod('M-26-30Q-28-44-40-46', green.base, green.outline, 5) +
    gleam('M-20-6Q-12 12 6 22', 5, 0.75);

export const thumbUp =
    round(solid('M-20-2C-8-12 0-24 1-40 2-52 20-50 20-34 20-26 17-20 15-14H36q11 0 10 10-1 5-5 7 6 4 3 11-2 5-7 6 4 5 0 11-3 5-8 5 1 9-9 9H2C-8 45-12 40-20 38z', skin, 3.2), 4, '#b03a4a', 0.35, 0.12) +
    line('M24 3h17M23 20h14M21 36h8', skin.outline, 2.8) + rect(-45, -8, 26, 54, 7, faceOf(teal), edge(teal.outline, 3.2)) + disc(-32, 34, 4, gold.light, edge(gold.outline, 1.5));

export const moon = round(solid('M8-44A45 45 0 1 0 44 22 38 38 0 0 1 8-44z', gold, 3.4), 6, '#a8480a', 0.4, 0.12);

// Their stems end at 0,50.
export const tulip = ({ light, base, dark, outline } = pink) =>
    rod('M0-10V50', green.base, green.outline, 4) + solid('M0 44C-10 40-26 22-24 2-10 10-2 26 0 44zM0 48C8 42 24 30 26 10 12 14 2 30 0 48z', green, 2.6) +
    path('M-20-44Q-10-40-6-30 0-40 0-50 0-40 6-30 10-40 20-44 28-14 12-6 0 0-12-6-28-14-20-44z', down(`${light}, ${base} .5, ${dark}`), edge(outline, 3)) +
    path('M0-50C14-38 14-14 0-4-14-14-14-38 0-50z', down(`${light}, ${base}`), edge(outline, 2.4)) + gleam('M-4-36q-4 8-2 18', 3, 0.7);

// The bell on a counter. Its foot is at 0,32.
export const deskBell =
    oval(0, 25, 46, 10, faceOf(wood), edge(wood.outline, 3)) + oval(0, 20, 42, 8, wood.light) +
    solid('M-38 18C-38-30 38-30 38 18Q0 30-38 18z', gold, 3.2, ballOf) + line('M-36 13q36 12 72 0', gold.dark, 3, faint(0.7)) +
    rect(-4, -28, 8, 12, 3, gold.base, edge(gold.outline, 2.6)) + oval(0, -30, 10, 6, faceOf(gold), edge(gold.outline, 2.8)) + gleam('M-26 4q4-18 18-22', 5, 0.9);

const arms = times(6, index => `M0 0L${polar(44, index * 60).join(' ')}` +
    [-20, 20].map(turn => `M${polar(24, index * 60).join(' ')}L${polar(39, index * 60 + turn).join(' ')}`).join(''));
export const snowCrystal = line(arms, blue.outline, 15) + line(arms, '#8fdcff', 9) + line(arms, '#ffffff', 4);

export const alarmClock =
    mirrored(rod('M18 34 28 46', red.base, red.outline, 7) + at(24, -36, solid('M-16 6A17 17 0 0 1 14 0z', gold, 3, ballOf), 1, 24)) + rod('M0-36v-8M-7-46H7', steel.base, steel.outline, 4) +
    disc(0, 4, 38, faceOf(red), edge(red.outline, 3.4)) + disc(0, 4, 28, '#fffdf6', edge(red.outline, 2.4)) + times(12, index => disc(...polar(22.5, index * 30).map((value, axis) => value + axis * 4), index % 3 ? 1.2 : 2.2, '#5a3a5a')) +
    line('M0 4V-11M0 4 10 10', '#4a2a4a', 4) + disc(0, 4, 3.6, red.base) + gleam('M-32-6q5-14 17-20', 4, 0.8);

export const warning =
    solid('M0-44Q6-44 9-38L46 28Q50 40 38 41H-38Q-50 40-46 28L-9-38Q-6-44 0-44z', orange, 3.6) + path('M0-30 34 30H-34z', '#ffe27a', edge('#ffe27a', 6)) + line('M0-14V8', '#6a2c08', 9) + disc(0, 24, 5.4, '#6a2c08');

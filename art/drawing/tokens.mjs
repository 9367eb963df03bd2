// Small things that stand for something: a padlock, a trophy, a chilli for a hard level. Each is drawn around its middle, and
// is about 100 across.
import {
    at, ballOf, disc, down, edge, faceOf, faint, gleam, line, material, materials, mirrored, oval, path, placed, polar, radial, rect, rod, round, sideOf, solid, times,
} from './screens.mjs';
import { goldStar } from './treasure.mjs';

const { blue, china, gold, green, ivory, orange, pink, red, steel, teal, wood } = materials;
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

export const alarmClock =
    mirrored(rod('M18 34 28 46', red.base, red.outline, 7) + at(24, -36, solid('M-16 6A17 17 0 0 1 14 0z', gold, 3, ballOf), 1, 24)) + rod('M0-36v-8M-7-46H7', steel.base, steel.outline, 4) +
    disc(0, 4, 38, faceOf(red), edge(red.outline, 3.4)) + disc(0, 4, 28, '#fffdf6', edge(red.outline, 2.4)) + times(12, index => disc(...polar(22.5, index * 30).map((value, axis) => value + axis * 4), index % 3 ? 1.2 : 2.2, '#5a3a5a')) +
    line('M0 4V-11M0 4 10 10', '#4a2a4a', 4) + disc(0, 4, 3.6, red.base) + gleam('M-32-6q5-14 17-20', 4, 0.8);

export const warning =
    solid('M0-44Q6-44 9-38L46 28Q50 40 38 41H-38Q-50 40-46 28L-9-38Q-6-44 0-44z', orange, 3.6) + path('M0-30 34 30H-34z', '#ffe27a', edge('#ffe27a', 6)) + line('M0-14V8', '#6a2c08', 9) + disc(0, 24, 5.4, '#6a2c08');

export const megaphone = at(0, 0,
    rod('M-14 14-6 42', steel.base, steel.outline, 10) + solid('M-22-18-46-14Q-52 0-46 14L-22 18z', red, 3.2) +
    round(solid('M-24-19Q10-22 40-46V46Q10 22-24 19z', ivory, 3.2, sideOf), 4, '#7a3a5a', 0.35, 0.12) + solid('M28-37 40-46V46L28 37z', red, 2.8) + oval(41, 0, 8, 46, red.dark, edge(red.outline, 3.2)) + gleam('M-14-8Q6-11 22-22', 5, 0.9), 1, -12);

export const speechBubble = (colour = green) =>
    round(solid('M0-38C30-38 48-24 48-2S30 32 4 32Q-10 48-32 46-20 38-20 28-48 20-48-2-30-38 0-38z', china, 3.4), 4, '#5a7ab0', 0.35, 0.1) + placed(disc(0, 0, 6.5, colour.base, edge(colour.outline, 2)), [[-21, -3], [0, -3], [21, -3]]);

const carrier = (colour, tall) => rod(`M-12 ${-tall + 2}v-8a12 12 0 0 1 24 0v8`, ivory.base, colour.outline, 4) + solid(`M-26 ${-tall}h52l4 ${tall}h-60z`, colour, 3.2, sideOf) + gleam(`M-17 ${-tall + 9}l-2 16`, 4, 0.7);
export const shoppingBags = at(-16, 44, carrier(blue, 54)) + at(15, 46, carrier(pink, 66) + at(0, -30, goldStar, 0.56));

export const scroll =
    solid('M-28-36h56v70h-56z', ivory, 3.2) + line('M-17-18h34M-17-5h34M-17 8h22', wood.base, 4.5, faint(0.75)) + disc(15, 20, 9, ballOf(red), edge(red.outline, 2.4)) +
    placed(rect(-38, -8, 76, 16, 8, faceOf(ivory), edge(ivory.outline, 3.2)) + disc(-30, 0, 3.4, ivory.dark) + disc(30, 0, 3.4, ivory.dark), [[0, -38], [0, 38]]);

export const pencil = at(0, 0,
    rect(-11, -50, 22, 15, 5, faceOf(pink), edge(pink.outline, 3)) + rect(-11, -38, 22, 10, 1, faceOf(steel), edge(steel.outline, 2.6)) + rect(-11, -29, 22, 54, 1, sideOf(materials.yellow), edge(materials.yellow.outline, 3)) +
    solid('M-11 25h22L0 52z', ivory, 3) + path('M-4.5 41h9L0 52z', '#3a2a4a') + line('M-3.5-26v48', '#fff', 3, faint(0.7)), 1, 42);

const pip = disc(0, 0, 5.6, '#4a2a5a');
export const die = at(0, 0, solid('M0-46 42-24V22L0 46-42 22V-24z', china, 3.4) + path('M0-46 42-24 0-2-42-24z', '#fff') + path('M0-2 42-24V22L0 46z', china.dark, faint(0.6)) + line('M-40-23 0-2 40-23M0-2V44', china.outline, 2.6) +
    at(0, -24, pip, '1.3 .8') + placed(at(0, 0, pip, '.8 1.1'), [[-30, -4], [-12, 28], [-21, 12]]) + placed(at(0, 0, pip, '.8 1.1'), [[30, -4], [12, 6], [30, 16], [12, 27]]), 1, 8);

export const compass =
    disc(0, 4, 47, gold.dark, edge(gold.outline, 3.4)) + disc(0, 0, 47, faceOf(gold), edge(gold.outline, 3.4)) + disc(0, 0, 36, radial('#ffffff, #dff2ff .7, #a8d0f0'), edge(gold.outline, 2.6)) +
    times(12, index => at(0, 0, line(index % 3 ? 'M0-33v3' : 'M0-33v7', index % 3 ? '#5a86b8' : '#1c4f9a', index % 3 ? 2 : 4), 1, index * 30)) +
    at(0, 0, solid('M0-27 8 0H-8z', red, 2.4) + solid('M0 27 8 0H-8z', china, 2.4) + disc(0, 0, 5, faceOf(gold), edge(gold.outline, 2)), 1, 32) + gleam('M-29-14q6-13 18-17', 4.5, 0.9);

export const blossom = ({ light, base, dark, outline } = pink) =>
    times(5, index => at(0, 0, path('M0-4C-24-14-24-42-6-45L0-39 6-45C24-42 24-14 0-4z', down(`${light}, ${base} .8, ${dark}`), edge(outline, 3)), 1, index * 72)) + times(10, index => line(`M0 0L${polar(15, index * 36).join(' ')}`, outline, 2)) +
    times(10, index => disc(...polar(16, index * 36), 2.6, '#fff0a0')) + disc(0, 0, 7, faceOf(gold), edge(gold.outline, 2));

const slate = times(4, index => path(`M${index * 26 - 46} 0h14l-8 16h-14z`, '#fff'));
const stick = rect(-48, 0, 96, 16, 4, faceOf(materials.navy), edge(materials.navy.outline, 3.2)) + slate;
export const clapper =
    at(0, -8, rect(-48, 0, 96, 56, 7, faceOf(materials.navy), edge(materials.navy.outline, 3.2)) + stick + line('M-36 28h26M-36 42h26M14 42h20', '#9aa8ea', 4) + at(12, 28, path('M-8-9 10 0-8 9z', gold.base, edge(gold.outline, 2.4)))) + at(-46, -10, at(46, -18, stick), 1, -14) + disc(-43, -8, 5, faceOf(gold), edge(gold.outline, 2.4));

// Three pictures of a film, which runs upwards.
export const filmStrip =
    rect(-34, -50, 68, 100, 5, faceOf(materials.navy), edge(materials.navy.outline, 3)) + times(8, index => rect(-30, index * 12.5 - 47, 7, 7.5, 2, '#fff') + rect(23, index * 12.5 - 47, 7, 7.5, 2, '#fff')) +
    times(3, index => rect(-19, index * 32.5 - 46, 38, 28, 3, down('#8fe0ff, #fff1c8')) + at(0, index * 32.5 - 32, goldStar, 0.34));

// The season's score: a token for its wheel, 116 across.
export const seasonToken =
    disc(3, 5, 55, '#12848a', edge('#0d5f66', 2.5)) + disc(0, 0, 55, down('#7df0dc, #17a8a4'), edge('#0d5f66', 2.5)) +
    disc(0, 0, 47, 'none', edge('#fffaf0', 6), 'stroke-dasharray="0 18.46"') + disc(0, 0, 38, '#12848a', edge('#0d5f66', 2)) + at(0, 1, blossom(), 0.72);

// What the sea brings, alive or cooked: each thing is drawn around its middle, and is about 100 across.
import {
    at, ballOf, clip, disc, edge, faint, gleam, group, line, material, materials, mirrored, oval, path, placed, radial, rod, round, solid,
} from './screens.mjs';

const { ivory, lilac, orange, pink } = materials;
const ink = '#3a1c1c';
const boiled = material('#ffa486', '#f4553c', '#b82820', '#74140f');
const prawn = material('#ffdcc4', '#ffa482', '#ec6a4c', '#98342a');
const shaded = (drawing, size = 5, dark = '#6a1030') => round(drawing, size, dark, 0.36, 0.12);
const gaze = (spread, y, size = 1) => mirrored(at(spread, y, disc(0, 0, 7, '#fff', edge(ink, 2)) + disc(0.5, 0.5, 4, ink) + disc(-1, -1.5, 1.4, '#fff'), size));

export const spiralShell = at(0, 0,
    shaded(solid('M46 22C20 46-22 44-38 20-50-2-38-32-12-36 14-38 30-18 22 0 34 2 46 10 46 22z', material('#fff0dc', '#fcc89c', '#e08c64', '#8c4a30'), 3.4, ballOf), 6) +
    line('M22 0C14 18-12 16-16-2-18-16-2-24 6-16 12-8 4 2-4-2', '#8c4a30', 3.2) + line('M22 0Q4 20 12 38M2 14Q-18 24-14 40M-16 4Q-36 10-38 20M-14-14Q-32-18-40-8M-4-24Q-10-34-12-36', '#c46c48', 2.8, faint(0.8)) + path('M46 22Q30 34 14 37 20 20 30 6 44 10 46 22z', pink.light, edge('#8c4a30', 2.4)) + gleam('M-28-14q6-12 16-14', 4.5, 0.8), 1, -8);

const claw = at(0, 0, solid('M-8 10C-22 2-20-22-4-28-6-18-2-14 2-12 6-20 14-24 20-22 24-6 12 12-8 10z', boiled, 3) + gleam('M-11-8q1-7 5-10', 3, 0.7));
export const crab =
    mirrored(line('M26 18Q44 20 46 34M24 24Q36 32 36 44M28 8Q46 6 52 18', boiled.outline, 9) + line('M26 18Q44 20 46 34M24 24Q36 32 36 44M28 8Q46 6 52 18', boiled.base, 4.5) + rod('M26-2Q40-4 40-16', boiled.base, boiled.outline, 6) + at(38, -24, claw, 0.94, 14) + rod('M10-14V-26', boiled.base, boiled.outline, 4)) +
    shaded(solid('M0-18C28-18 40-4 36 12 32 28 18 34 0 34S-32 28-36 12C-40-4-28-18 0-18z', boiled, 3.4, ballOf), 6) + gaze(10, -28) + line('M-10 14Q0 24 10 14', boiled.outline, 3.2) + placed(disc(0, 0, 3, boiled.light), [[-22, 0], [-14, -7], [22, 0], [14, -7]]);

export const lobster =
    mirrored(line('M5-28Q14-48 34-50', boiled.outline, 3.2) + rod('M12-12Q28-12 28-26', boiled.base, boiled.outline, 6) + at(30, -36, claw, 0.86, 6) + line('M14 0l20 6M14 8l18 12M12 15l12 16', boiled.outline, 7) + line('M14 0l20 6M14 8l18 12M12 15l12 16', boiled.base, 3)) +
    solid('M0 40C-24 56-28 40-14 32zM0 40C24 56 28 40 14 32zM-8 34H8L5 54H-5z', boiled, 2.8) + shaded(solid('M0-36C16-36 20-16 18 2 18 18 14 30 10 38H-10C-14 30-18 18-18 2-20-16-16-36 0-36z', boiled, 3.4, ballOf), 5) + line('M-17 6q17 9 34 0M-15 18q15 8 30 0M-12 29q12 6 24 0', boiled.outline, 2.8) + gaze(8, -22, 0.85) + line('M-5-9q5 4 10 0', boiled.outline, 2.6);

export const octopus =
    line('M-16 20C-20 44-44 44-46 26M16 20C20 44 44 44 46 26M-6 24C-8 46-26 50-28 42M6 24C8 46 26 50 28 42', '#5c2a84', 17) + line('M-16 20C-20 44-44 44-46 26M16 20C20 44 44 44 46 26M-6 24C-8 46-26 50-28 42M6 24C8 46 26 50 28 42', '#b478e8', 11) +
    shaded(solid('M0-48C28-48 40-28 36-6 34 10 28 24 18 30H-18C-28 24-34 10-36-6-40-28-28-48 0-48z', material('#e0b8ff', '#b478e8', '#7c3cb8', '#5c2a84'), 3.4, ballOf), 7) + gaze(14, -4, 1.3) + path('M-9 13h18q-1 11-9 11t-9-11z', '#7a1c44', edge(ink, 2)) + mirrored(oval(27, 9, 6, 4, '#ff7ca8', faint(0.6))) + gleam('M-24-24q5-13 16-16', 5, 0.8) + placed(oval(0, 0, 5, 4, '#e0b8ff'), [[8, -34], [20, -26, 0.8], [-2, -40, 0.6]]);

const fin = (outline, tone = orange) => solid(outline, tone, 2.8);
export const tropicalFish =
    fin('M28 0C44-24 54-22 50 0 54 22 44 24 28 0z') + fin('M-14-26C-4-46 20-44 22-22zM-8 26C0 42 18 40 18 22z') + shaded(solid('M-48 2C-36-26-6-36 16-24 30-16 34-6 34 0S30 16 16 24C-6 36-36 28-48 2z', orange, 3.4, ballOf), 6, '#7a1c00') +
    group(path('M-20-40Q-8 0-20 40H-8Q4 0-8-40zM10-40Q22 0 10 40H22Q34 0 22-40z', '#fff', edge(ink, 2.6)), clip(path('M-48 2C-36-26-6-36 16-24 30-16 34-6 34 0S30 16 16 24C-6 36-36 28-48 2z', '#000'))) + line('M-48 2C-36-26-6-36 16-24 30-16 34-6 34 0S30 16 16 24C-6 36-36 28-48 2z', orange.outline, 3.2) +
    fin('M2 4Q18 2 18 16 8 20 2 4z') + disc(-29, -5, 7.5, '#fff', edge(ink, 2)) + disc(-30, -5, 4.4, ink) + disc(-31.5, -7, 1.5, '#fff') + line('M-44 8q6 4 10 1', orange.outline, 2.6);

export const coral =
    (branches => line(branches, '#8c1c3c', 17) + line(branches, '#ff6a88', 11) + line(branches, '#ffb0c0', 3, faint(0.7)))('M0 44V-6M0 22C-24 20-28 4-28-14M0 8C22 8 28-6 28-24M-28 2C-40 0-42-10-42-20M28-6C42-8 42-18 42-26M0-6C-8-18-12-26-10-38M0-6C8-18 10-26 12-40') +
    oval(0, 44, 30, 8, ivory.dark, edge(ivory.outline, 2.8)) + placed(disc(0, 0, 2.2, '#fff'), [[-28, -8], [0, 14], [28, -18], [0, 32], [-10, -32], [12, -34]]);

const scallops = 'M0 34C-12 30-40 18-46-4-48-16-40-22-34-20-34-32-22-36-17-31-14-42 14-42 17-31 22-36 34-32 34-20 40-22 48-16 46-4 40 18 12 30 0 34z';
export const oyster =
    at(0, -8, shaded(solid(scallops, lilac, 3.2), 5) + line('M0 30V-34M-4 28-24-26M4 28 24-26M-8 26-40-12M8 26 40-12', lilac.outline, 2.6, faint(0.6))) +
    at(0, 22, solid('M-46-6Q-40 24 0 24T46-6Q24 8 0 8T-46-6z', lilac, 3.2) + oval(0, -6, 45, 12, radial('#fff, #f4e4ff .6, #d4b8ec'), edge(lilac.outline, 2.8))) + disc(0, 8, 11, radial('#fff, #fbf0ff .5, #c8a8dc', 0.35, 0.3, 0.8), edge('#8a6aa8', 2.2)) + disc(-4, 4, 3, '#fff');

const curl = 'M36-24C18-46-20-46-34-20-46 6-28 36 0 38 14 38 24 34 30 26 18 26 6 22 0 12-6 0 2-12 18-10 30-8 38-14 36-24z';
export const shrimp =
    line('M32-22Q46-40 30-48M34-20Q52-30 50-44', prawn.outline, 3) + fin('M26 24C44 14 52 26 44 34 54 38 44 50 26 38z', prawn) + shaded(solid(curl, prawn, 3.4, ballOf), 5) + line('M2-40Q6-24 12-12M-20-34Q-10-20 2-8M-38-14Q-22-10-4 2M-38 10Q-20 8-2 10M-24 30Q-12 22 3 16M-2 38Q4 28 9 20', prawn.outline, 2.8, faint(0.75)) +
    disc(24, -23, 4.4, ink) + disc(22.6, -24.6, 1.5, '#fff') + line('M10-8l-3 9M18-9l1 9', prawn.outline, 3);
const batter = material('#ffe8a8', '#f6bc54', '#cc7c24', '#7e4410');
export const friedShrimp = at(0, 0,
    fin('M-6-32C-24-44-26-54-14-54-8-54-2-48 0-42 4-50 12-56 18-52 26-46 14-36 6-32z', boiled) + shaded(solid('M-10-34C-2-40 8-38 12-32 20-28 18-20 20-14 26-8 22 2 24 8 26 18 20 24 18 32 14 44 4 50-4 46-14 46-20 38-20 28-26 20-22 12-22 4-26-4-20-12-20-18-20-28-16-32-10-34z', batter, 3.4, ballOf), 6, '#7a3000') +
    placed(solid('M-5 2Q-6-5 1-5 7-3 5 3 0 7-5 2z', batter, 1.6), [[-8, -18], [8, -8], [-6, 6], [10, 16], [-6, 26], [6, 34], [4, -26]]) + gleam('M-12-8v8', 4, 0.7), 1, 30);

// By the names under which things.mjs lists them.
export const seafinds = { crab, lobster, octopus, coral, oyster, shrimp, 'spiral-shell': spiralShell, 'tropical-fish': tropicalFish, 'fried-shrimp': friedShrimp };

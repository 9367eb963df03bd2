// The head chef, who teaches the player: older than the game's cook, with silver hair and round glasses. She looks to the
// right. 0,0 is the middle of her face; her hat reaches up to -190, and the body ends at 214.
import {
    across, at, ballOf, clip, disc, down, edge, faint, group, line, material, materials, oval, path, placed, radial, rect,
    round, solid, star,
} from './screens.mjs';

const { gold, teal } = materials;
const linen = material('#ffffff', '#fdfaff', '#cfc8e8', '#6f6496');
const silver = material('#ffffff', '#e3e0f2', '#a9a3cc', '#5f5888');
const skin = material('#ffe3cc', '#fbc9a4', '#e59a76', '#9c5238');
const ink = '#3a1c2c';

// ---- the head

const iris = oval(1, 0.5, 11, 13.6, down('#3a1c14, #6a3418 .5, #c47a34')) + oval(1, -0.5, 6.2, 8, '#22100e') + disc(-3, -5.5, 4.2, '#fff') +
    disc(5.5, 5.5, 2, '#fff', faint(0.9));
const lashes = line('M-14-1C-12-18 12-18 14.5-1', ink, 3.8) + line('M14-4l5-3', ink, 2.6);
const white = oval(0, 0, 13.5, 15, '#fff') + line('M-8 17q8 3 16 0', skin.dark, 1.8, faint(0.6));
const shutEye = line('M-12 4q12 9 24 0', ink, 4) + line('M12 4l5-1', ink, 2.6);
const farEye = '.88 1';
const bothEyes = at(-18, 1, white + iris + at(0, 0, lashes, '-1 1')) + at(38, 1, white + iris + lashes, farEye);

const rim = disc(0, 0, 23, 'none', edge(gold.outline, 5)) + disc(0, 0, 23, 'none', edge(gold.base, 2.6)) +
    line('M-14-6q3-8 10-10', '#fff', 3, faint(0.85));
const glass = disc(0, 0, 22, '#d8f4ff', faint(0.2));
const glasses =
    line('M3 2q7-6 14 0', gold.outline, 5) + line('M3 2q7-6 14 0', gold.base, 2.6) +
    line('M-40-3-62-8', gold.outline, 5) + line('M-40-3-62-8', gold.base, 2.6) +
    at(-18, 3, rim) + at(38, 3, rim, '.9 1');

const hat =
    round(solid('M-52-78C-60-112-74-132-72-156-70-182-40-190-24-180-8-194 24-194 36-180 56-190 82-178 80-154 78-130 62-112 56-78z', linen), 8) +
    line('M-34-88q-3-40-14-66M-12-92q-2-42-6-70M12-92q1-42 4-70M36-88q4-40 14-64', linen.dark, 3.2, faint(0.85)) +
    line('M-24-180q-6 12-4 22M36-180q8 10 5 22', linen.dark, 3) +
    round(solid('M-57-84q59-20 118 0l2 30q-61-20-122 0z', linen, 2.5, ({ light, dark }) => across(`${dark}, ${light} .25, ${light} .6, ${dark}`)),
        4) +
    line('M-56-62q58-19 115 0', teal.base, 5);

const face = 'M-60-16C-60-58-32-72 4-72S68-56 68-12C70 14 64 36 46 52 28 68-6 70-26 60-50 48-60 20-60-16z';
const behindHair = round(
    solid('M-40-66C-76-60-86-26-80 4-90 20-84 44-66 50-50 56-36 46-34 30z', silver) +
    solid('M56-62C80-52 84-20 76 6 84 20 78 38 66 40L52 20z', silver),
    5,
);
const curl = solid('M-54-62C-78-50-80-14-66 4-58 2-52-8-52-22-46-42-30-50-14-56z', silver) +
    line('M-66-40q-7 18 0 34M-58-46q-8 16-4 32', silver.dark, 2.6, faint(0.8));
const fringe =
    solid('M-56-56C-30-78 10-84 34-66 60-70 74-46 71-20 62-26 56-34 50-44 30-36 8-44-4-52-20-42-44-38-58-30z', silver) +
    line('M-44-46q22-4 38-14M44-56q14 8 20 22M10-56q12 10 26 10', silver.dark, 2.6, faint(0.8)) + line('M-34-56q14-8 30-10', '#fff', 4, faint(0.9));

const ear = oval(-62, 8, 10, 13, skin.base, edge(skin.outline, 2.2)) + line('M-65 3q-4 4 0 10', skin.dark, 2.4) +
    disc(-63, 25, 5, radial('#fff, #f4ecff .5, #b8a8d8', 0.35, 0.3, 0.8), edge(silver.outline, 1.4));
const blush = oval(-32, 28, 16, 11, radial('#ff5f78a0 .2, #ff5f7800')) + oval(52, 28, 13, 11, radial('#ff5f78a0 .2, #ff5f7800'));
const nose = path('M4 13q-4 11 6 12 11 1 9-9', skin.dark, faint(0.35)) + line('M4 17q0 8 8 8 7 0 8-6', skin.outline, 2.4, faint(0.75));
const brows = line('M-34-25q13-11 27-3', silver.outline, 6) + line('M-34-25q13-11 27-3', silver.base, 3) +
    line('M26-28q13-7 24 3', silver.outline, 6) + line('M26-28q13-7 24 3', silver.base, 3);
const closedSmile = line('M-12 35Q13 58 37 34', '#8e2f36', 3.8) + line('M-17 34q4 0 6 4M42 33q-4 0-6 4', skin.outline, 2.4, faint(0.8)) +
    line('M7 54q6 2 12 0', skin.dark, 2, faint(0.7));

const bareHead = behindHair + ear +
    round(path(face, radial(`${skin.light}, ${skin.base} .72, ${skin.dark}`, 0.5, 0.5, 0.62), edge(skin.outline, 2.4)), 5, '#b03a4a', 0.35) + blush;
const overFace = fringe + curl + brows;

export const chefHead = bareHead + bothEyes + nose + closedSmile + overFace + at(-18, 3, glass) + at(38, 3, glass, '.9 1') + glasses + hat;

// Lies over the head: lids on the open eyes.
const lid = disc(0, 0, 17.5, skin.base);
export const chefBlink = at(-18, 0, lid) + at(38, 0, lid, farEye) + at(-18, 0, shutEye, '-1 1') + at(38, 0, shutEye, farEye) + glasses;

const openMouth = 'M-10 35q22 6 44 0C34 66-8 68-10 35z';
export const chefTalk =
    path(openMouth, '#8e1f2e') +
    group(oval(13, 59, 14, 9, '#ff7c8a') + path('M-12 30h48v10q-24 7-48 0z', '#fff'), clip(path(openMouth, '#000'))) +
    line(openMouth, '#7a2426', 2.4);

// ---- the body, without the head. It is cut off at the waist

const scarf =
    round(solid('M-40 52q44 24 88 0l8 18q-52 34-104 0z', teal), 4, '#0c3a5a') +
    round(solid('M6 82q-30 6-34 34 26 4 38-20zM10 82q28 8 30 34-24 4-34-22z', teal, 2.2), 3, '#0c3a5a') +
    disc(8, 84, 10, ballOf(teal), edge(teal.outline, 2.4));

const buttons = placed(disc(0, 0, 5.4, ballOf(gold), edge(gold.outline, 1.8)), [[-22, 128], [34, 128], [-24, 158], [36, 158], [-25, 188], [37, 188]]);
const medal = path('M-9-16h18l-4 16h-10z', materials.red.base, edge(materials.red.outline, 1.6)) +
    disc(0, 8, 12, ballOf(gold), edge(gold.outline, 2)) + path(star(5, 8, 4, 1.5), '#fff6c0', 'transform="translate(0 8)"');

const torso =
    round(solid('M-34 58C-84 64-100 88-98 122L-88 222H96l10-100C108 88 92 64 46 58z', linen), 9) +
    line('M-38 82Q-44 150-40 222M52 82q4 70 2 140', linen.dark, 2.6, faint(0.9)) +
    line('M-38 84Q-42 96-43 112M52 84q4 12 4 28', teal.base, 4) +
    buttons + at(-66, 126, medal);

// An arm along a course, with its hand at the end. The hand is drawn upwards from the wrist.
const sleeve = course => round(line(course, linen.outline, 49) + line(course, linen.base, 44), 7, '#4a2a7a', 0.5);
const cuffed = (x, y, turn, hand) => at(x, y, at(0, -4, hand) +
    round(rect(-23, -6, 46, 17, 7, teal.base, edge(teal.outline, 2.4)), 3, '#0c3a5a'), 1, turn);

const flesh = drawing => round(drawing, 3.5, '#b03a4a', 0.4);
const fingers = (course, width = 13) => line(course, skin.outline, width + 4.8) + line(course, skin.base, width);
const pointing = flesh(
    fingers('M-8-26-10-62', 14) +
        solid('M-20-34Q-22-44-10-44H12Q24-42 23-26L18 0H-16z', skin, 2.4, () => skin.base) + line('M-8-27-10-61', skin.base, 14) +
        line('M4-43v12M13-41v12', skin.outline, 2) + fingers('M-14-14Q-4-26 8-22', 11),
) + line('M-13-66q3-3 6 0', '#fff', 2, faint(0.8));
const resting = flesh(solid('M-19 0Q-26-30-14-40 0-46 16-40 26-26 18 0z', skin, 2.4, () => skin.base) + line('M-6-41v13M5-42v13', skin.outline, 2));

const hipArm = sleeve('M-78 100Q-152 150-118 196L-96 206');
export const chefRaise = hipArm + torso + scarf + sleeve('M82 108Q126 176 142 98') + line('M102 140q8 4 18 0', linen.dark, 3) +
    cuffed(146, 78, 12, pointing);
export const chefThink = torso + scarf + sleeve('M-78 104Q-112 196-40 200L30 196') + cuffed(46, 194, 84, resting) +
    sleeve('M86 106Q150 200 100 138') + cuffed(92, 118, -16, pointing);
export const chefCrossed = torso + scarf + sleeve('M90 104Q138 196 40 186L-40 168') + sleeve('M-80 104Q-122 200-30 196L50 176') +
    cuffed(64, 172, 74, resting);

// Her hand alone, which shows where to tap: its fingertip is at 0,0.
const palm =
    'M-13 13a13 13 0 0 1 26 0v32q1-8 12-8t12 9q1-6 11-6t11 9q2-5 9-4 9 1 9 12v26Q76 108 58 118H8Q-12 108-24 88L-39 68q-6-11 4-16 9-4 16 5l6 8z';
export const pointer = at(0, 0,
    round(solid(palm, skin, 3, () => `${skin.base}`), 5, '#b03a4a', 0.45) +
        line('M13 44v22M37 47v18M59 50v14', skin.outline, 2.8) + line('M-13 64q2 10 8 16', skin.outline, 2.4, faint(0.6)) +
        path('M-7 14a7 7 0 0 1 14 0v4q-7-4-14 0z', '#fff0e6', edge(skin.dark, 1.4)) +
        round(rect(-2, 108, 72, 24, 10, teal.base, edge(teal.outline, 3)), 4, '#0c3a5a') + disc(34, 120, 5, ballOf(gold), edge(gold.outline, 1.6)),
    0.8, -20);

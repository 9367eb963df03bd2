// The restaurant yacht, and the cook as its captain.
import { arm, cook, hands, left, moods, neckerchief } from '../../../../art/drawing/cook.mjs';
import { cloche } from '../../../../art/drawing/kitchenware.mjs';
import {
    across, at, ballOf, clip, disc, down, edge, faceOf, faint, gleam, group, line, material, materials, mirrored, oval, path,
    placed, rect, rod, round, solid, star, times,
} from '../../../../art/drawing/screens.mjs';

const { gold, navy } = materials;
export const white = material('#ffffff', '#f4f8ff', '#c4d4ec', '#3a5a8c');
export const coral = material('#ffb8a4', '#ff6f5e', '#d8433c', '#8a1f2a');
export const marine = material('#6fb4f0', '#2468b8', '#163f82', '#0b2450');

const glassOf = '#0f3f7a, #2f86cc .55, #a4e4ff';
const lamps = (course, count, from, to, sag) => line(course, '#5a6a8c', 1.6) + times(count, index => {
    const share = (index + 0.5) / count;
    const [x, y] = [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share + 4 * sag * share * (1 - share)];
    return at(x, y, path('M-6-1h12L0 13z', ['#ff6f5e', '#ffd23f', '#ffffff', '#35c4d8'][index % 4], edge(['#8a1f2a', '#9a6208', '#5a7ab0', '#0f5f7a'][index % 4], 1.2)), 1, ((to[1] - from[1]) / (to[0] - from[0])) * 30);
});

const toque = path('M-10-4v-8C-20-14-17-27-6-24-3-31 7-30 8-24 18-26 19-13 10-11v7q-10 4-20 0z', '#fff', edge('#3a5a8c', 2)) + line('M-9-7q9 3 18 0', '#b8c8e4', 2);

const parasol =
    rod('M0 0V-50', '#fff', white.outline, 3) +
    path('M-40-38Q-34-66 0-70 34-66 40-38 26-44 13-38 0-44-13-38-26-44-40-38z', faceOf(coral), edge(coral.outline, 2.2)) +
    path('M-13-38Q-14-58 0-70 14-58 13-38 0-44-13-38z', '#fff8ec') + line('M-13-38Q-14-58 0-70 14-58 13-38', coral.outline, 1.3, faint(0.6)) + disc(0, -71, 3, gold.base, edge(gold.outline, 1.3));

const guest = (shirt, hair, skin = '#ffd6b8') =>
    path('M-11 2Q-12-14 0-15T11 2z', shirt, edge('#3a3a6a', 1.6)) + disc(0, -23, 9.5, skin, edge('#8a4a3a', 1.6)) + path('M-10-22C-13-38 13-38 10-22Q5-29-2-28-7-27-10-22z', hair) + disc(-3.5, -22, 1.2, '#38202c') + disc(3.5, -22, 1.2, '#38202c') + line('M-2.5-18q2.5 2 5 0', '#a8443c', 1.2);

const hull = 'M-140-46C-138-18-132 0-120 14H86C118 4 146-34 158-78 120-62 60-50 0-48z';

// It sails to the right, 300 wide and 220 high; 0,0 is on its waterline.
export const ship =
    // mast and radar
    rod('M-18-148 -8-196', white.light, white.outline, 4) + rod('M-32-172h44', white.light, white.outline, 3) + oval(-10, -198, 13, 6, white.base, edge(white.outline, 2)) +
    // the upper deck with its wheelhouse
    at(-74, -110, at(-6, -2, guest('#ffd23f', '#5a2c1c'), 0.95) + at(26, -2, guest('#35c4d8', '#2c1c2c', '#d8955c'), 0.95) + at(10, 0, parasol, 1.02)) +
    solid('M-30-112 -18-152Q-16-158-8-158H34Q44-158 50-150L72-112z', white, 2.8) + path('M-8-120-2-148H32Q38-148 42-142L55-120z', across(glassOf), edge(marine.outline, 2.2)) + line('M16-148v28M36-146l6 26', white.light, 3) + gleam('M-26-153h62', 3, 0.9) +
    // the dining deck, lit from inside
    solid('M-112-46-108-104Q-107-112-98-112H66Q78-112 88-102L118-58z', white, 2.8) +
    path('M-98-58-95-96Q-94-100-90-100H62Q68-100 74-94L97-64z', down('#ffb84a, #fff0b0 .7'), edge('#9a5a18', 2.2)) +
    at(-70, -58, guest('#ff8fb4', '#f0b840')) + at(-40, -58, guest('#fff', '#2c1c2c', '#b87848')) + at(-55, -60, oval(0, 0, 13, 4, '#fff', edge('#8a7ab0', 1.4)) + path('M-6-2q6-12 12 0z', '#e8a040')) +
    at(16, -58, guest('#5fd08a', '#8a4e28')) + at(50, -60, guest('#ffd23f', '#402e48')) + at(33, -61, oval(0, 0, 13, 4, '#fff', edge('#8a7ab0', 1.4)) + path('M-7-2q7-12 14 0z', '#ff6f5e')) +
    line('M-12-99V-59', white.outline, 9) + line('M-12-101V-57', white.light, 5) + gleam('M-100-107H64', 3, 0.9) +
    rect(-118, -116, 200, 9, 4.5, faceOf(marine), edge(marine.outline, 2)) +
    // the hull
    round(path(hull, down('#ffffff, #f0f6ff .5, #c0d0ea')) + group(path('M-160-34Q0-34 70-42T170-84v18Q110-26 60-22T-160-18z', faceOf(coral)) + rect(-160, 2, 340, 20, 0, faceOf(marine)), clip(path(hull, '#000'))), 5, '#1c3a7a', 0.4) + line(hull, marine.outline, 3) +
    placed(disc(0, 0, 6.4, '#8ad8f8', edge(gold.outline, 2)) + disc(0, 0, 7.6, 'none', edge(gold.base, 2.2)), [[-92, -9], [-64, -9], [-36, -9], [-8, -9]]) + at(52, -4, toque, 0.72) +
    // the railing
    line('M-138-62q6-4 30-4M86-66Q128-72 158-98M100-66v12M122-72v12M142-84v12M158-98v18', white.outline, 4.6) + line('M-138-62q6-4 30-4M86-66Q128-72 158-98M100-66v12M122-72v12M142-84v12M158-98v18', '#fff', 2.2);

const ensign =
    rod('M-130-44-142-104', gold.base, gold.outline, 2.4) + path('M-142-104q-14-8-24 0t-20 0l5 26q10 8 20 0t24 0z', faceOf(coral), edge(coral.outline, 2.2)) + at(-163, -92, path(star(5, 8, 4, 1.5), '#fff'));

// Dressed with flags, 330 wide.
export const yacht = ensign + ship + lamps('M-8-196Q80-120 158-98', 9, [-8, -196], [158, -98], 13);

// ---- the captain

const captainsHat = at(0, -56,
    solid('M-62-2C-96-30-84-62-40-66-20-76 20-76 40-66 84-62 96-30 62-2z', white, 2.8, ballOf) + line('M-60-44q26-14 52-15', '#fff', 5) +
    solid('M-62-12q62-20 124 0l2 24q-64-18-128 0z', marine, 2.6) + line('M-62-6q62-19 124 0M-63 6q63-18 126 0', gold.base, 2.6) +
    solid('M-56 10Q0-10 56 10 54 30 40 26 0 12-40 26-54 30-56 10z', navy, 2.6) + gleam('M-40 14q38-11 76-1', 3, 0.5) +
    at(0, -16, disc(0, 0, 16, ballOf(gold), edge(gold.outline, 2.4)) + line('M0-8V8M-5-4H5M-8 3Q-6 10 0 10T8 3', '#8f4a08', 2.8)), 1, -4);

const uniform =
    solid('M-24 60C-48 64-48 84-45 172h90C48 84 48 64 24 60z', white, 2.6) + line('M0 96v74', white.dark, 2.4) +
    mirrored(solid('M0 100 12 58l20 7-8 30z', marine, 2.2)) + placed(disc(0, 0, 4, ballOf(gold), edge(gold.outline, 1.5)), [[-15, 116], [15, 116], [-15, 134], [15, 134], [-15, 152], [15, 152]]) +
    mirrored(solid('M26 62 46 68 50 78 30 72z', marine, 2) + line('M31 66l16 6', gold.base, 2.2));

export const captain = (behind = left(arm([78, 124], [100, 74], hands.open, '', white, marine)) + at(112, 40, cloche, 0.9) + arm([86, 126], [112, 68], hands.open, '', white, marine)) =>
    cook({ hat: captainsHat, clothes: uniform + neckerchief(coral), mood: moods.glad, lean: 3, behind });

export const saluting = captain(left(arm([96, 92], [70, 2], hands.open, '', white, marine)) + at(112, 40, cloche, 0.9) + arm([86, 126], [112, 68], hands.open, '', white, marine));

// ---- what else belongs to the sea

// Around its middle, 110 across.
export const lifebuoy = (face, rim) =>
    disc(0, 0, 50, rim.outline) + disc(0, -2, 47, ballOf(white)) + times(4, index => at(0, -2, path('M-12-46Q0-50 12-46L8-28Q0-31-8-28z', faceOf(rim)), 1, index * 90 + 45)) +
    disc(0, -2, 47, 'none', edge(rim.outline, 2.4)) + disc(0, -2, 30, face, edge(rim.outline, 2.6)) + gleam('M-32-26q10-13 24-16', 4, 0.85);

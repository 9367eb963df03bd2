// A cooking contest before an audience. What stands has its foot at 0,0.
import { hairColours, hairstyles, hands, head, moods, skins } from '../../../../art/drawing/cook.mjs';
import { audience, bulb } from '../../../../art/drawing/festive.mjs';
import {
    at, ballOf, blur, disc, down, each, edge, faceOf, faint, gleam, group, lettering, line, material, materials, mirrored, oval,
    path, placed, polar, radial, rect, rod, round, sideOf, solid, star, times,
} from '../../../../art/drawing/screens.mjs';
import { goldStar } from '../../../../art/drawing/treasure.mjs';

const { blue, china, copper, gold, green, iron, navy, orange, pine, red, steel, wood, yellow } = materials;

// The points of the contest: an omelette on a plate, around its middle, 90 across.
export const plate =
    disc(2, 5, 42, '#14244e', faint(0.35)) + disc(0, 0, 42, faceOf(china), edge(blue.outline, 3)) + disc(0, 0, 35, 'none', edge(blue.base, 3.5)) +
    disc(0, 0, 27, '#e8eef8') +
    solid('M-25 4C-27-14-10-22 4-21 20-20 28-8 24 6 20 19 4 20-6 18-18 18-24 14-25 4z', yellow, 2.4, ballOf) +
    line('M-14 2q5-9 9 0t9 0 9-2', red.base, 5) + gleam('M-16-7q6-8 16-9', 3, 0.8) +
    placed(solid('M0 0q-9-3-8-13Q2-14 3-3z', green, 1.6), [[20, -15], [22, -13, 1, 50]]);

// ---- the prize

const leaf = solid('M0 0C-16-8-18-30-3-50 14-32 14-10 0 0z', material('#fff6b8', '#ffd23f', '#e09a18', gold.outline), 2.6);
const laurelLeaf = angle => {
    const [x, y] = polar(134, angle);
    return at(x, y, at(0, 0, leaf, 1, 36) + at(0, 0, leaf, 1, -40), 1, angle - 90);
};
const laurel = at(0, -170, mirrored(path(`M${polar(134, 160).join(' ')}A134 134 0 0 0 ${polar(134, 52).join(' ')}`, 'none', edge(gold.outline, 6)) +
    each([160, 139, 118, 97, 76, 55], laurelLeaf)));
const hatRelief = solid('M-32 26V6C-62 0-60-40-30-36-22-62 22-62 30-36 60-40 62 0 32 6V26q-32 9-64 0z', material('#fffdf0', '#fff6c8', '#ffd968', gold.outline), 3.6) +
    line('M-31 12q31 9 62 0M-12-2v-14M12-2v-14', gold.dark, 3);
export const cup =
    round(
        solid('M-92-54H92L106 0H-106z', navy, 4) + rect(-56, -43, 112, 31, 6, faceOf(gold), edge(gold.outline, 3)) +
            solid('M-24-128h48l22 76h-92z', gold, 4, sideOf) + oval(0, -130, 36, 12, gold.light, edge(gold.outline, 3.5)) +
            mirrored(rod('M92-300C168-320 158-196 62-176', gold.base, gold.outline, 15) + gleam('M106-300q36 4 22 56', 3)) +
            solid('M-106-318H106Q110-136 0-132-110-136-106-318z', gold, 4.5, sideOf),
        7, '#8a3a00', 0.45) +
    oval(0, -318, 106, 19, down('#a85a08, #ffcb3d'), edge(gold.outline, 4)) + line('M-98-314Q0-290 98-314', '#fff6c8', 3.5, faint(0.9)) +
    at(0, -222, hatRelief, 1.02) + gleam('M-84-290q0 68 26 104', 11, 0.75) + at(0, -27, goldStar, 0.5) + placed(goldStar, [[-34, -27, 0.34], [34, -27, 0.34]]);

export const trophy = laurel + cup;

// ---- who judges

const judgeOf = (cloth, mark, looks) => {
    const paddle = rect(-4, -2, 8, 34, 3, pine.base, edge(pine.outline, 2)) +
        round(disc(0, -22, 25, '#fffdf6', edge(red.base, 5)) + disc(0, -22, 28, 'none', edge(red.outline, 2)), 3) + at(0, -21, lettering(mark, 29, navy.dark));
    return solid('M-40 30V-4Q-38-26-14-30H14Q38-26 40-4V30z', cloth, 2.6) + path('M-12-32 0-14 12-32z', '#fff', edge(cloth.outline, 1.8)) +
        path('M-4-18h8l3 26-7 8-7-8z', orange.base, edge(orange.outline, 1.6)) + at(0, -70, head({ hat: '', ...looks }), 0.62) +
        at(46, -16, paddle, 1, 8) + at(47, 6, hands.fist, 0.62);
};
const moustache = mirrored(solid('M0 22q12-6 26 4-14 10-26 2z', hairColours.white, 2));
const spectacles = mirrored(disc(26, 5, 20, '#ffffff40', edge('#7a1f3a', 3.6))) + line('M-6 3q6-4 12 0', '#7a1f3a', 3.6);
const judgeRow = [
    judgeOf(red, '9', { hair: hairColours.ginger, style: hairstyles.buns, extra: spectacles, mood: moods.kind }),
    judgeOf(blue, '10', { hair: hairColours.white, style: hairstyles.short, skin: skins.tan, extra: moustache, mood: moods.joyful }),
    judgeOf(green, '10', { hair: hairColours.brown, style: hairstyles.curls, skin: skins.dark, mood: moods.glad }),
];
// 380 wide and 170 high.
export const judges =
    each(judgeRow, (judge, index) => at(-122 + index * 116, -58, judge)) +
    oval(0, 2, 196, 10, '#0c163480') + rect(-176, -48, 352, 50, 5, faceOf(navy), edge(navy.outline, 3)) +
    times(5, index => path(`M${-176 + index * 70.4}-48h70.4q-35 34-70.4 0z`, orange.base, edge(orange.outline, 2))) +
    rect(-186, -56, 372, 13, 5, faceOf(pine), edge(pine.outline, 2.6)) + gleam('M-176-52H160', 2.4) +
    placed(goldStar, [[-106, -14, 0.42], [-36, -14, 0.42], [36, -14, 0.42], [106, -14, 0.42]]);

// ---- where they cook

const flame = solid('M-20 0C-34-22-16-34-16-56-4-46-2-38 0-30 4-44 4-58-2-74 18-62 32-34 20-8 18-2 12 0 0 2z', orange, 2.4) +
    path('M-10 0c-8-14 2-20 4-34 8 12 16 22 10 34z', '#fff3a6');
// A hob with a steaming pot, and a pan that flames.
export const station =
    oval(0, 2, 96, 9, '#0c163480') +
    rect(-84, -62, 168, 62, 6, faceOf(steel), edge(steel.outline, 2.6)) + rect(-92, -70, 184, 13, 5, faceOf(iron), edge(iron.outline, 2.4)) +
    gleam('M-84-67H60', 2, 0.4) + rect(-70, -46, 74, 38, 6, down('#3a2448, #ff8a3a'), edge(steel.outline, 2.4)) + line('M-60-38H-8', steel.outline, 5) +
    line('M-60-39H-8', steel.light, 2.4) + each([22, 42, 62], x => disc(x, -36, 6.5, faceOf(red), edge(red.outline, 1.8)) + line(`M${x}-40v4`, '#fff', 2)) +
    at(-40, -70, mirrored(rod('M28-24h12', copper.dark, copper.outline, 5)) + solid('M-32-40h64v32q0 8-8 8h-48q-8 0-8-8z', copper, 2.6, sideOf) +
        oval(0, -40, 32, 7, '#8e3a1a', edge(copper.outline, 2.4)) + gleam('M-22-28v16', 4) + line('M-10-54q-8-11 0-22t0-20M12-54q-8-11 0-22', '#fff', 5, faint(0.45))) +
    at(40, -70, at(0, -10, flame, 0.95) + rod('M28-10 66-24', wood.base, wood.outline, 7) + solid('M-34-14h68q-4 14-16 14h-36q-12 0-16-14z', iron, 2.6));

export const spotlight = (x, turn, length = 300, colour = '#fff3b0') =>
    at(x, -10, path(`M-12 10h24l64 ${length}h-152z`, down(`${colour}a0, ${colour}00`)) +
        rect(-15, -8, 30, 24, 6, faceOf(iron), edge(iron.outline, 2.4)) + oval(0, 16, 14, 5, '#fffbe0') + disc(0, 18, 30, radial(`${colour}b0, ${colour}00`)), 1, turn);

// The edge of the stands, on which stars run round.
const litEdge = (width, y, height = 26) =>
    rect(-10, y, width + 20, height, 0, faceOf(orange), edge(orange.outline, 2.6)) + line(`M-10 ${y + 2.5}H${width + 10}`, '#ffe4b0', 2.5) +
    times(Math.ceil(width / 56), index => at(28 + index * 56, y + height / 2, index % 2 ? at(0, 0, bulb, 0.9) : path(star(5, 9, 4.5, 1.5), '#fff6c8')));

const boards = (width, top, bottom, step = 74) => {
    const middle = width / 2;
    const seam = index => `M${middle + (index - 14) * step} ${top}L${middle + (index - 14) * step * 1.5} ${bottom}`;
    return rect(-10, top, width + 20, bottom - top, 0, down('#c87a3a, #ffce8a')) + line(times(29, seam), '#9a5320', 2, faint(0.5)) + line(`M-10 ${top}H${width + 10}`, '#7a3c14', 3);
};

export const arena =
    rect(0, 60, 1600, 150, 0, down('#14244e00, #14244ee0 .7')) + at(0, 198, audience({ width: 1600, rows: 5, size: 0.92 })) +
    rect(0, 30, 1600, 170, 0, down('#14244e00, #14244ea0 .35, #14244e10')) +
    each([[230, 16, '#ffcf8a'], [470, 26, '#9ad8ff'], [1120, -26, '#9ad8ff'], [1380, -14, '#ffcf8a']], ([x, turn, colour]) => spotlight(x, turn, 300, colour)) +
    litEdge(1600, 196) + boards(1600, 222, 272) +
    oval(330, 262, 220, 24, '#fff6d0', faint(0.4)) + oval(1265, 262, 250, 24, '#fff6d0', faint(0.4)) +
    at(110, 256, station, 0.98) + at(520, 256, station, '-0.82 .82') + at(1268, 262, judges, 0.86) + at(1530, 256, station, 0.9);

// ---- the whole arena, soft: 1600 by 1080, of which phones show the middle 720

export const arenaScene = () => {
    const stands =
        rect(-20, -200, 1640, 1120, 0, down('#0c1838, #1c3a8a .5, #3058b4')) +
        at(0, 330, audience({ width: 1600, rows: 6, size: 1.25, far: 0.85, near: 0.55, seed: 8 })) + litEdge(1600, 322, 34) +
        at(0, 500, audience({ width: 1600, rows: 4, size: 1.5, far: 0.6, near: 0.35, seed: 5 })) + litEdge(1600, 488, 44);
    const lamps = each([[180, -14], [480, -8], [1120, 8], [1420, 14]], ([x, turn], index) => at(x, -200, spotlight(0, turn, 420, index % 3 ? '#9ad8ff' : '#ffcf8a'), 1.9));
    return at(0, 180,
        group(stands, blur(2.4)) + boards(1600, 530, 920, 90) + oval(800, 640, 620, 90, radial('#fff6d0 .2, #fff6d000')) +
            group(lamps + at(230, 640, station, 1.9) + at(1370, 640, station, '-1.9 1.9'), blur(2.4)) +
            rect(-20, -200, 1640, 1120, 0, radial('#14244e00 .45, #0c1838b0', 0.5, 0.5, 0.72)));
};

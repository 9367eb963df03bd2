import { pointer } from '../../../../../art/drawing/chef.mjs';
import { arm, cook, hands, jacket, left, moods, neckerchief } from '../../../../../art/drawing/cook.mjs';
import {
    at, ballOf, clip, disc, down, edge, faint, gleam, group, line, materials, mirrored, oval, path, picture, placed, radial, rect, rimmed, rod, solid, times,
} from '../../../../../art/drawing/screens.mjs';
import { hardHat } from '../../../RidurovOzaze/Customers/drawings/clothes.mjs';

const { orange, pine, red, steel, wood } = materials;

// ---- a restaurant that is still being built: the cook behind a barrier, whose board takes a text

const hammer = rod('M0 30V-46', pine.base, wood.outline, 8) + solid('M-25-62H12q14 0 19 12l-8 4-10-5H-25q-4 0-4-5v-1q0-5 4-5z', steel, 2.8) + gleam('M-20-57H8', 3);
const safetyVest = mirrored(solid('M10 60C44 62 50 84 44 140H8L4 92z', orange, 2.6) + line('M28 68 30 138', '#fff3a0', 7));
const builder = cook({
    mood: moods.glad, lean: -4, hat: at(0, 6, hardHat(), '1 .9'), legs: '', clothes: jacket() + safetyVest + neckerchief(red),
    behind: arm([84, 122], [108, 66], hands.fist, at(0, -8, hammer, 1.05, 12)) + left(arm([84, 92], [74, 132], '')),
});
const grip = rect(-13, -9, 26, 21, 10, '#ffd6b8', edge('#b06a4a', 2.6)) + line('M-4.500 2v9M4.500 2v9', '#b06a4a', 2);

const timber = '#7a3c08';
const board = 'M-106-2q0-9 9-9H97q9 0 9 9V35q0 9-9 9H-97q-9 0-9-9z';
const stripes = times(8, index => path(`M${index * 38 - 146} 56l26-70h19l-26 70z`, '#4a3326'));
const lamp = disc(0, 0, 12, radial('#ffd23e90 .3, #ffd23e00')) + path('M-7 5v-6a7 7 0 0 1 14 0v6z', ballOf(orange), edge(orange.outline, 2)) + disc(-2, -2, 2, '#fff');
const brick = rect(-10, -8, 20, 8, 0, '#e07a4c', edge('#8a3a1c', 1.6)) + line('M-7-5.500h8', '#ffb48c', 1.6);
const trestle = rod('M0 30l-9 42M0 30l9 42', pine.base, wood.outline, 4.5);
const barrier =
    oval(2, 70, 104, 10, radial('#2a304880 .5, #2a304800')) + placed(trestle, [[-74, 0], [74, 0]]) + placed(brick, [[-22, 72], [0, 72], [22, 72], [-11, 63], [11, 63]]) +
    at(0, 5, path(board, '#b86a0c', edge(timber, 3))) + path(board, down('#ffe566, #ffc21f')) + group(stripes, clip(path(board, '#000'))) + line('M-97-7H97', '#fff', 2.4, faint(0.7)) +
    line(board, timber, 3) + rect(-84, -3, 168, 40, 8, timber, faint(0.35)) + rect(-84, -4, 168, 40, 8, down('#fffdf4, #ffeec8'), edge(timber, 2.2)) + placed(lamp, [[-94, -16], [94, -16]]);

// ---- around the level that comes next

const ray = (reach, width) => path(`M-7-46-${width}-${reach}Q0-${reach + 7} ${width}-${reach}L7-46z`, down('#fff6b000, #ffe98ad0 .55, #fff6c0'));
const ring = (colour, width) => oval(0, 0, 54, 52, 'none', edge(colour, width));
const spotlight =
    disc(0, 0, 94, radial('#fffbe0f0 .5, #ffe27ab0 .68, #ffd23e00')) + times(12, index => at(0, 0, index % 2 ? ray(84, 11) : ray(74, 8), 1, index * 30)) + ring('#f08a14', 13) + ring('#fffdf0', 8.5);

export default {
    level_ring: picture(192, 192, at(96, 96, spotlight), { density: 1 }),
    sign_closed: picture(224, 212, at(112, 132, at(0, -64, rimmed(builder, '#fff', 3), 0.58) + barrier + at(-46, -11, grip, 0.62, -6)), { density: 1.5 }),
    map_hand: picture(84, 84, at(33, 7, rimmed(pointer, '#fff', 3), 0.64, 20)),
};

import {
    at, clip, disc, down, edge, faceOf, group, line, materials, path, picture, polar, radial, rect, rimmed, rod, times,
} from '../../../../art/drawing/screens.mjs';

const { pine, red, steel } = materials;
const sheet = rect(-46, -38, 92, 90, 12, '#000');
const sunrise =
    rect(-50, -20, 100, 80, 0, down('#ff9d4a, #ffe79a')) +
    at(0, 34, times(9, index => line(`M${polar(31, index * 22.5 - 90).join(' ')}L${polar(43, index * 22.5 - 90).join(' ')}`, '#fff6c0', 5.5)) +
        disc(0, 0, 25, radial('#fffbe0, #ffd23e'))) +
    path('M-50 36Q-20 24 4 34T50 32V60H-50z', '#82bc54');
const calendar =
    rect(-46, -34, 92, 90, 12, pine.outline) + group(sunrise + rect(-50, -42, 100, 26, 0, faceOf(red)), clip(sheet)) +
    rect(-46, -38, 92, 90, 12, 'none', edge(pine.outline, 4)) +
    times(3, index => rod(`M${-26 + index * 26}-50v20`, steel.light, steel.outline, 6));

export default { icon: picture(136, 136, at(68, 68, rimmed(calendar, '#fff', 3)), { density: 1 }) };

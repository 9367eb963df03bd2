import {
    at, ballOf, disc, edge, faceOf, line, materials, path, picture, polar, rimmed, solid, times,
} from '../../../../art/drawing/screens.mjs';

const { gold, red } = materials;
const paints = ['#ffd23e', '#fff3dc', '#9a55ee', '#fff3dc', '#ff5f8a', '#fff3dc', '#35b8d6', '#fff3dc'];
const sector = index => path(`M0 0L${polar(45, index * 45 - 22.5).join(' ')}A45 45 0 0 1 ${polar(45, index * 45 + 22.5).join(' ')}z`, paints[index],
    edge('#a85a08', 2));
const wheel =
    disc(0, 0, 56, faceOf(gold), edge(gold.outline, 3)) + times(8, sector) +
    times(12, index => at(...polar(50.5, index * 30 + 15), disc(0, 0, 3.4, '#fff')) ) +
    disc(0, 0, 14, ballOf(gold), edge(gold.outline, 3));

export default { icon: picture(136, 136, at(68, 75, rimmed(wheel + solid('M0-32C-5-44-15-50-15-57a15 11 0 0 1 30 0C15-50 5-44 0-32z', red, 3) +
    line('M-6-59q2-4 6-5', '#fff', 2.5), '#fff', 3)), { density: 1 }) };

import { at, disc, edge, faceOf, materials, path, picture, polar, rimmed, solid, times } from '../../../../art/drawing/screens.mjs';

const { gold, red } = materials;
const paints = ['#ffd23e', '#9a55ee', '#ff5f7a', '#35b0e6', '#ffd23e', '#9a55ee', '#ff5f7a', '#35b0e6'];
const sector = index => path(`M0 0L${polar(48, index * 45 - 22.5).join(' ')}A48 48 0 0 1 ${polar(48, index * 45 + 22.5).join(' ')}z`, paints[index], edge('#fff', 2));

export default { icon: picture(136, 136, at(68, 72, rimmed(disc(0, 0, 54, faceOf(gold), edge(gold.outline, 3)) + times(8, sector) + disc(0, 0, 13, faceOf(gold), edge(gold.outline, 3)) + solid('M0-38-14-62h28z', red, 3), '#fff', 3))) };

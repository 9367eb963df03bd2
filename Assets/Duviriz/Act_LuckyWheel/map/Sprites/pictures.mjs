// The golden edges of an eighth of the lucky wheel, over `sector`.
import { line, materials, picture, polar } from '../../../../../art/drawing/screens.mjs';

const { gold } = materials;
const [width, height, reach] = [248, 320, 316];
const spoke = turn => {
    const [x, y] = polar(reach, turn);
    const course = `M${width / 2} ${height - 2}L${(width / 2 + x).toFixed(1)} ${(height - 2 + y).toFixed(1)}`;
    return line(course, gold.outline, 9) + line(course, gold.base, 5.5) + line(course, gold.light, 1.8);
};

export default { sector_edges: picture(width, height, spoke(-22.5) + spoke(22.5), { density: 1.25 }) };

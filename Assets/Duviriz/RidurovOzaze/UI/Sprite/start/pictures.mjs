// The ornaments of the level popups. They aren't tinted, so they must suit all three themes.
import { spoon } from '../../../../../../art/drawing/cook.mjs';
import { at, edge, faceOf, materials, picture, rect, rod } from '../../../../../../art/drawing/screens.mjs';

const { gold, red, steel } = materials;

const whisk =
    rod('M0-26C-34-70-14-84 0-84S34-70 0-26C-14-66-7-84 0-84S14-66 0-26', steel.light, steel.outline, 1.6) +
    rect(-5, -30, 10, 56, 4, faceOf(red), edge(red.outline, 2)) + rect(-6, -33, 12, 8, 2, faceOf(gold), edge(gold.outline, 1.6));

export default {
    theme_whisk: picture(130, 100, at(104, 78, whisk, 1.15, -58)),
    theme_spoon: picture(130, 100, at(26, 78, spoon, 1.2, 58)),
};

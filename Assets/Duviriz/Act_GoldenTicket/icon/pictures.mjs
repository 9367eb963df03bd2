import { foils, ticket } from '../../../../art/drawing/festive.mjs';
import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';

export default { icon: picture(136, 136, at(68, 71, rimmed(at(4, -20, ticket(foils.blue), 0.5, -38) +
    at(-2, 12, ticket(foils.gold), 0.56, -14), '#fff', 3), 0.93), { density: 1.5 }) };

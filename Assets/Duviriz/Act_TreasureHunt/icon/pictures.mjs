// The hunts on the map, and the shops for their tickets.
import { at, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { looseTicket } from '../drawings/editions.mjs';
import { lantern, openBox, scarlet } from '../drawings/festival.mjs';
import { trick } from '../drawings/magic.mjs';
import { fountain } from '../drawings/water.mjs';

const icon = drawing => picture(136, 136, rimmed(drawing, '#fff', 3), { density: 1.5 });
const tickets = at(56, 46, looseTicket('silver'), 0.46, -34) + at(70, 62, looseTicket('gold'), 0.52, -12);
const box = at(0, -236, lantern(scarlet, false), 1.1) + openBox();

export default {
    magician: icon(at(68, 126, trick, 0.47)),
    magician_pack: icon(tickets + at(90, 130, trick, 0.32)),
    spring: icon(at(68, 126, box, 0.49)),
    spring_pack: icon(tickets + at(92, 130, box, 0.32)),
    songkran: icon(at(68, 126, fountain, 0.47)),
    songkran_pack: icon(tickets + at(92, 130, fountain, 0.32)),
};

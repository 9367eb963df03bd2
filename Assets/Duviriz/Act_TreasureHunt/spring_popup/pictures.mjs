// The choice of a ticket.
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { disc, edge, rect, rimmed } from '../../../../art/drawing/screens.mjs';
import { uprightTicket } from '../drawings/editions.mjs';
import { bouquet, festivalHeader, hostess } from '../drawings/festival.mjs';

const emblem = rimmed(bouquet, '#fff', 3);

export default {
    header: headerScenery(festivalHeader),
    figure: headerFigure(hostess, { width: 340, x: 165, rim: '#fff3c8' }),
    pattern: patternOf(disc(0, 0, 19, 'none', edge('#fff', 7)) + rect(-6, -6, 12, 12, 1, '#fff')),
    ticket_copper: uprightTicket('copper', emblem),
    ticket_silver: uprightTicket('silver', emblem),
    ticket_gold: uprightTicket('gold', emblem),
};

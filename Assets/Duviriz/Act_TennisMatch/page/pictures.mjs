// A tennis court in summer, green and white: Palette.dark="#12513a" .main="#2f9e5c" .light="#e2ffe0" .accent="#d8f04a"
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, disc, edge, line, picture, rimmed } from '../../../../art/drawing/screens.mjs';
import { courtHeader, cursor, player, racket, scoreboard, server, service, toss } from '../drawings/court.mjs';

export default {
    pattern: patternOf(disc(0, 0, 18, 'none', edge('#fff', 5)) + line('M-17-4Q-4-6-5-17M17 4Q4 6 5 17', '#fff', 4)),
    backdrop: headerScenery(courtHeader),
    figure: headerFigure(player, { width: 360, x: 150 }),
    racket: picture(110, 196, at(55, 190, racket), { density: 1.5 }),
    board: picture(610, 76, scoreboard(false), { density: 1 }),
    board_light: picture(610, 76, scoreboard(true), { density: 1 }),
    cursor: picture(128, 80, cursor, { density: 1.5 }),
    poster: picture(560, 520, service + toss + at(262, 238, rimmed(server, '#fff', 3), 1.18), { density: 1.25 }),
};

// A tennis court in summer, green and white: Palette.dark="#1a5230" .main="#3f9e52" .light="#f4ffe0" .accent="#d8ee4a"
import { cloudBank, headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { patternOf } from '../../../../art/drawing/patterns.mjs';
import { at, disc, down, edge, faint, line, path, picture, radial, rect, rimmed, shade } from '../../../../art/drawing/screens.mjs';
import { ball, ballBasket, cursor, hedge, net, player, racket, scoreboard, server, umpire } from '../drawings/court.mjs';

const court =
    rect(0, 0, 1600, 200, 0, down('#58b8f0d0, #d8f6ffe8')) + at(470, 80, cloudBank(), 0.8) + at(1090, 60, cloudBank(), 0.7) + at(1390, 96, cloudBank(), 0.9) +
    at(150, 100, cloudBank(), 0.7) +
    at(0, 196, hedge(1600, 34)) + rect(0, 194, 1600, 80, 0, down('#e07a4a, #c85a34')) +
    path('M140 204H1460L1620 272H-20z', '#3f9ad0') + line('M140 204H1460L1620 272M140 204-20 272M800 204V272M470 204 400 272M1130 204 1200 272', '#fff', 4) +
    at(560, 236, net(480)) + at(1110, 236, umpire, 0.9) + at(1270, 262, ballBasket, 1.1) + at(520, 264, ball, 0.3) + at(1420, 266, ball, 0.32) +
    at(200, 264, ballBasket, 1) + at(80, 262, ball, 0.32);

const poster =
    disc(280, 260, 250, radial('#ffffffc0, #f4ffb080 .5, #f4ffb000')) + line('M96 60Q150 30 214 52', '#fff', 7, faint(0.6), 'stroke-dasharray="2 16"') +
    at(76, 74, ball, 0.95) +
    at(256, 500, shade(0, 0, 170, 20)) + at(256, 240, rimmed(server, '#fff', 3), 1.16);

export default {
    pattern: patternOf(disc(0, 0, 18, 'none', edge('#fff', 5)) + line('M-17-4Q-4-6-5-17M17 4Q4 6 5 17', '#fff', 4)),
    backdrop: headerScenery(court),
    figure: headerFigure(player, { width: 360, x: 150 }),
    racket: picture(110, 196, at(55, 190, racket), { density: 1.5 }),
    board: picture(620, 110, scoreboard(false), { density: 1.2 }),
    board_light: picture(620, 110, scoreboard(true), { density: 1.2 }),
    cursor: picture(130, 120, cursor, { density: 1.5 }),
    poster: picture(560, 520, poster, { density: 1.25 }),
};

// Behind the daily tasks' rules.
import { at, down, picture, rect, rimmed } from '../../../../art/drawing/screens.mjs';
import { clipboard } from '../drawings/clipboard.mjs';
import { kitchen, noticeBoard } from '../drawings/room.mjs';

const room = rect(0, 0, 1600, 640, 0, down('#2f8a58, #8fd69a')) + at(0, 374, kitchen + noticeBoard) + rect(0, 640, 1600, 440, 0, down('#b9793c, #6e3f1c'));

export default {
    emblem: picture(300, 330, at(150, 176, rimmed(clipboard, '#fff', 2), 2.2, -6), { density: 1.5 }),
    backdrop_full: picture(1600, 1080, room, { density: 0.5 }),
};

import { pointer } from '../../../../../art/drawing/chef.mjs';
import { at, down, edge, gleam, path, picture, rimmed } from '../../../../../art/drawing/screens.mjs';

const flame =
    path('M-2-29C10-20 9-10 14-5 17-8 17-12 16-16 25-6 27 4 24 13 20 25 9 29 0 29-14 29-25 20-25 6-25-5-17-10-16-19-12-17-9-13-8-9-3-14 0-21-2-29z', down('#ffb52e, #ff6a2a .6, #e8322a'), edge('#a8240f', 2.6)) +
    path('M1-8C9 0 14 6 12 15 10 22 5 25 0 25-8 25-13 20-12 13-11 8-7 6-6 1-3 3-2 5-1 7 2 3 3-2 1-8z', down('#fff3a0, #ffc93d')) +
    gleam('M-19 4q0-5 4-9', 3, 0.7);

export default {
    fire: picture(64, 64, at(32, 32, flame)),
    pointing_hand: picture(96, 96, at(37, 7, rimmed(pointer, '#fff', 3), 0.74, 20)),
};

import { arm, cook, hands, left, moods } from '../../../art/drawing/cook.mjs';
import { at, faint, line, picture, rimmed } from '../../../art/drawing/screens.mjs';

const pose = (mood, behind) => picture(360, 420, at(180, 204, rimmed(cook({ mood, lean: 4, behind })), 1.3), { density: 1.5 });
const waving = left(arm([74, 122], [96, 104])) + arm([76, 112], [102, 76], hands.open);

export default {
    chef_happy: pose(moods.glad, waving),
    chef_talk: pose(moods.kind, waving),
    chef_worried: pose(moods.kind, left(arm([74, 122], [60, 128])) + arm([74, 122], [60, 128])),
    chef_cheer: pose(moods.joyful, left(arm([84, 92], [102, 52], hands.open)) + arm([84, 92], [102, 52], hands.open)),
    circle: picture(240, 240, line('M60 50C110 10 210 40 214 120 216 190 150 222 100 212 40 200 14 140 34 90 50 50 100 24 150 30', '#fff', 9, faint(0.95))),
    hand: picture(120, 140, at(60, 130, rimmed(hands.open), 2.8)),
};

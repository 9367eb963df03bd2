// Portraits and bubbles for conversations.
import { at, clip, disc, down, edge, faint, group, line, path, picture, polar, radial, rect, rimmed, times } from '../../../../art/drawing/screens.mjs';

// A person in a round window, whose hat and hands reach out of it. `drawing` is around the middle of the face.
export const portrait = (drawing, { light, base, dark, outline }) => {
    const rays = times(12, index => path(`M0 0L${polar(130, index * 30 - 6).join(' ')}L${polar(130, index * 30 + 6).join(' ')}z`, '#ffffff28'));
    const window = disc(140, 156, 116, radial(`${light}, ${base} .7, ${dark}`)) + group(at(140, 156, rays), clip(disc(140, 156, 112, '#000')));
    const inside = clip(path('M0 0H280V156H256A116 116 0 0 1 24 156H0z', '#000'));
    return picture(280, 280, disc(140, 159, 119, outline) + disc(140, 156, 120, '#fff') + window + group(at(140, 152, rimmed(drawing, '#fff', 2.4), 0.88), inside), { density: 1.25 });
};

const [paper, rim] = [down('#fffdf6, #fff0d8'), '#b9794a'];
const bubble = picture(90, 90, rect(3, 7, 84, 81, 26, '#6a3c1c', faint(0.35)) + rect(3, 3, 84, 81, 26, paper, edge(rim, 3.5)), { slice: '32,32,32,36' });
export const bubbles = {
    talk_left: bubble,
    talk_right: bubble,
    // Points to the left, and covers the bubble's edge with its own right end.
    talk_tip: picture(40, 40, path('M40 4Q22 14 3 22 22 30 40 34z', '#fff8ea') + line('M36 4Q20 15 3 22 20 31 36 34', rim, 3.5)),
};

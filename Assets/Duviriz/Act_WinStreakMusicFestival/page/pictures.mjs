// An open-air stage in the evening sun, yellow and pink: Palette.dark="#6a1440" .main="#f5b021" .light="#fff3b0" .accent="#ff4f8f"
import { headerScenery } from '../../../../art/drawing/festive.mjs';
import { headerFigure } from '../../../../art/drawing/outfits.mjs';
import { at, picture } from '../../../../art/drawing/screens.mjs';
import { drum, giftOnSpeaker, guitar, microphone, openGiftOnSpeaker, signStar, singer, singerFigure } from '../drawings/band.mjs';
import { curtain, curtainEnd, sky, spot, wideStage } from '../drawings/festival.mjs';

const performer = drawing => picture(200, 200, at(100, 100, drawing), { density: 1.5 });

export default {
    backdrop: headerScenery(sky()),
    figure: headerFigure(singerFigure, { width: 320, x: 165, rim: '#ffd0f4' }),
    stage: picture(1600, 432, wideStage(), { density: 1 }),
    spot: picture(320, 100, spot, { density: 1 }),
    curtain: picture(1600, 124, curtain(1600), { density: 1, slice: `${curtainEnd},0,0,0` }),
    guitar: performer(guitar),
    drum: performer(drum),
    microphone: performer(microphone),
    singer: performer(singer),
    sign: picture(168, 164, at(84, 86, signStar(false)), { density: 1.5 }),
    sign_light: picture(168, 164, at(84, 86, signStar(true)), { density: 1.5 }),
    gift: picture(160, 136, at(72, 133, giftOnSpeaker), { density: 1.5 }),
    gift_open: picture(160, 136, at(72, 133, openGiftOnSpeaker), { density: 1.5 }),
};

import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { after, test } from 'node:test';
import { fileURLToPath } from 'node:url';
import { Resvg } from '@resvg/resvg-js';
import { findFiles } from './files.mjs';
import { languages } from './texts.mjs';

// A project of its own, with this one's tools.
const here = dirname(fileURLToPath(import.meta.url));
const project = mkdtempSync(join(tmpdir(), 'art-'));
after(() => rmSync(project, { recursive: true }));
cpSync(here, join(project, 'art'), { recursive: true });
cpSync(join(here, '../package-lock.json'), join(project, 'package-lock.json'));
symlinkSync(join(here, '../node_modules'), join(project, 'node_modules'));

const sprites = 'Assets/Duviriz/Test/Sprites';
const write = (name, text) => {
    mkdirSync(dirname(join(project, name)), { recursive: true });
    writeFileSync(join(project, name), text);
};
const build = () => spawnSync('node', [join(project, 'art/build.mjs'), join(project, 'out')], { encoding: 'utf8' });
const outputs = () =>
    Object.fromEntries(
        findFiles(join(project, 'out'), /^(?!.*\/cache\/)/).map(file => [file, readFileSync(file, 'base64')]),
    );
const index = () => JSON.parse(readFileSync(join(project, 'out/sprites.json')));

function colorAt(page, x, y) {
    const { file, width, height } = page;
    const data = readFileSync(join(project, 'out', file), 'base64');
    const picture = new Resvg(`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
        <image width="${width}" height="${height}" href="data:image/png;base64,${data}"/></svg>`).render();
    return picture.pixels.subarray((y * width + x) * 4, (y * width + x) * 4 + 4).toString('hex');
}

test('nothing was left out of the game’s own art', () => {
    assert.doesNotMatch(readFileSync(join(here, '../build/art/done'), 'utf8'), /^broken/, 'script/build names what is broken');
});

test('what is right is built and what is broken is named', () => {
    write(
        `${sprites}/red.svg`,
        '<svg width="10" height="6" slice="1,2,3,4"><rect width="10" height="6" fill="#f00"/></svg>',
    );
    write(
        `${sprites}/veil.svg`,
        '<svg width="9" height="9" density="1"><rect width="9" height="9" fill="#00f" opacity=".5"/></svg>',
    );
    write(
        `${sprites}/pictures.mjs`,
        `import { down, picture, rect } from '../../../../art/drawing/screens.mjs';
        export default { lawn: picture(8, 8, rect(0, 0, 8, 8, 0, down('#0f0, #0f0'))) };`,
    );
    write(`${sprites}/wall.svg`, '<svg width="200" height="100"><rect width="200" height="100" fill="#0ff"/></svg>');
    write(`${sprites}/torn.svg`, '<svg width="10" height="10"><rect></svg>');
    write(`${sprites}/endless.svg`, '<svg viewBox="0 0 9 9"/>');
    write('Assets/Duviriz/Sound/ding.abc', 'X:1\nT:ding\nM:4/4\nL:1/4\nK:C\n%%MIDI program 9\ngc\n');
    write('Assets/Duviriz/Sound/mute.abc', 'X:1\nT:mute\nM:4/4\nL:1/4\nK:C\nz4\n');
    write(
        'Assets/Duviriz/Sound/sounds.json',
        '{"bell": "celesta 240 ceg reverb", "alarm": ["bell speed 200c", "synth 0.2 sine 440", "tap"], "harp": "lyre 240 c"}',
    );

    write(
        'Assets/Duviriz/Soup/kitchen.mjs',
        `const none = [];
        const menus = { noon: 'soup' };
        export default { devices: none, foods: none, steps: none, upgrades: none, paces: none, levels: none, menus };`,
    );

    const { status, stderr } = build();
    assert.equal(status, 1, 'a restaurant would be missing');
    for (const broken of [
        'torn.svg: ',
        'endless.svg: expected width',
        'mute.abc: ',
        'sounds.json: there is no instrument lyre',
        'kitchen.mjs: there is no dish "soup"',
    ])
        assert.match(stderr, new RegExp(broken));
    assert.equal(stderr.trim().split('\n').length, 5, stderr);
    rmSync(join(project, 'Assets/Duviriz/Soup'), { recursive: true });
    assert.equal(build().status, 0, 'drawings and sounds can wait');

    const { pages, sprites: places } = index();
    assert.deepEqual(
        Object.keys(places)
            .map(name => name.slice(sprites.length + 1))
            .sort(),
        ['lawn.png', 'red.png', 'veil.png', 'wall.png'],
    );
    const pageNumbers = Object.values(places).map(({ page }) => page);
    assert.deepEqual(pageNumbers.sort(), [0, 0, 0, 1], 'a large one is alone on its page');
    const red = places[`${sprites}/red.png`];
    const veil = places[`${sprites}/veil.png`];
    assert.deepEqual([red.w, red.h, red.width, red.height, red.slice], [20, 12, 10, 6, [1, 2, 3, 4]]);
    assert.equal(colorAt(pages[0], red.x - 4, red.y - 4), 'ff0000ff'); // its edge goes on around it
    assert.equal(colorAt(pages[0], red.x + 19, red.y + 11), 'ff0000ff');
    assert.equal(colorAt(pages[0], veil.x, veil.y), '00008080');
    const lawn = places[`${sprites}/lawn.png`];
    assert.equal(colorAt(pages[0], lawn.x + 8, lawn.y + 8), '00ff00ff'); // its gradient came with it
    for (const sound of ['ding', 'bell', 'alarm']) assert.ok(outputs()[join(project, `out/Assets/Duviriz/Sound/${sound}.ogg`)]);
});

test('a figure comes with the other looks of its eyes, unless it is small or wears dark glasses', () => {
    const figure = (size, glasses = '') => `picture(${size}, ${size}, rect(0, 0, ${size}, ${size}, 0, '#0f0') + changing('blinks', eye('#f00'), eye('#00f'), eye('#fff')) ${glasses}, { density: 1 })`;
    write(`${sprites}/figures/pictures.mjs`, `
        import { changing } from '../../../../../art/blinking.mjs';
        import { picture, rect } from '../../../../../art/drawing/screens.mjs';
        const eye = colour => rect(101, 103, 40, 30, 0, colour);
        export default { cook: ${figure(242)}, icon: ${figure(200)}, star: ${figure(242, "+ rect(103, 100, 36, 40, 0, '#000')")} };`);
    assert.equal(build().stderr.match(/figures/), null);
    const { pages, sprites: places } = index();
    const [cook, icon, star] = ['cook', 'icon', 'star'].map(name => places[`${sprites}/figures/${name}.png`]);
    assert.deepEqual([icon.faces, star.faces], [undefined, undefined]);
    const [{ habit, looks }] = cook.faces;
    assert.equal(habit, 'blinks');
    for (const [look, colour] of [[looks[0], '0000ffff'], [looks[1], 'ffffffff']]) {
        const eyes = places[look.sprite];
        const at = (x, y) => colorAt(pages[eyes.page], eyes.x + x - look.x, eyes.y + y - look.y);
        assert.deepEqual([at(101, 103), at(140, 132), at(100, 102), at(look.x, look.y)], [colour, colour, '00ff00ff', '00000000']);
        assert.deepEqual([look.x % 4, look.y % 4, eyes.x % 4, eyes.y % 4], [0, 0, 0, 0]);
    }
    rmSync(join(project, sprites, 'figures'), { recursive: true });
});

test('a build after changes gives the same bytes as one from nothing', () => {
    rmSync(join(project, sprites, 'veil.svg'));
    write(`${sprites}/red.svg`, '<svg width="30" height="6"><rect width="30" height="6" fill="#0f0"/></svg>');
    build();
    const changed = outputs();
    assert.equal(index().sprites[`${sprites}/veil.png`], undefined);

    rmSync(join(project, 'out'), { recursive: true });
    build();
    assert.deepEqual(outputs(), changed);
});

test('a pack brings what lies below its bundles, and nothing else', () => {
    const list = bundle => write('Assets/GameCfg/Resources/ZQGooglePADCfg.json', `{"assetList":[{"PackName":"isle","AssetBundles":["${bundle}"]}]}`);
    list('Test/Sprites/ilse');
    const { status, stderr } = build();
    assert.equal(status, 1);
    assert.match(stderr, /isle: there is no folder .*ilse/);
    list('Test/Sprites/isle');
    write(`${sprites}/isle/palm.svg`, '<svg width="4" height="4"><rect width="4" height="4" fill="#0f0"/></svg>');
    write(`${sprites}/isle/isle.prefab`, '<node/>');
    write(`${sprites}/isle/sounds.json`, '{"wave": "celesta 240 c"}');
    build();
    const pack = join(project, 'out/packs/zq_remote_pack_isle');
    assert.deepEqual(
        findFiles(pack, /./).map(file => file.slice(pack.length + 1)),
        [`${sprites}/isle/isle.prefab`, `${sprites}/isle/wave.ogg`, 'atlas/Test-Sprites-isle-0.png', 'sprites.json', 'version'],
    );
    assert.deepEqual(Object.keys(JSON.parse(readFileSync(`${pack}/sprites.json`)).sprites), [`${sprites}/isle/palm.png`]);

    const versionWith = drawing => {
        write(`${sprites}/${drawing}`, '<svg width="4" height="4"><rect width="4" height="4" fill="#00f"/></svg>');
        build();
        return readFileSync(`${pack}/version`, 'utf8');
    };
    const first = readFileSync(`${pack}/version`, 'utf8');
    assert.equal(versionWith('outside.svg'), first);
    assert.notEqual(versionWith('isle/palm.svg'), first);
});

test('the features\' texts become the language tables, and a wrong one fails the build', () => {
    const text = (id, words) => `[${id}]\n${languages.map(language => `${language}: ${words}\n`).join('')}`;
    write('Assets/Duviriz/A/a.texts', `# The oven\n${text(2, 'Hot\\n{0} a\\u200b')}`);
    for (const [other, fault] of [
        [text(2, 'Cold'), /b.texts:1: the id 2 is taken by .*a.texts:2/],
        [text(1, 'Cold').replace('ko: Cold\n', ''), /b.texts:1: 1 lacks the language ko/],
        [text(1, 'Cold').replace('fr: Cold', 'fr: {0} !'), /other placeholders in fr[^]*1 in fr needs/],
        [text(1, 'Cold') + 'it: Freddo', /b.texts:12: expected/],
        [text(1, 'Cold')],
    ]) {
        write('Assets/Duviriz/B/b.texts', other);
        const { status, stderr } = build();
        assert.equal(status, fault ? 1 : 0);
        if (fault) assert.match(stderr, fault);
    }
    const { data } = JSON.parse(readFileSync(join(project, 'out/Assets/Duviriz/CDLan/CD9_Lan_th.json')));
    assert.deepEqual(data.map(row => row.lan), ['Cold', 'Hot\n{0} a\u200b']);
});

test('a kitchen is made from one folder, also in a pack, and a changed drawing redraws only itself', () => {
    const folder = 'Assets/Duviriz/Stall';
    const stall = ({ colour = '#f00', touch = 90 } = {}) => `
        import { byLevel, disc, down, rect } from '../../../art/drawing/index.mjs';
        const dot = disc(0, 0, 20, '#00f');
        export default {
            drawings: { backdrop: dot, foreground: dot, bun: rect(40, -20, 40, 20, 0, down('${colour}, #000')), tray: byLevel(lv => disc(0, 0, lv > 2 ? 30 : 20, '#0f0')) },
            devices: [
                { id: 1, look: 'tray', slots: [[200, 500]], touch: [90, 90], holds: [0, 0], makes: 1001, feeds: 2 },
                { id: 2, look: 'tray', slots: [[400, 500]], touch: [${touch}, 90], holds: [0, 0], unlockedAt: 1 },
            ],
            foods: [{ id: 1001, look: 'bun' }, { id: 1002, look: 'bun', dish: 'bun', stack: [2, 3, 4] }],
            steps: [{ food: 1001, on: 1, gives: 1002, seconds: 2, to: 2, count: [2, 3, 4] }],
            upgrades: [{ id: 10, device: 1, cost: [1, 2] }],
            paces: [{ patience: 9, burns: 9, between: [1, 2] }],
            menus: { all: 'bun' },
            levels: [{ guests: 1, coins: 1, pace: 1, menu: 'all', teaches: [{ at: 1, until: 1002 }], shows: [1002] }],
        };`;
    const cached = () => findFiles(join(project, 'out/cache'), /./);
    const inPack = name => readFileSync(join(project, 'out/packs/zq_remote_pack_far', name), 'utf8');
    const table = name => JSON.parse(inPack(`${folder}/CD/${name}.json`)).data;
    write('Assets/GameCfg/Resources/ZQGooglePADCfg.json', '{"assetList":[{"PackName":"far","AssetBundles":["Stall"]}]}');
    write(`${folder}/kitchen.mjs`, stall());
    assert.doesNotMatch(build().stderr, /Stall/);

    const drawn = JSON.parse(inPack('sprites.json')).sprites;
    assert.deepEqual(Object.keys(drawn).map(name => name.match(/(\w+)\.png/)[1]).sort(), ['10_1', '10_2', '10_3', 'backdrop', 'bun', 'foreground', 'tray_1', 'tray_3']);
    assert.deepEqual([drawn[`${folder}/Sprites/bun.png`].width, drawn[`${folder}/Sprites/bun.png`].height], [48, 28]);
    assert.match(inPack(`${folder}/GameLv.prefab`), /name="1002_1_4">\n(.*bun.png" pivot="-0.75,0.1429".*\n){4} *<\/node>/);
    assert.deepEqual(table('CF3')[0], { id: 1, lv: 1, f: '1001', m: 12, m1: 2 });
    assert.equal(table('CF4')[1].u, '2'); // not ordered before the device that receives it is there
    assert.deepEqual(table('CF5').map(({ dv, frc, td }) => [dv, frc, td]), [[1, 2, 2], [2, 3, 2], [3, 4, 2]]);
    assert.equal(table('CF6')[0].dp3, 'sc_1002:4');
    assert.deepEqual(table('CF1').slice(-2).map(({ id, ...row }) => row), [{ p: 290, p1: 1, p2: 1, p5: 1, p7: 1002 }, { p: 291, p1: 1, p3: 1002, p6: 1 }]);

    write('Assets/Duviriz/Act_Fair/CD/event_levels.mjs', `export default {
        kitchen: 'Stall', equipment: 2, menus: { two: 'bun, bun bun' }, levels: [{ seconds: 60, dishes: 9, pace: 1, menu: 'two' }],
    };`);
    assert.doesNotMatch(build().stderr, /Act_Fair/);
    const borrowed = name => JSON.parse(readFileSync(join(project, `out/Assets/Duviriz/Act_Fair/CD/${name}.json`), 'utf8')).data;
    assert.deepEqual(borrowed('CF2_1').map(({ id, lv, s, t1, u1 }) => [id, lv, s, t1, u1]), [[1, 1, 1, 9, undefined]]);
    assert.deepEqual(borrowed('CF1').filter(row => row.p === 201).map(row => row.p1), [1, 2]); // the locked one is there, too
    assert.deepEqual(borrowed('CF1').filter(row => row.p === 206).map(row => [row.p1, row.p2]), [[1001, 2], [1002, 2]]);

    const before = cached();
    write(`${folder}/kitchen.mjs`, stall({ colour: '#ff0' }));
    build();
    assert.equal(cached().filter(file => !before.includes(file)).length, 3); // its box, its pixels and its page

    write(`${folder}/kitchen.mjs`, stall({ touch: 79 }));
    assert.match(build().stderr, /Stall\/kitchen.mjs: slot 1 of the device 2 is under 80 pixels wide/);

    write(`${folder}/kitchen.mjs`, stall().replace('export default {', "export default { script: 'soup lasts for ever',"));
    const { status, stderr } = build();
    assert.match(stderr, /Stall\/kitchen.mjs: line 1 of the script, "soup lasts for ever": this is no setting/);
    assert.equal(status, 1, 'a wrong script stops the build');
});

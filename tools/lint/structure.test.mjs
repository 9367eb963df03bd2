import assert from 'node:assert/strict';
import { test } from 'node:test';
import { checkLayers, checkSleepers, checkSleepingClasses, checkTextIds } from './structure.mjs';

const layers = '# lowest first\nengine\nmap/progress\nlevel\nmap\nevents/*\n';
const headers = ['engine/a.h', 'map/progress/a.h', 'level/a.h', 'map/a.h', 'events/race/a.h', 'events/hunt/a.h'];

for (const [name, includes, fault] of [
    ['downwards', { 'level/b.cpp': 'map/progress/a.h', 'events/race/b.cpp': 'events/hunt/a.h' }],
    ['upwards', { 'level/b.cpp': 'map/a.h' }, /level\/b.cpp includes map\/a.h, of a higher layer/],
    ['by a relative path', { 'level/b.cpp': '../map/a.h' }, /no path below source/],
    ['from nowhere', { 'misc/b.cpp': 'engine/a.h' }, /in no layer/],
    ['in a circle', { 'events/race/b.cpp': 'events/hunt/a.h', 'events/hunt/b.cpp': 'events/race/a.h' }, /each other/],
])
    test(`an include ${name}`, () => {
        const sources = Object.entries(includes).map(([file, header]) => [file, `#include "${header}"\n`]);
        const faults = checkLayers(new Map([...headers.map(header => [header, '']), ...sources]), layers);
        assert.match(faults.join('\n'), fault ?? /^$/);
    });

test('angle brackets hide no include', () => {
    const files = new Map([['map/a.h', ''], ['level/b.cpp', '#include <vector>\n#include <map/a.h>\n']]);
    assert.deepEqual(checkLayers(files, layers), ['source/level/b.cpp includes map/a.h, of a higher layer']);
});

test('a text that nobody has written is reported', () => {
    const files = new Map([['a.cpp', 'Show(9100001); Show(9303190 + phase);'], ['b.cpp', 'constexpr int Ok = 9100022;']]);
    assert.deepEqual(checkTextIds(files, new Set([9100001, 9303191])), [
        'source/b.cpp names the text 9100022, which no *.texts file has',
    ]);
});

test('what nobody calls must sleep, and what sleeps must not be called', () => {
    const header = 'class A {\npublic:\n    void Used();\n    int Lost() const;\n    void Named();\n\n    // asleep\n    int Woken();\n    int Sleeps();\n};\n';
    const files = new Map([['map/a.h', header], ['map/a.cpp', 'int A::Lost() const { return Woken() + Lost(); } // Lost()\nvoid B() { a.Used(); }\n']]);
    assert.deepEqual(checkSleepers(files, ['<button taps="Named"/>']), [
        'source/map/a.h: nobody calls Lost. Delete it, or let it sleep (source/asleep/README.md)',
        "source/map/a.h: Woken is called now, so it doesn't sleep any more",
    ]);
});

test('a component or dialog that only its own code names must sleep', () => {
    const files = new Map([
        ['map/a.h', 'class Inner final\n{\n};\nclass Lost final : public Component\n{\n    Ref<Inner> inner;\n    static void Show();\n};\n'],
        ['map/a.cpp', '#include "map/Lost.h"\nREGISTER_COMPONENT(Inner);\nREGISTER_DIALOG(Lost);\n\nvoid Lost::Show()\n{\n    Open<Lost>();\n}\n'],
        ['map/b.cpp', 'REGISTER_COMPONENT(Placed);\nREGISTER_DIALOG(Opened);\nvoid Main() { Opened::Show(); }\n'],
        ['asleep/c.cpp', 'REGISTER_COMPONENT(Sleeper);\n'],
    ]);
    const faults = checkSleepingClasses(files, ['<node name="Lost" add="Placed"/>']);
    assert.deepEqual(faults, ['source/map/a.cpp: no template and no code uses Lost. Delete it, or let it sleep (source/asleep/README.md)']);
});

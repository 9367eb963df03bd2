import assert from 'node:assert/strict';
import { test } from 'node:test';
import { checkSleepers, checkSleepingClasses } from './sleepers.mjs';

const advice = 'Delete it, or let it sleep (source/asleep/README.md)';

test('what nobody calls must sleep, and what sleeps must not be called', () => {
    const awake = '    void Used();\n    int Lost() const;\n    void Named();\n';
    const header = `class A {\npublic:\n${awake}\n    // asleep\n    int Woken();\n    int Sleeps();\n};\n`;
    const files = new Map([
        ['map/a.h', header],
        ['map/a.cpp', '#include "map/a.h"\nint A::Lost() const { return Woken() + Lost(); } // Lost()\nvoid B() { a.Used(); }\n'],
    ]);
    assert.deepEqual(checkSleepers(files, ['<button taps="Named"/>']), [
        `source/map/a.h: nobody calls Lost. ${advice}`,
        "source/map/a.h: Woken is called now, so it doesn't sleep any more",
    ]);
});

const seesA = '#include "map/a.h"\n', seesB = '#include "map/b.h"\n', call = 'void Run() { it.Go(); }\n';
for (const [name, files, lost] of [
    ['another class has its name', { 'map/b.h': 'class B\n{\n    void Go();\n};\n', 'map/b.cpp': seesB + call }, 'Go'],
    ['only a sleeper calls it', { 'asleep/members/Map.cpp': `${seesA}void A::Rests() { Go(); }\n` }, 'Go'],
    ['a caller sees it by way of another header', { 'map/b.h': seesA, 'map/b.cpp': seesB + call }],
    ['a template calls it', { 'map/b.h': 'template <class T>\nvoid Run(T& it)\n{\n    it.Go();\n}\n' }],
    ['it stands outside a class', { 'map/b.h': 'namespace B\n{\nint Free(int x);\n}\n', 'map/c.cpp': seesA + call }, 'Free'],
])
    test(`a function sleeps or not: ${name}`, () => {
        const header = 'class A\n{\n    void Go();\n\n    // asleep\n    void Rests();\n};\n';
        const faults = checkSleepers(new Map([['map/a.h', header], ...Object.entries(files)]), ['Run']);
        assert.deepEqual(faults.map(fault => fault.match(/nobody calls (\w+)/)?.[1]), lost ? [lost] : []);
    });

test('a component or dialog that only its own code names must sleep', () => {
    const files = new Map([
        ['map/a.h', 'class Inner final\n{\n};\nclass Lost final : public Component\n{\n    Ref<Inner> inner;\n    static void Show();\n};\n'],
        ['map/a.cpp', '#include "map/Lost.h"\nREGISTER_COMPONENT(Inner);\nREGISTER_DIALOG(Lost);\n\nvoid Lost::Show()\n{\n    Open<Lost>();\n}\n'],
        ['map/b.cpp', 'REGISTER_COMPONENT(Placed);\nREGISTER_DIALOG(Opened);\nvoid Main() { Opened::Show(); }\n'],
        ['asleep/c.cpp', 'REGISTER_COMPONENT(Sleeper);\n'],
    ]);
    const faults = checkSleepingClasses(files, ['<node name="Lost" add="Placed"/>']);
    assert.deepEqual(faults, [`source/map/a.cpp: no template and no code uses Lost. ${advice}`]);
});

// Commands that inspect the scene and the sounds played.

#include "Driver.h"
#include "View.h"
#include "engine/assets/Assets.h"
#include "engine/assets/AtlasPage.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/PicturePainter.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/scene/Template.h"
#include "engine/sound/Audio.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Text.h"
#include "lines/DataLines.h"

namespace
{
void ChangeScene(DriverLine& line)
{
    const auto scene = Assets::LoadTemplate(line[0]);
    // Before anything is changed, so a wrong address leaves the current scene as it was.
    if (!scene) DriverLine::Fail("there is no " + line[0]);
    if (Node* root = View::Find("UIRoot")) root->SurviveSceneChange(); // for scenes that are only a part of the game
    Scene::Current().Change(scene->Root().Name(), *scene);
    // One frame, so that the next command meets the new scene after it has begun to run.
    Driver::Current().Frame();
}

void WaitForNode(DriverLine& line)
{
    // Looks the path up anew each time, because the node may not exist yet when the wait begins.
    // The path is the second word, after the seconds.
    const auto isShown = [&line] { return View::Find(line[1]) != nullptr; };
    if (!Driver::Current().AdvanceUntil(isShown, line.Number(0))) DriverLine::Fail(line[1] + " has not appeared");
}

void SeeNodes(DriverLine& line)
{
    // Nodes that only group others are left out: a node is listed if it has a graphic, a sprite or
    // a canvas. Without a path, the search has no root to keep it to one part.
    for (const Node* node : View::ShownNodes(line.Has(0) ? &View::Get(line[0]) : nullptr))
        if (node->Get<Graphic>() || node->Get<SpriteRenderer>() || node->Get<Canvas>())
            line.printed.push_back(View::Describe(*node));
}

void SeeSizes(DriverLine& line)
{
    std::vector<std::pair<float, const Node*>> sizes;
    for (const Node* node : View::ShownNodes(line.Has(0) ? &View::Get(line[0]) : nullptr))
        if (Text* text = node->Get<Text>(); text && !text->GetText().empty())
            sizes.emplace_back(View::SizeOf(*text), node);
    // Sorted by the exact sizes, and rounded only for printing: 11.6 and 12.4 both print as 12,
    // yet keep that order. Texts of equal size stay in the order of the scene.
    std::ranges::stable_sort(sizes, {}, &std::pair<float, const Node*>::first);
    for (const auto& [size, node] : sizes)
        line.printed.push_back(
            {{"size", std::lround(size)}, {"text", View::TextOf(*node)}, {"path", View::PathOf(*node)}});
}

// Serves two kinds of things. A first word that ends in .ndb names a store, and the whole line
// goes to ExpectStoredValue; otherwise it is the path of a node, whose text is compared or, if
// none is expected, returned.
void Expect(DriverLine& line)
{
    if (line[0].ends_with(".ndb")) return ExpectStoredValue(line);
    // Only for nodes, since a store takes a third word. Without this, an unquoted "Level 5" would
    // be compared as "Level" alone.
    if (line.Has(2)) throw DriverLine::Mistake("a text of several words needs quotes");
    const std::string text = View::TextOf(View::Get(line[0]));
    if (line.Has(1) && text != line[1]) DriverLine::Fail(line[0] + " says \"" + text + "\"");
    if (!line.Has(1) && !text.empty()) line.answer["value"] = text;
}

void ExpectNone(DriverLine& line)
{
    // Two different outcomes: a node that is shown fails the test, while a path that nothing knows
    // is a mistake in the command. Otherwise a misspelt path would pass as a node that isn't
    // shown.
    if (const Node* node = View::Find(line[0])) DriverLine::Fail(View::PathOf(*node) + " is shown");
    if (!View::IsKnown(line[0])) throw DriverLine::Mistake(line[0] + " is neither in the scene nor in any template");
}

void SavePicture(DriverLine& line)
{
    PicturePainter painter;
    std::size_t loaded = 0;
    do // again while pictures come in: behind a loading screen that takes several frames
    {
        // Drawing is what makes pictures load. If the amount has grown during a drawing, that one
        // may lack some of them, so it is done again; the drawing that is saved loaded nothing
        // new. At least one takes place.
        loaded = AtlasPage::LoadedBytes();
        Drawing::DrawScene(painter);
    } while (AtlasPage::LoadedBytes() != loaded);
    if (!painter.SavePng(line[0])) DriverLine::Fail("can't write " + line[0]);
    line.answer["file"] = line[0];
}

// Both sound commands consume the history.
void SeeSounds(DriverLine& line)
{
    // Indexed by the kind of what was played, so the order must be that of the kinds in Audio.
    constexpr const char* Kinds[] = {"music", "silence", "sound"};
    for (const auto& played : Audio::TakeHistory())
        line.printed.push_back({{Kinds[played.kind], played.name},
                                {"at", std::round(played.seconds * 100) / 100},
                                {"volume", played.volume}});
}

// Joins all that was played since the history was last taken, in order, as in "click, silence,
// win", and compares it as a whole. Silence has its own word here. Without names, it is enough
// that anything was played.
void ExpectSounds(DriverLine& line)
{
    std::string names;
    for (const auto& played : Audio::TakeHistory())
        names += (names.empty() ? "" : ", ") + (played.kind == played.Silence ? "silence" : played.name);
    if (line.Has(0) ? names != line[0] : names.empty()) DriverLine::Fail("the sounds played were \"" + names + "\"");
}
} // namespace

PLUG_IN(SceneLines)
{
    driverCommands.Add("scene", {"ADDRESS", ChangeScene});
    driverCommands.Add("wait", {"SECONDS PATH", WaitForNode});
    driverCommands.Add("see", {"[PATH]", SeeNodes});
    driverCommands.Add("see sizes", {"[PATH]", SeeSizes});
    driverCommands.Add("expect", {"PATH|STORE [TEXT|KEY] [VALUE]", Expect});
    driverCommands.Add("expect-none", {"PATH", ExpectNone});
    driverCommands.Add("picture", {"FILE.png", SavePicture});
    driverCommands.Add("see sounds", {"", SeeSounds});
    driverCommands.Add("expect sounds", {"[NAMES]", ExpectSounds});
}

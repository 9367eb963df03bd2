// What a frame costs. A level has some 300 nodes, of which 40 move.

#include "Driver.h"
#include "FrameTime.h"
#include "boot/Game.h"
#include "engine/animation/Animator.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/PicturePainter.h"
#include "engine/scene/Template.h"
#include "engine/system/Files.h"
#include "engine/time/Clock.h"
#include "engine/ui/Graphic.h"

#include <benchmark/benchmark.h>

#include <string>

namespace
{

// Builds 20 shelves of 12 images and 2 texts as one XML string, which gives 280 graphics, and puts
// them into the scene. Both callers create their Scene first.
void MakeKitchen()
{
    std::string rows;
    for (int shelf = 0; shelf < 20; shelf++)
    {
        // The shelves are centred on the canvas: the first is at -665, and the last at 19 * 70 -
        // 665 = 665.
        rows += "<node name=\"shelf\" at=\"" + std::to_string(shelf * 70 - 665) + ",0\">";
        for (int cup = 0; cup < 12; cup++)
        {
            const std::string at = "0," + std::to_string(cup * 55 - 300);
            rows += "<image sprite=\"star\" size=\"50,50\" at=\"" + at + "\"";
            // Only the first two cups of a shelf turn, to 90 degrees and back within two seconds,
            // which makes 40 animations in all.
            rows += cup < 2 ? "><animation name=\"turn\" default=\"true\" loop=\"true\"><track rotation=\"0: 0; 1: 90; "
                              "2: 0\"/></animation></image>"
                            : "/>";
        }
        rows += "<text text=\"12/40\" style=\"number\" at=\"0,330\"/><text text=\"Shelf\" style=\"body\" "
                "at=\"0,350\"/></node>";
    }
    Template::Parse("kitchen.prefab",
                    "<node name=\"kitchen\"><camera name=\"eye\"/><node name=\"canvas\" canvas=\"Default\" "
                    "Canvas.camera=\"eye\">" +
                        rows + "</node></node>")
        ->Instantiate();
}

void FrameOf300Nodes(benchmark::State& state)
{
    Scene scene;
    MakeKitchen();
    // One frame before the timing, so that the work a new scene does only once isn't counted.
    scene.Frame(FrameTime);
    for (auto _ : state) scene.Frame(FrameTime);
    // Counted in the scene itself, so that the report shows whether the kitchen still has the
    // intended size.
    state.counters["nodes"] = static_cast<double>(scene.FindAll<Graphic>().size());
    state.counters["moving"] = static_cast<double>(scene.FindAll<Animator>().size());
}
BENCHMARK(FrameOf300Nodes)->Unit(benchmark::kMicrosecond);

// The same kitchen with a painter passed to each frame. What it costs beyond FrameOf300Nodes is
// the drawing.
void FrameOf300NodesWithPicture(benchmark::State& state)
{
    Scene scene;
    MakeKitchen();
    PicturePainter painter;
    scene.Frame(FrameTime, &painter);
    for (auto _ : state) scene.Frame(FrameTime, &painter);
}
BENCHMARK(FrameOf300NodesWithPicture)->Unit(benchmark::kMicrosecond);

void StartToFirstPicture(benchmark::State& state)
{
    for (auto _ : state)
    {
        // Everything in this body is timed, including the destruction of the painter and the game
        // at its end.
        Clock::Start();
        Game game({.dataFolder = "/tmp", .seed = 1});
        game.Start();
        PicturePainter painter;
        game.Frame(FrameTime, &painter);
    }
}
// One iteration only: later ones would find the assets cached.
BENCHMARK(StartToFirstPicture)->Unit(benchmark::kMillisecond)->Iterations(1);

// All frames until the Play button, without drawing. Run it alone, so that nothing is cached. The mark is 300 ms of CPU.
void StartToPlayButton(benchmark::State& state)
{
    const std::string player = "/tmp/velkomarun-benchmark-start";
    // Removed before it is made, so that a save from an earlier run can't change what the start
    // loads.
    Files::Remove(player);
    Files::MakeFolder(player);
    // A temporary driver: it is built, loaded and destroyed within this statement, so its end is
    // timed too.
    for (auto _ : state) Driver({}, player).FinishLoading();
}
BENCHMARK(StartToPlayButton)->Unit(benchmark::kMillisecond)->Iterations(1);
} // namespace

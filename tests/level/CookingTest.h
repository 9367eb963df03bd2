/*
 * Sets up a complete kitchen from generated tables and a generated prefab, and gives tests a short
 * language to play it. The constructor writes the files, Build or Open starts the level from them,
 * Do plays a script of taps and waits, and On reads the slots back as text. A test can replace a
 * table between the constructor and the start. Slot, Tap and On need a level that has started,
 * because they go through its fight data.
 */
#pragma once

#include "AssetsTest.h"
#include "engine/base/Folders.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Screen.h"
#include "engine/scene/Template.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/kitchen/ZQ_MonoDeviceTool.h"
#include "level/view/kitchen/ZQ_MonoFood.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

// A small test kitchen, played with real touch input:
//
//     10 a jar of batter  20 two pans: 1001 raw, 1002 done after 2 s, 1003 burnt 5 s later  30 two plates: 1004
//     40 jam, which turns a 1004 into 1006
//     50 eggs 1007, which an upgrade lets stack on the 55 rack
//     70 a tap that fills its glass by itself: 1008 after 1 s
class CookingTest : public AssetsTest
{
protected:
    CookingTest()
    {
        // The player's folder is chosen first and then emptied, so that stars and settings saved
        // by an earlier test don't carry over.
        Folders::SetPlayer(testing::TempDir() + "cook"); // a new player
        Files::Remove(testing::TempDir() + "cook");
        ZQKitchenSoundsManager::Instance().InitSoundsManager();
        // Taps need both: Tap converts positions with the main camera, and the input module is
        // there for the touches.
        Template::Parse("player", R"(<node><camera/><node add="ZorquinInputModule"/></node>)")->Instantiate();
        WriteTables();
        WriteLooks();
    }

    void WriteTables()
    {
        // The rows with p 201 give the kitchen's devices level 1.
        WriteRows("CF1",
                  R"({"id":1,"p":21,"p1":1,"p2":40}, {"id":2,"p":22,"p1":1,"p2":5}, {"id":3,"p":11,"p1":1,"p2":3},
            {"id":4,"p":201,"p1":10,"p2":1}, {"id":5,"p":201,"p1":20,"p2":1}, {"id":6,"p":201,"p1":30,"p2":1},
            {"id":7,"p":201,"p1":40,"p2":1}, {"id":8,"p":201,"p1":50,"p2":1}, {"id":9,"p":201,"p1":55,"p2":1},
            {"id":10,"p":201,"p1":70,"p2":1}, {"id":15,"p":15,"p1":2000}, {"id":16,"p":16,"p1":8000})");
        WriteRows("CF2_1", R"({"id":11,"lv":1,"s":1,"h1":1,"h1a":1,"h2":1,"m":100001,"m1":5,"t":100101,"t1":50},
            {"id":21,"lv":2,"s":1,"h1":1,"h1a":1,"h2":1,"m":100002,"m1":60,"t":100101,"t1":50})");
        WriteRows("CF2_2", R"({"id":21,"p":2,"p1":30,"p2":1004})");
        WriteRows("CF3",
                  R"({"id":10,"lv":1,"f":"1001"}, {"id":20,"lv":1}, {"id":30,"lv":1}, {"id":40,"lv":1,"f":"1005"},
            {"id":50,"lv":1,"f":"1007"}, {"id":55,"lv":1}, {"id":70,"lv":1,"f":"1008","m":21})");
        // Under d stands what a food burns to, and under r what it is merged from: 1004 and 1005
        // make 1006.
        WriteRows("CF4", R"({"id":1001}, {"id":1002,"d":1003}, {"id":1003,"t":1}, {"id":1004,"s":1}, {"id":1005},
            {"id":1006,"s":1,"r":"1004;1005"}, {"id":1007}, {"id":1008,"s":1})");
        // f1 in device did becomes fr after ts1 milliseconds. A row without ts1, such as 1002 to
        // 1004, takes effect at once.
        WriteRows("CF5", R"({"id":1,"f1":1001,"did":20,"fr":1002,"ts1":2000}, {"id":2,"f1":1002,"did":30,"fr":1004},
            {"id":3,"f1":1007,"did":55,"fr":1007}, {"id":4,"f1":1008,"did":70,"fr":1008,"ts1":1000})");
        WriteRows("CF6", R"({"id":1,"d":20,"u1":"20","dp2":"sc_1007:2","dp3":"sc_1007:3"})");
    }

    // Writes the table anew, so rows that a test leaves out are gone, the fixture's own included.
    void WriteRows(const std::string& table, const std::string& rows)
    {
        Write(Folder + "CD/" + table + ".json", "{\"data\":[" + rows + "]}");
    }

    void WriteLooks()
    {
        std::string looks, places, foods;
        // Adds the look of a device and the place where it stands. The name ties the two together:
        // 20 and 20_1.
        const auto device = [&](int id, int y, const std::string& slots) {
            const std::string name = std::to_string(id);
            looks += "<node name=\"" + name + "_1\">" + slots + "</node>";
            places += "<node name=\"" + name + "\" at=\"0," + std::to_string(y) + "\" add=\"ZQ_MonoDevice\"/>";
        };
        // Slots lie 1 apart and their touch areas are 0.9 wide, so neighbours don't overlap and a
        // tap hits one slot.
        const auto slot = [](int order, const std::string& inside, int fromLevel = 1) {
            const std::string number = std::to_string(order);
            return "<node at=\"" + number + ",0\" ZQ_MonoDeviceTool.order=\"" + number +
                   "\" ZQ_MonoDeviceTool.from-level=\"" + std::to_string(fromLevel) +
                   "\"><node name=\"Device\" add=\"ZQ_MonoDeviceTouch\" TouchArea.size=\"0.9,0.9\">" + inside +
                   "</node></node>";
        };
        const std::string place =
            R"(<node name="Product" add="ZQ_MonoDevice_Storage ZQ_MonoDevice_CookingProgressbar"/>)";
        device(10, 3, slot(1, ""));
        // The third pan has from-level 2, so it stays away until an upgrade.
        device(20, 2, slot(1, place) + slot(2, place) + slot(3, place, 2));
        device(30, 1, slot(1, place) + slot(2, place));
        device(40, 0, slot(1, ""));
        device(50, -1, slot(1, ""));
        device(55, -2, slot(1, place) + slot(2, place));
        device(70, -3, slot(1, place));
        for (int id = 1001; id <= 1008; id++)
        {
            const std::string name = std::to_string(id), stacks = id == 1007 ? "true" : "false";
            foods += "<node name=\"" + name + "\" ZQ_MonoFood.stackable=\"" + stacks + "\">";
            // 1006 is built from the parts 1004 and 1005; the other foods have themselves as their
            // one part.
            for (const std::string& part : id == 1006 ? std::vector<std::string>{"1004", "1005"} : std::vector{name})
                foods += "<node ZQ_MonoFoodItem.id=\"" + part + "\"/>";
            foods += "</node><sprite name=\"" + name + "_1\" sprite=\"" + (id == 1005 ? "key" : "star") + "\"/>";
        }
        foods += R"(<node name="1007_1_2"><sprite sprite="star"/><sprite sprite="star"/></node>)";
        // The looks sit in an inactive node, to which the three paths on the root point, so they
        // serve as models without being seen in the kitchen.
        Write(
            Folder + "GameLv.prefab",
            R"(<node ZQ_FightLvMono.devices="looks/devices" ZQ_FightLvMono.foods="looks/foods" ZQ_FightLvMono.food-icons="looks/foods">)" +
                places + R"(<node name="looks" active="false"><node name="devices">)" + looks +
                "</node><node name=\"foods\">" + foods + "</node></node></node>");
    }

    // Returns when the start is over, whether or not it succeeded. Play may not have begun by
    // then.
    void Build(ZQ_FightChoices choices = {}, int lv = 1)
    {
        const Task<bool> start = level.StartFight({.worldId = 9, .kitchenId = 1, .level = lv}, std::move(choices));
        while (!start.IsOver()) Run(0);
    }

    // Goes on from Build until play has begun, and 0.1 s further. The times in a script count from
    // there.
    void Open(ZQ_FightChoices choices = {}, int lv = 1)
    {
        Build(std::move(choices), lv);
        while (level.FightData() && level.FightState() != ZQ_FightState::Start) Run(0); // the goal is shown first
        Run(0.1);
    }

    // order counts from 1. The device has to exist, and at() throws if it has fewer slots.
    ZQ_DeviceTool& Slot(int device, int order = 1) const
    {
        return *level.FightData()->GetDeviceById(device)->Tools().at(static_cast<std::size_t>(order) - 1);
    }

    void Tap(int device, int order)
    {
        Input::TouchBegins(0, Camera::Main()->ToScreen(Slot(device, order).ToolObject()->GetNode().Position().xy()));
        // The touch has to last for a frame, so that its beginning and its end are seen one after
        // the other.
        Run(0);
        Input::TouchEnds(0);
        Run(0);
    }

    // "10, 20.2, +3": taps device 10, then the second slot of device 20, and waits for three seconds.
    void Do(std::string_view steps)
    {
        for (const std::string_view step : SplitList(steps, ','))
        {
            double number = 0;
            // The comparison yields 0 or 1 and so skips a leading plus sign.
            ReadNumber(step.substr(step.starts_with('+')), number);
            // 20.2 gives device 20 and a remainder just under 0.2, which needs rounding to become
            // slot 2. A plain 20 gives 0, which is raised to slot 1 below.
            const int device = static_cast<int>(number), slot = static_cast<int>(std::lround(10 * (number - device)));
            if (step.starts_with('+'))
                Run(number);
            else
                Tap(device, std::max(1, slot));
        }
    }

    // The foods on the slots of a device: "1002 -", "1007x2 -".
    std::string On(int device) const
    {
        std::string all;
        for (const auto& slot : level.FightData()->GetDeviceById(device)->Tools())
        {
            const ZQ_Food* food = slot->GetFood();
            all += (all.empty() ? "" : " ") + (food ? std::to_string(food->Id()) : "-");
            if (food && food->FoodObject() && food->FoodObject()->StackCount > 1)
                all += "x" + std::to_string(food->FoodObject()->StackCount);
        }
        return all;
    }

    // The 9_1 goes with the world 9 and kitchen 1 that Build starts.
    const std::string Folder = "Assets/Duviriz/RidurovOzaze_9_1/";
    // One level is shared by all tests and outlives the fixture, so what a test sets on it stays
    // until something resets it.
    ZQ_FightManager& level = ZQ_FightManager::Instance();
};

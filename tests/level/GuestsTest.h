#pragma once

#include "engine/animation/Figure.h"
#include "framework/assets/ZQGameResManager.h"
#include "level/CookingTest.h"
#include "ui/dialogs/ZQUIDialogManager.h"

// Customers of the test kitchen. They have 40 seconds of patience, give a like within the first 20, and pay 10 for a 1004,
// 5 for a 1008 and 3 for jam. All walk at the same speed.
class GuestsTest : public CookingTest
{
protected:
    GuestsTest()
    {
        ZQUIDialogManager::SetGameResManager(std::make_shared<ZQGameResManager>()); // for the result popups
        WriteRows("CF4", R"({"id":1001}, {"id":1002,"d":1003}, {"id":1003,"t":1}, {"id":1004,"s":1,"us":1,"p1":10},
            {"id":1005,"p1":3}, {"id":1006,"s":1,"us":1,"r":"1004;1005"}, {"id":1007}, {"id":1008,"s":1,"us":1,"p1":5})");
        WriteGuests(R"({"id":90,"p":32,"p1":1,"p3":1,"p4":1004})");
    }

    void WriteGuests(const std::string& orders)
    {
        WriteRows(
            "CF1",
            R"({"id":1,"p":21,"p1":1,"p2":40,"p3":50,"p4":10}, {"id":2,"p":22,"p1":1,"p2":5}, {"id":3,"p":11,"p1":1,"p2":99},
            {"id":4,"p":201,"p1":10,"p2":1}, {"id":5,"p":201,"p1":20,"p2":1}, {"id":6,"p":201,"p1":30,"p2":1},
            {"id":7,"p":201,"p1":40,"p2":1}, {"id":10,"p":201,"p1":70,"p2":1},
            {"id":15,"p":15,"p1":2000}, {"id":16,"p":16,"p1":8000}, )" +
                orders);
    }

    // `goal` is 100101 for coins, 100102 for likes and 100103 for dishes.
    void WriteLevel(const std::string& rules, int goal, const std::string& guests = R"("h4":1)")
    {
        WriteRows("CF2_1", R"({"id":11,"lv":1,"s":1,"h1":1,"h1a":1,"h2":1,)" + guests + "," + rules + R"(,"t":)" +
                               std::to_string(goal) + "}");
    }

    // Presets: a 1004 on both plates, and customers as "seat, patience, dishes".
    void WriteSeated(const std::vector<std::string>& guests)
    {
        std::string rows = R"({"id":11,"p":2,"p1":30,"p2":1004}, {"id":11,"p":2,"p1":30,"p2":1004})";
        for (const std::string& guest : guests)
        {
            rows += R"(, {"id":11,"p":1)";
            int column = 1;
            for (const std::string_view value : SplitList(guest, ','))
                rows += ",\"p" + std::to_string(column++) + "\":" + std::string(value);
            rows += "}";
        }
        WriteRows("CF2_2", rows);
    }

    static bool LooksAngry(const ZQ_Customer& guest)
    {
        return guest.CustomerObject()->GetNode().GetBelow<Figure>()->Current().ends_with("angry");
    }

    // Each customer's state and unserved dishes: "comes, waits 1004 1008".
    std::string Guests() const
    {
        std::string all;
        for (const auto& guest : level.FightData()->CustomerListInFight())
        {
            const bool isComing = guest->Status() <= ZQ_Customer_Status::MovingIn;
            const char* does = !guest->IsInFight()  ? "goes"
                               : isComing           ? "comes"
                               : LooksAngry(*guest) ? "fumes"
                                                    : "waits";
            all += (all.empty() ? "" : ", ") + std::string(does);
            if (guest->Order())
                for (const int dish : guest->Order()->GetServeFoodList()) all += " " + std::to_string(dish);
        }
        return all;
    }
};

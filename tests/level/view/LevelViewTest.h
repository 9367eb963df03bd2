#pragma once

#include "level/CookingTest.h"
#include "level/view/root/ZQ_FightMono.h"

// The test kitchen with a customer who is seated from the start, on seat 2, and orders two plates and a glass. The plates are
// ready. The goal of level 1 is dishes; level 2 has a lose condition too, and level 3 asks for likes within two seconds.
class LevelViewTest : public CookingTest
{
protected:
    LevelViewTest()
    {
        WriteRows("CF2_1", R"({"id":11,"lv":1,"s":1,"h1":1,"h1a":1,"h2":1,"m":100001,"m1":9,"t":100103,"t1":9},
            {"id":21,"lv":2,"s":1,"h1":1,"h1a":1,"h2":1,"m":100001,"m1":9,"t":100103,"t1":9,"lc":1},
            {"id":31,"lv":3,"s":1,"h1":1,"h1a":1,"h2":1,"m":100002,"m1":2,"t":100102,"t1":9})");
        WriteRows("CF2_2", R"({"id":11,"p":2,"p1":30,"p2":1004}, {"id":11,"p":2,"p1":30,"p2":1004},
            {"id":11,"p":1,"p1":2,"p2":30,"p3":1004,"p4":1008,"p5":1004}, {"id":31,"p":1,"p1":3,"p2":30,"p3":1004})");
    }

    static ZQ_FightMono& View() { return *ZQ_FightMono::Current(); }
    static bool IsShown(std::string_view path)
    {
        const Node* node = View().GetNode().Find(path);
        EXPECT_TRUE(node) << path;
        return node && node->IsActive();
    }
    ZQ_Customer& Customer() const { return *level.FightData()->CustomerListInFight().at(0); }
    ZQ_FightOrder& Order() const { return static_cast<ZQ_FightOrder&>(*Customer().Order()); }
};

/*
 * Builds the scene for lesson tests: the constructor instantiates the UI root, the lessons'
 * overlay and a small test page, then runs a moment before a test begins. Tests write their lesson
 * rows with Rows, show a step and answer it with simulated touches. The page is written as a
 * template, so ShowPage can make a fresh copy after a test has used or destroyed the last one.
 */
#pragma once

#include "AssetsTest.h"
#include "config/CD2_1_Guide_Helper.h"
#include "engine/drawing/Camera.h"
#include "engine/scene/Template.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "player/stores/GUserGuideData.h"
#include "tutorial/overlay/ZQ_Guide.h"
#include "ui/screen/UIMainCamera.h"

// A screen with one button, the lessons' overlay above it, and the rows that a test writes.
class GuideTest : public AssetsTest
{
protected:
    GuideTest()
    {
        Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
        Assets::LoadTemplate(ZQ_Guide::Prefab)->Instantiate();
        Write("Assets/Test/page.prefab",
              R"(<node name="page" canvas="Default" layer="UI" add="UIMainCameraAttach">
                   <image name="paper" size="2000,1000"/>
                   <image name="button" at="300,100" size="100,60"/>
                   <image name="bar" at="-300,100" size="300,80"/>
                   <image name="icon" at="0,-200" size="90,90"/>
                   <image name="corner" at="0,320" size="40,40"/>
                 </node>)");
        ShowPage();
        Run(0.1);
    }

    // Looks the button up again each time, because the one found before goes away with the old
    // page.
    void ShowPage()
    {
        if (page) page->Destroy();
        page = &Assets::LoadTemplate("Assets/Test/page.prefab")->Instantiate();
        button = page->Find("button");
    }

    void Rows(const std::string& rows)
    {
        WriteTable("CD2_1_Guide", rows);
        // The helper is shared and answers from the rows it was last given, so writing the table
        // alone would leave the earlier rows in use.
        CD2_1_Guide_Helper::Instance().CacheData(
            AssetKind<TableAsset<CD2_1_Guide>>::Load("Assets/Duviriz/CD/Assets/CD2_1_Guide.asset"));
    }
    static Node& Part(const char* path) { return *ZQ_Guide::Instance()->GetNode().Find(path); }

    void TapAt(Vec2 world)
    {
        Input::TouchBegins(0, UIMainCamera::UICamera()->ToScreen(world));
        Run(0.05);
        Input::TouchEnds(0);
        Run(0.05);
    }
    void TapTarget() { TapAt(button->Position().xy()); }
    void TapElsewhere() { TapAt({-5, -3}); }

    Ref<Node> page, button;
};

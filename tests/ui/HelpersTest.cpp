/*
 * Exercises small scene and UI helpers on one two-node scene. Each check is a named closure that
 * returns whether its helper did what is expected, and a loop at the end runs them in order and
 * reports a failure by its name. The closures share the scene and some change it, so the place of
 * a check in the list matters.
 */
#include "SceneTest.h"

#include "asleep/screens/Markers.h"
#include "asleep/screens/ZQRectExt.h"
#include "asleep/screens/ZQTexture2DExtensions.h"
#include "engine/assets/Sprite.h"
#include "engine/scene/Template.h"
#include "engine/ui/Image.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/dialogs/ZQUIDialog.h"
#include "ui/input/ZQExecuteEvents.h"

using UiHelpersTest = SceneTest;

TEST_F(UiHelpersTest, EachDoesItsOneThing)
{
    // The root's scale of 2 is there for SetGlobalScale: a global scale of 1 on the icon then
    // needs a local one of 0.5.
    Node& root = Template::Parse("root.prefab", R"(
        <node name="root" scale="2" add="ZQKitchenChannel ZQ_UIAnimation">
          <image name="icon" at="1,2" size="30,40" add="ZQUIButton"/>
        </node>)")
                     ->Instantiate();
    Node& icon = *root.Find("icon");
    Image& image = *icon.Get<Image>();

    const std::pair<const char*, std::function<bool()>> checks[] = {
        {"markers", [&] { return root.Get<ZQKitchenChannel>() && root.Get<ZQ_UIAnimation>(); }},
        {"Find", [&] { return ZQObject::Find(&root, "icon") == &icon && !ZQObject::Find(nullptr, "icon"); }},
        {"GetEventChain",
         [&] {
             // Starting with the root in the list shows that GetEventChain replaces the old
             // content; appending would give root, icon, root.
             std::vector<Node*> chain{&root};
             ZQExecuteEvents::GetEventChain(&icon, chain);
             return chain == std::vector{&icon, &root};
         }},
        {"GetEventList skips disabled handlers",
         [&] {
             // Adds a second button beside the template's and disables it, so that a count of one
             // means that the disabled one was left out.
             icon.Add<ZQUIButton>().SetEnabled(false);
             std::vector<PointerClickHandler*> handlers;
             ZQExecuteEvents::GetEventList(&icon, handlers);
             return handlers.size() == 1;
         }},
        {"SetUI_X and SetUI_Height keep the other coordinate",
         [&] {
             ZQRectExt::SetUI_X(icon, 7);
             ZQRectExt::SetUI_Height(icon, 9);
             return icon.At() == Vec2{7, 2} && icon.Size() == Vec2{30, 9};
         }},
        {"SetGlobalScale",
         [&] {
             ZQUITransformExtension::SetGlobalScale(icon, {1, 1});
             return icon.Scale() == Vec2{0.5f, 0.5f};
         }},
        {"SetSprite keeps the image's sprite when the new one is missing",
         [&] {
             ZQUIDialog::SetSprite(&image, "Assets/Duviriz/UI_Pub/Avatars/8010.png");
             ZQUIDialog::SetSprite(&image, "Assets/Duviriz/UI_Pub/Avatars/1.png");
             return image.GetSprite() && image.GetSprite()->Name() == "8010";
         }},
        {"Instantiate returns the copy's component",
         [&] { return &ZQUIDialog::Instantiate(image, &root).GetNode() == root.Children().at(1); }},
        {"CopyTexture",
         [] {
             const Texture texture(2, 2, {1, 2, 3, 4});
             return std::ranges::equal(ZQTexture2DExtensions::CopyTexture(texture)->Pixels(), texture.Pixels());
         }},
    };
    // The Instantiate check expects the copy at index 1, which holds only while the icon is the
    // root's single child.
    for (const auto& [name, holds] : checks) EXPECT_TRUE(holds()) << name;
}

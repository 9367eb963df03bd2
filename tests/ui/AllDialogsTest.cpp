// Walks over every dialog class of the game. A new dialog is in here as soon as it registers itself.

#include "SceneTest.h"

#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "ui/ZQUIDialogManager.h"

class AllDialogsTest : public SceneTest
{
};

TEST_F(AllDialogsTest, FindAllThatTheyBindInTheirTemplates)
{
    ASSERT_FALSE(DialogClass::All().empty());
    for (const DialogClass& dialog : DialogClass::All())
    {
        SCOPED_TRACE(dialog.name + " " + dialog.asset);
        logged.clear();
        const auto made = Assets::LoadTemplate(dialog.asset);
        ASSERT_TRUE(made);
        EXPECT_EQ(logged, std::vector<std::string>{}) << "a field, a sprite or a template is wrong";

        Binder binder(made->Instantiate(), Binder::Pass::Check);
        dialog.make()->Bind(binder);
        EXPECT_EQ(binder.Missing(), std::vector<std::string>{}) << "paths or animations that it needs";
    }
}

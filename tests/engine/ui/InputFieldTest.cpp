/*
 * Drives a text field as a player would, by pressing on it, sending text events and moving keys,
 * and compares its text, its label and its caret. Events wait until a frame is run, so Type and
 * PressReturn run one of no length. Some tests send an event without that frame, because the order
 * within a frame is what they check.
 */
#include "SceneTest.h"

#include "engine/input/EventSystem.h"
#include "engine/scene/Template.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "ui/input/ZorquinInputModule.h"

namespace
{
using TextInput::Edit;
using Typed = std::vector<TextInput::Event>;

class InputFieldTest : public SceneTest
{
protected:
    InputFieldTest()
    {
        Node::New("input").Add<ZorquinInputModule>();
        field.onEndEdit = [this](const std::string& text) { ended.push_back(text); };
    }

    // Without a camera, screen pixels are the field's own.
    void PressAt(float x)
    {
        PointerEvent press;
        press.position = {viewport.WorldBox().min.x + x, 0};
        field.OnPointerDown(press);
    }
    void Type(const Typed& events)
    {
        for (const TextInput::Event& event : events) TextInput::Send(event);
        Run(0);
    }
    void PressReturn()
    {
        // Press and release get a frame each, or the field might not see the key go down.
        for (const bool isDown : {true, false}) Input::KeyMoves(Input::Key::Submit, isDown), Run(0);
    }

    // Markup is switched on here so that a test can see the field switch it off. The limit of 12
    // is what the cases below count against.
    Node& root = Template::Parse("field.prefab", R"(<use template="kit/input_field" size="200,72" InputField.limit="12">
        <change path="Viewport/Text" markup="true"/></use>)")
                     ->Instantiate();
    InputField& field = *root.Get<InputField>();
    Node& viewport = *root.Find("Viewport");
    Text& label = *root.Find("Viewport/Text")->Get<Text>();
    Node& caret = *root.Find("Viewport/Text/caret");
    Story ended;
};

TEST_F(InputFieldTest, EditsByCharacters)
{
    // Edits start from the end of the text. Left and Delete treat a Thai letter and its marks as
    // one, while Backspace takes off the last mark alone. Ten digits leave room for two of four
    // inserted characters. A text set from code may exceed the limit: it refuses the x, and
    // Backspace then shortens it from 21 to 20.
    const struct
    {
        std::string start;
        Typed typed;
        std::string result;
    } cases[] = {
        {"é漢か", {{Edit::Backspace}, {Edit::Left}, {Edit::Insert, "-"}}, "é-漢"},
        {"abc", {{Edit::Home}, {Edit::Backspace}, {Edit::Left}, {Edit::Delete}}, "bc"},
        {"abc", {{Edit::Home}, {Edit::End}, {Edit::Right}, {Edit::Delete}, {Edit::Insert, " "}}, "abc "},
        {"กี่ก", {{Edit::Left}, {Edit::Left}, {Edit::Delete}}, "ก"},
        {"กี่", {{Edit::Backspace}}, "กี"},
        {"", {{Edit::Insert, "a\r\n\tb\xff"}}, "ab"},
        {"", {{Edit::Insert, "😀👍\uFE0F"}, {Edit::Insert, "Đức"}, {Edit::Insert, "👍🏽"}}, "Đức"},
        {"0123456789", {{Edit::Home}, {Edit::Insert, "漢字かな"}, {Edit::Insert, "x"}}, "漢字0123456789"},
        {"longer than the limit", {{Edit::Insert, "x"}, {Edit::Backspace}}, "longer than the limi"},
        {"", {{Edit::Insert, "<b>{0}</b>"}}, "<b>{0}</b>"},
    };
    for (const auto& one : cases)
    {
        field.SetText(one.start);
        // Far beyond the text, which puts the caret at its end.
        PressAt(10'000);
        Type(one.typed);
        EXPECT_EQ(field.GetText(), one.result);
        EXPECT_EQ(label.GetText(), one.result);
    }
    EXPECT_FALSE(label.HasMarkup());
}

TEST_F(InputFieldTest, ACompositionIsShownButIsNotTheTextYet)
{
    field.SetText("ab");
    PressAt(label.WidthOf("a") + 2);
    // The 1 places the caret after the first character of the composition. The Backspace meanwhile
    // belongs to the input method and changes nothing here.
    Type({{Edit::Compose, "k", 1}, {Edit::Compose, "かん", 1}, {Edit::Backspace}});
    EXPECT_EQ(label.GetText(), "aかんb");
    EXPECT_EQ(field.GetText(), "ab");
    EXPECT_EQ(caret.At().x, label.WidthOf("aか"));
    EXPECT_TRUE(root.Find("Viewport/Text/underline")->IsActive());

    // Sent without running a frame, so the Return arrives together with the chosen text and must
    // not end the edit.
    TextInput::Send({Edit::Insert, "漢"});
    PressReturn();
    EXPECT_TRUE(field.IsEditing()) << "that Return chose the candidate";
    EXPECT_FALSE(root.Find("Viewport/Text/underline")->IsActive());
    Type({{Edit::Compose, "じ", 1}});
    field.EndEdit();
    // Ending the edit keeps the composition that was still open.
    EXPECT_EQ(ended, Story{"a漢じb"});
}

TEST_F(InputFieldTest, TheCaretStaysInViewAndCountsSpaces)
{
    const auto isInView = [&] { return viewport.WorldBox().Contains(caret.WorldBox().Center()); };
    PressAt(0);
    Type({{Edit::Insert, "W"}});
    const float beforeSpace = caret.At().x;
    Type({{Edit::Insert, " "}});
    EXPECT_GT(caret.At().x, beforeSpace);
    for (const Typed& typed : {Typed{{Edit::Insert, "WWWWWWWWWW"}}, {{Edit::Home}}, {{Edit::End}}})
    {
        Type(typed);
        EXPECT_TRUE(isInView());
    }
    // The text had reached the limit: a W, a space and ten more. Ten steps back leave "W ", which
    // fits.
    Type(Typed(10, {Edit::Backspace}));
    EXPECT_EQ(label.GetNode().At().x, 0) << "what fits isn't scrolled";
}

TEST_F(InputFieldTest, EveryEndOfAnEditPutsTheKeyboardAway)
{
    // The number tells how often onEndEdit is called. Hiding or destroying the field ends the edit
    // without a report. Destroying comes last, as nothing is left to press on after it.
    const std::pair<std::function<void()>, std::size_t> endsAndReports[] = {
        {[&] { PressReturn(); }, 1},          {[&] { EventSystem::Select(nullptr); }, 1},
        {[&] { field.AppPaused(true); }, 1},  {[&] { root.SetActive(false), root.SetActive(true); }, 0},
        {[&] { root.Destroy(), Run(0); }, 0},
    };
    for (const auto& [end, reports] : endsAndReports)
    {
        ended.clear();
        PressAt(0);
        ASSERT_TRUE(TextInput::Target());
        end();
        EXPECT_FALSE(TextInput::Target());
        EXPECT_EQ(ended.size(), reports);
    }
}
} // namespace

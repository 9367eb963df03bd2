#include "lines/TapCheck.h"

#include "Disk.h"
#include "Driver.h"
#include "Finger.h"
#include "Fork.h"
#include "View.h"
#include "engine/base/Log.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/sound/Audio.h"
#include "engine/system/Device.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/database/SaveStep.h"
#include "level/popups/widgets/ZQ_Com_LevelProp.h"
#include "player/stores/ZQSaveManager.h"
#include "services/PhoneSheet.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/widgets/ZQUISelectButton.h"

#include <sys/wait.h>
#include <unistd.h>

namespace
{
// Everything that is shown, in drawing order. It is written hundreds of times, so it isn't the JSON of `see`.
std::string SeenAndHeard()
{
    std::string all;
    const auto add = [&all](float number) { all += ' ' + std::to_string(std::lround(number)); };
    for (const Node* node : View::ShownNodes())
    {
        const Graphic* graphic = node->Get<Graphic>();
        const SpriteRenderer* sprite = node->Get<SpriteRenderer>();
        if (!graphic && !sprite) continue;
        const Vec2 at = View::CenterOnScreen(*node);
        all += node->Name();
        add(at.x);
        add(at.y);
        if (const Text* text = node->Get<Text>()) all += text->GetText();
        if (const Image* image = node->Get<Image>(); image && image->GetSprite()) all += image->GetSprite()->Name();
        if (sprite && sprite->GetSprite()) all += sprite->GetSprite()->Name();
        if (sprite) add(node->WorldScale().x * 100);
        if (graphic) all += graphic->GetColor().ToText();
        all += '\n';
    }
    for (const auto& played : Audio::TakeHistory())
        if (played.name != "button") all += played.name + '\n'; // every press sounds
    return all;
}

// What a second of the game brings, after a touch there or without one.
std::string PlayOn(std::optional<Vec2> touch)
{
    std::string outcome;
    const Log::Listener log([&outcome](LogLevel, std::string_view text) {
        if (text.starts_with("Nobody sees the page")) outcome += text; // a browser would open
    });
    Driver& driver = Driver::Current();
    if (touch)
        Finger::Tap(*touch);
    else
        driver.Advance(Finger::TapSeconds + Driver::FrameTime);
    driver.Advance(1, Driver::CoarseFrameTime);
    if (Device::TakeQuitApp()) outcome += "the game ends";
    return outcome + SeenAndHeard();
}

} // namespace

std::string InACopy(const std::function<std::string()>& play)
{
    constexpr unsigned LongestSeconds = 60;
    SaveStep::SyncToDisk(); // or the copy would wait for a thread that it lacks
    int ends[2];
    pid_t copy = -1;
    if (pipe(ends) != 0 || (copy = Fork()) < 0) DriverLine::Fail("the game can't be copied");
    if (copy == 0)
    {
        alarm(LongestSeconds);
        Disk::RefuseWrites();
        ZQSaveManager::CanUpdateExitTime = false; // it would tell the player
        const std::string outcome = play();
        for (std::string_view rest = outcome; !rest.empty();)
        {
            const ssize_t written = write(ends[1], rest.data(), rest.size());
            if (written <= 0) break;
            rest.remove_prefix(static_cast<std::size_t>(written));
        }
        _exit(0);
    }
    close(ends[1]);
    std::string outcome;
    char part[4096];
    for (ssize_t length; (length = read(ends[0], part, sizeof part)) > 0;) outcome.append(part, length);
    close(ends[0]);
    int status = 0;
    waitpid(copy, &status, 0);
    if (status != 0) DriverLine::Fail("that ends the game");
    return outcome;
}

namespace
{
// So each button is tapped on the same screen.
std::string Outcome(std::optional<Vec2> touch)
{
    return InACopy([touch] { return PlayOn(touch); });
}

// Testers' panels, what is chosen already, the veil around what a lesson points at, a page that no store has yet, and what a
// lost level has asked for.
bool NeedsNoAnswer(const Node& node)
{
    constexpr const char* Chosen[] = {"UIPopup_Setting/Bg/btn/setting",
                                      "UIPopup_DiscardModeSetting/Bg/content/btn",
                                      "UIPopupAvatar/Bg/content/group/btn_avatar",
                                      "Viewport/Content/8010",
                                      "ZQDialog_popup_language/Bg/content/btn_language_en",
                                      "ZQDialog_popup_language/Bg/content/btn_purchase_zhcn",
                                      "ZQ_Popup_Upgrade/Bg/OrderView/Viewport/Content/_0"};
    const std::string path = View::PathOf(node);
    return path.starts_with("GM") || path == "Guide/Background" || path.ends_with("ZQPrivilegePopup/Bg/btn_confirm") ||
           node.GetInParents<ZQ_Com_LevelProp_Lose>() ||
           std::ranges::any_of(Chosen, [&](const char* end) { return path.ends_with(end); });
}

bool IsForTapping(Node& node)
{
    if (NeedsNoAnswer(node)) return false;
    if (node.Get<SystemButton>()) return !Finger::Obstacle(node);
    const ZQUIButton* button = node.Get<ZQUIButton>();
    const ToggleButton* choice = node.Get<ToggleButton>(); // the tab that is open, say
    if (!button || !button->IsEnabled() || !button->Enable() || (choice && choice->Select())) return false;
    return !Finger::Obstacle(node);
}
} // namespace

std::vector<std::string> FindUnansweredTaps(Node& root)
{
    std::vector<std::string> unanswered;
    Audio::TakeHistory();
    const std::string untouched = Outcome(std::nullopt);
    for (Node* node : View::ShownNodes(&root))
        if (IsForTapping(*node) && Outcome(View::CenterOnScreen(*node)) == untouched)
            unanswered.push_back(View::PathOf(*node));
    return unanswered;
}

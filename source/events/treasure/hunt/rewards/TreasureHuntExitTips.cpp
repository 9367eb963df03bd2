/*
 * Puts one question in two forms and hands the answer back to the waiting caller. Show puts a
 * shared Choice into the dialog's data and reads it once the dialog has closed; the buttons write
 * to it through CloseWith. The occasion decides in OnStart which button, picture and texts appear,
 * while the loot is laid out the same way for both.
 */
#include "events/treasure/hunt/rewards/TreasureHuntExitTips.h"

#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "events/treasure/hunt/TreasureHuntSamples.h"
#include "events/treasure/hunt/rewards/TreasureHuntRewardItem.h"
#include "player/rewards/RewardObject.h"
#include "shop/page/Shop.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(TreasureHuntExitTips);

namespace
{
using Hunt = TreasureHuntManager;
constexpr int KeepGoing = 9305202, TakeItNow = 9100079, GiveUp = 9303118, TakeRewards = 9305214, RoundsLeft = 9305213;

// Each edition has a joker of its own.
struct Joker
{
    std::string_view edition;
    int text;
    const char* picture;
};
constexpr Joker Jokers[] = {
    {Hunt::Songkran, 9305203, "Assets/Duviriz/Act_TreasureHunt/songkran/joker.png"},
    {Hunt::Magician, 9305225, "Assets/Duviriz/Act_TreasureHunt/magician/joker.png"},
    {Hunt::SpringFestival, 9305232, "Assets/Duviriz/Act_TreasureHunt/spring/joker.png"},
};
// Compares only the numbers of entries. An edition whose name is missing from the table still
// compiles and gets the first joker from JokerOf.
static_assert(std::size(Jokers) == std::size(Hunt::Editions), "each edition has a joker");

const Joker& JokerOf(std::string_view activityName)
{
    const Joker* joker = std::ranges::find(Jokers, activityName, &Joker::edition);
    return joker == std::end(Jokers) ? Jokers[0] : *joker;
}
} // namespace

TreasureHuntExitTips::Data TreasureHuntExitTips::Sample()
{
    return {TreasureHuntSamples::Activity, TreasureHuntSamples::Card, Occasion::Joker, std::make_shared<Choice>()};
}

// The joker is found in a run, so the run has to be started first.
Task<> TreasureHuntExitTips::SetStage()
{
    TreasureHuntSamples::StartRun();
    TreasureHuntSamples::FindJoker();
    co_return;
}

Task<TreasureHuntExitTips::Choice> TreasureHuntExitTips::Show(std::string activityName, Card cardType,
                                                              Occasion occasion)
{
    // Held by this coroutine as well as by the dialog's data, so it can still be read after the
    // dialog is gone. It stays None unless CloseWith has run.
    const auto choice = std::make_shared<Choice>(Choice::None);
    co_await ZQUIDialogManager::ShowUntilClosed<TreasureHuntExitTips>({activityName, cardType, occasion, choice});
    co_return *choice;
}

void TreasureHuntExitTips::Bind(Binder& b)
{
    b.Node("Bg/title/Text", _titleText);
    b.Node("Bg/description", _descriptionText);
    b.Node("Bg/btn_exit/Text", _exitText);
    b.Node("Bg/btn_continue", _btnContinue);
    b.Node("Bg/btn_cost", _btnCost);
    b.Node("Bg/btn_cost/num", _continueCostText);
    b.Node("Bg/art/joker", m_jokerArt);
    b.Node("Bg/art/loot", m_lootArt);
    b.Node("Bg/content/ScrollView/Viewport/Content", m_list);
    b.Node("TreasureHuntPropsItem", _rewardItemTemplate);
    b.Node("Bg/btn_exit", m_btnExit);
    b.Button("Bg/btn_exit", [this] { CloseWith(Choice::Leave); });
    b.Button("Bg/btn_continue", [this] { CloseWith(Choice::GoOn); });
    b.Button("Bg/btn_cost", this, &TreasureHuntExitTips::OnCostBtnClicked);
}

void TreasureHuntExitTips::OnStart()
{
    ZQ47UIDialog::OnStart();
    const bool isJoker = data.occasion == Occasion::Joker;
    _btnCost->SetActive(isJoker);
    m_jokerArt->GetNode().SetActive(isJoker);
    // The picture is looked up for a joker only; when cashing out, its node is hidden and the loot
    // art stands there instead.
    if (isJoker) SetSprite(m_jokerArt, JokerOf(data.activityName).picture);
    _btnContinue->SetActive(!isJoker);
    m_lootArt->SetActive(!isJoker);
    ShowTexts();
    ShowLoot();
}

// All of it is in view: what doesn't fit into one row of large cells stands in two rows of smaller ones.
void TreasureHuntExitTips::ShowLoot()
{
    constexpr int MostInOneRow = 4;
    constexpr float SmallCell = 0.76f;
    const auto loot = TheHunt().GetUserRewardList(data.activityName, data.cardType);
    const int count = static_cast<int>(loot.size());
    const bool fitsOneRow = count <= MostInOneRow;
    // An odd count is rounded up, so 7 things stand in 4 columns, as 4 and 3. The lower bound of 1
    // keeps an empty loot from dividing by zero below.
    const int columns = std::max(1, fitsOneRow ? count : (count + 1) / 2);
    auto& grid = m_list->GetOrAdd<Layout>();
    const float room = m_list->Parent()->Size().x;
    // The widest cell with which a row still fits, gaps included: with a room of 600, a spacing of
    // 20 and 4 columns it is 620 / 4 - 20 = 135, and 4 * 135 + 3 * 20 = 600.
    const float widest = (room + grid.spacing) / static_cast<float>(columns) - grid.spacing;
    _rewardItemTemplate->SetActive(false);
    for (const auto* reward : loot)
    {
        Node& cell = _rewardItemTemplate->Copy(m_list);
        // Two rows are scaled to 0.76 at most, and further down if the columns would be wider than
        // the room. A single row keeps the template's scale.
        if (!fitsOneRow) cell.SetScale(std::min(SmallCell, widest / cell.Size().x));
        cell.SetActive(true);
        cell.GetOrAdd<TreasureHuntRewardItem>().Show(*reward);
    }
    grid.columns = columns;
    grid.Rebuild();
    // Half of what the list leaves free centres it. Its size is read after Rebuild, when the
    // columns and cells are set, and a list wider than the room gets 0, not a negative margin.
    grid.left = std::max(0.0f, (room - m_list->Size().x) / 2);
}

void TreasureHuntExitTips::ShowTexts()
{
    const bool isJoker = data.occasion == Occasion::Joker;
    _titleText->OnSetLanCfgId(isJoker ? KeepGoing : TakeItNow);
    _exitText->OnSetLanCfgId(isJoker ? GiveUp : TakeRewards);
    _descriptionText->OnSetLanCfgId(isJoker ? JokerOf(data.activityName).text : RoundsLeft);
    if (isJoker)
        _continueCostText->SetText(std::to_string(TheHunt().GetContinueCostDiamond(data.activityName, data.cardType)));
    else
        _descriptionText->OnSetText(Hunt::RoundsToSpecial(Hunt::GetUserCurrentRound(data.activityName, data.cardType)));
}

void TreasureHuntExitTips::CloseWith(Choice choice)
{
    *data.choice = choice;
    OnClose();
}

// Goes through the exit button instead of calling CloseWith, so a press that the button refuses
// closes nothing. One that it accepts counts as Leave, and the key is used up either way.
bool TreasureHuntExitTips::OnEscapePressed()
{
    m_btnExit->SimTouched(); // which may be too soon
    return true;
}

// GoOn after a joker is written only once the payment has succeeded. If it fails while the joker
// is still pending, the shop opens and this dialog stays, so the player can try again; if no joker
// is pending any more, nothing happens.
void TreasureHuntExitTips::OnCostBtnClicked()
{
    if (TheHunt().PayForJoker(data.activityName, data.cardType)) return CloseWith(Choice::GoOn);
    if (TheHunt().IsJokerPending(data.activityName, data.cardType)) Shop::Show();
}

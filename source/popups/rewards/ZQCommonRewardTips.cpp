/*
 * Shows one shared bubble that lists a bundle's rewards, with an arrow to the gift. ShowRewardTips
 * fetches the single instance, stores the options and the position, places the arrow, builds the
 * rows and starts a routine that moves the bubble onto the screen, unfolds it and hides it after a
 * while. A new request reuses the same node and replaces the options and the routine of the one
 * before. With a scene camera set, LateUpdate keeps the bubble at its point in the scene.
 */
#include "popups/rewards/ZQCommonRewardTips.h"

#include "engine/animation/Animator.h"
#include "engine/assets/Assets.h"
#include "engine/scene/Template.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/rewards/ZQRewardItem.h"
#include "ui/binding/Binder.h"
#include "ui/screen/UIMainCamera.h"

#include <algorithm>

REGISTER_COMPONENT(ZQCommonRewardTips);

namespace
{
float TipIconSize(RewardItemType type)
{
    constexpr float Avatar = 70, AlbumPack = 60, Other = 50;
    return type == RewardItemType::Avatar ? Avatar : type == RewardItemType::AlbumPack ? AlbumPack : Other;
}

// For a bubble with one row. It would otherwise lie over the gift.
bool HasRoomBelow(const Node& gift)
{
    constexpr float Bubble = 170;
    const Camera* ui = UIMainCamera::UICamera();
    const Canvas* page = Canvas::Around(gift);
    // Without a camera or a canvas nothing can be measured, so the side that was asked for stays.
    if (!ui || !page) return true;
    // The bubble's height is in canvas units. At a world scale of 0.01 it is 1.7, so a gift whose
    // lower edge is at -3 has room if the screen reaches down to -4.7.
    return gift.WorldBox().min.y - Bubble * page->GetNode().WorldScale().y >= ui->WorldPart().min.y;
}

ZQCommonRewardTips::ArrowPosition TurnedUp(ZQCommonRewardTips::ArrowPosition upper)
{
    using Arrow = ZQCommonRewardTips::ArrowPosition;
    // Relies on the enum's order, three upper places and then three lower ones, both from left to
    // right: UpperCenter, 1, becomes LowerCenter, 4. A lower place would run past the end.
    return static_cast<Arrow>(static_cast<int>(upper) + static_cast<int>(Arrow::LowerLeft));
}
} // namespace

void ZQCommonRewardTips::Bind(Binder& b)
{
    b.TouchMask("", HideTips);
    b.Node("tips", m_tipsViewRoot);
    b.Node("tips/prefabObj", m_prefabObj);
    b.Node("tips/ani", m_animator);
    b.Node("tips/ani/group", m_rewardsContent);
    b.Node("tips/ani/tip", m_arrowNode);
}

void ZQCommonRewardTips::Created()
{
    s_instance = this;
    BindNodeAndEvent(*this, GetNode());
}

ZQCommonRewardTips* ZQCommonRewardTips::Instance()
{
    if (s_instance) return s_instance;
    // The new node's Created sets s_instance. If the template is missing it stays null, and
    // ShowRewardTips gives up.
    if (const auto prefab = Assets::LoadTemplate(Prefab)) prefab->Instantiate();
    return s_instance;
}

void ZQCommonRewardTips::ShowRewardTips(ArrowPosition arrowPosition, Vec2 position, CommomRewardData rewardData,
                                        RewardTipsOptions options)
{
    ZQCommonRewardTips* tips = Instance();
    if (!tips) return;
    const CurrencyBar* bar = CurrencyBar::Existing();
    if (Canvas* canvas = tips->GetNode().Get<Canvas>())
        canvas->SetOrder(std::max(bar ? bar->GetSortingOrder() : 0, DefaultDialogOrder));
    tips->GetNode().SetActive(true);
    // Set before BuildRows, which reads the icon size from them. The previous request's callback
    // is dropped here without a call.
    tips->m_options = std::move(options);
    tips->m_tipsPosition = position;
    tips->m_tipsViewRoot->SetPosition(position);
    tips->LayOut(arrowPosition);
    // The bundle is this function's own copy, so the caller's keeps its score.
    rewardData.seasonPlacementScore = 0;
    tips->BuildRows(rewardData);
    // Otherwise the routine of the previous request would go on and hide the new bubble too early.
    tips->m_timer.End();
    tips->m_timer = tips->UnfoldAndHide();
}

void ZQCommonRewardTips::ShowRewardTips(ArrowPosition arrowPosition, const Node& gift, CommomRewardData rewardData,
                                        RewardTipsOptions options)
{
    const Rect box = gift.WorldBox();
    if (arrowPosition < ArrowPosition::LowerLeft && !HasRoomBelow(gift)) arrowPosition = TurnedUp(arrowPosition);
    const bool isAbove = arrowPosition >= ArrowPosition::LowerLeft;
    // A bubble above the gift points at its top edge, one below at its bottom edge. For a gift
    // from y = 1 to y = 2, LowerCenter points at 2 and UpperCenter at 1.
    ShowRewardTips(arrowPosition, Vec2{box.Center().x, isAbove ? box.max.y : box.min.y}, std::move(rewardData),
                   std::move(options));
}

void ZQCommonRewardTips::HideTips()
{
    // Makes a second call harmless: the dismiss callback runs once for each bubble.
    if (!s_instance || !s_instance->IsActive()) return;
    s_instance->GetNode().SetActive(false);
    // The options are emptied before the callback runs, so if it shows the next bubble, that one's
    // options aren't wiped afterwards.
    std::exchange(s_instance->m_options, {}).dismissCallback();
}

void ZQCommonRewardTips::LayOut(ArrowPosition arrowPosition)
{
    struct Placement
    {
        float arrowRotation;
        Vec2 pivot, at;
    };
    // In the order of ArrowPosition. For UpperLeft the pivot is the bubble's top left corner, put
    // 50 to the left of the point and 10 below it, so the bubble hangs down and reaches to the
    // right.
    constexpr Placement Placements[] = {{180, {0, 1}, {-50, -10}}, {180, {0.5f, 1}, {0, -10}}, {180, {1, 1}, {50, -10}},
                                        {0, {0, 0}, {-50, 9}},     {0, {0.5f, 0}, {0, 9}},     {0, {1, 0}, {50, 9}}};
    const auto index = static_cast<std::size_t>(arrowPosition);
    if (index >= std::size(Placements)) return;
    m_arrowNode->SetRotation(Placements[index].arrowRotation);
    m_rewardsContent->GetNode().SetPivot(Placements[index].pivot);
    m_rewardsContent->GetNode().SetAt(Placements[index].at);
}

void ZQCommonRewardTips::BuildRows(const CommomRewardData& reward)
{
    constexpr int MostInARow = 4;
    Node& content = m_rewardsContent->GetNode();
    content.DestroyChildren();
    const std::vector<RewardObject> rewards = ZQRewardHelper::BuildRewardList(reward);
    m_rewardsContent->columns = Layout::EvenColumns(rewards.size(), MostInARow);
    for (const RewardObject& one : rewards)
    {
        Node& row = m_prefabObj->Copy(&content);
        row.SetActive(true);
        const float usual = TipIconSize(one.mItemType);
        const Vec2 size = m_options.iconSize.value_or(Vec2{usual, usual});
        row.GetOrAdd<ZQRewardItem>().SetReward(one, size.x, size.y);
    }
}

// The arrow stays where it points.
void ZQCommonRewardTips::KeepOnScreen()
{
    constexpr float Margin = 10;
    const Camera* ui = UIMainCamera::UICamera();
    if (!ui) return;
    Node& bubble = m_rewardsContent->GetNode();
    // The screen's rectangle in the units of the bubble's root, to be compared with the bubble's
    // place.
    const Rect room = m_tipsViewRoot->ToWorld().Inverse().BoundsOf(ui->WorldPart());
    const Vec2 lower = bubble.At() - bubble.Pivot() * bubble.Size(), upper = lower + bubble.Size();
    // How far to move along one axis. A bubble from -100 to 100, in room from -80 to 300, gets -80
    // + 10 + 100 = 30 from the left side and nothing from the right. One that fits gets 0.
    const auto shift = [](float from, float to, float least, float most) {
        return std::max(0.0f, least + Margin - from) + std::min(0.0f, most - Margin - to);
    };
    bubble.SetAt(bubble.At() + Vec2{shift(lower.x, upper.x, room.min.x, room.max.x),
                                    shift(lower.y, upper.y, room.min.y, room.max.y)});
}

Routine ZQCommonRewardTips::UnfoldAndHide()
{
    constexpr float SecondsShown = 5;
    // Folds a bubble that may still be open from the last request, and keeps it folded while its
    // rows are laid out and it is moved.
    m_animator->Play(Folded, 0);
    co_await EndOfFrame(); // the rows are laid out by then
    KeepOnScreen();
    m_animator->Play(Unfolds);
    co_await Seconds(SecondsShown);
    HideTips();
}

void ZQCommonRewardTips::LateUpdate()
{
    const Camera *scene = m_options.sceneCamera, *ui = UIMainCamera::UICamera();
    // From the scene's world to the screen and on to the UI's world, each frame, as the scene
    // camera may move. Without a scene camera the position from ShowRewardTips stays.
    if (scene && ui) m_tipsViewRoot->SetPosition(ui->ToWorld(scene->ToScreen(m_tipsPosition)));
}

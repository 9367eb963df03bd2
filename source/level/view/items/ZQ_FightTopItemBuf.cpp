/*
 * Takes one booster icon from its announcement to its expiry. Show reserves the place, waits its
 * turn and sends in a large copy, whose landing calls OnShowItem to reveal the icon and start the
 * time bar. OnUpdate then drains a timed booster, and at the end removes it from the run and hides
 * the icon. The status separates a free place from a taken one: Hide returns it to Init, and only
 * from there does Show fly in again.
 */
#include "level/view/items/ZQ_FightTopItemBuf.h"

#include "engine/animation/Animator.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/effects/ZQ_FightFlyAni.h"
#include "player/rewards/ZQPropHelper.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

void ZQ_FightTopItemBuf::Bind(Binder& b)
{
    b.Node("ani/light", m_light);
    b.Node("ani/icon", m_icon);
    b.Node("ani/unlimited", m_unlimited);
    b.Node("ani/TimeLimit", m_TimeLimit);
    b.Node("ani/TimeLimit/Slider/Mask", m_TimeLimitRect);
}

void ZQ_FightTopItemBuf::Init(Enum_CD0_GConfig_data item)
{
    m_Item = item;
    BindNode(*this, GetNode());
    Hide();
}

void ZQ_FightTopItemBuf::Hide()
{
    status = ZQ_FightTopItemBuf_Status::Init;
    m_UpdateBufItem = false;
    GetNode().SetActive(false);
}

// ---- flying in

Task<> ZQ_FightTopItemBuf::Show(int index, int useCount, const Node* itemPrefab)
{
    constexpr float Spacing = -70;
    constexpr int MillisecondsApart = 300;
    if (status != ZQ_FightTopItemBuf_Status::Init) co_return OnShowItem();

    status = ZQ_FightTopItemBuf_Status::WaitShowAni;
    // Set before the wait, so HasPlace is true at once and a second Show during the delay does not
    // launch another copy.
    m_index = index;
    // Places run to the left: index 2 sits at -140.
    GetNode().SetAt({static_cast<float>(index) * Spacing, GetNode().At().y});
    for (Node* part : {m_light, m_icon, m_unlimited, m_TimeLimit}) part->SetActive(false);
    GetNode().SetActive(true);
    // The delays stagger the icons: index 0 waits 300 milliseconds, index 2 waits 900.
    co_await Delay((index + 1) * MillisecondsApart);
    status = ZQ_FightTopItemBuf_Status::Show;
    OnCreateFlyItem(index, useCount, itemPrefab);
}

void ZQ_FightTopItemBuf::OnCreateFlyItem(int index, int useCount, const Node* itemPrefab)
{
    if (!itemPrefab) return OnShowItem();
    // Integer division centres the row: three icons get -1, 0 and 1, while two get 0 and 1.
    const int fromMiddle = index - (useCount - 1) / 2; // in world units
    Node& copy = itemPrefab->Copy(&GetNode());
    copy.SetPosition(itemPrefab->Position().xy() + Vec2{static_cast<float>(fromMiddle), 0});
    copy.SetActive(true);
    PlayAnimationIn(copy);
}

Task<> ZQ_FightTopItemBuf::PlayAnimationIn(Node& item)
{
    constexpr float Speed = 1;
    // A copy without an animator skips the announcement and flies straight away, so the icon still
    // appears.
    if (Animator* animator = item.GetBelow<Animator>(Node::Which::All))
    {
        animator->Play("item_use_show", 0);
        co_await animator->Ended("item_use_show");
    }
    else
        ZQDebug::LogWarning("使用道具：" + item.Name() + " 没有Animator");

    const Vec2 target = m_icon->Position().xy();
    auto& flight = item.Add<ZQ_FightFlyAni>();
    flight.SetTarget(*m_icon, {target.x, item.Position().y}, target, Speed);
    flight.SetCompletedTrigger({this, &ZQ_FightTopItemBuf::OnShowItem});
}

void ZQ_FightTopItemBuf::OnShowItem()
{
    constexpr float ShortestBuff = 10;
    const ZQ_FightDataManager* run = TheLevel().FightData();
    if (!run) return;
    // m_Item is the counted form. The run tells which form is really in use, and that decides
    // between the time bar and the unlimited mark.
    const Enum_CD0_GConfig_data form = run->Boosters().GetUsingItem(m_Item);
    m_UpdateBufItem = ZQPropHelper::IsTimeLimitPropsIds(form);
    // The lower limit also keeps the divisor in OnUpdate above zero.
    m_BufItemTimeMaxSeconds = std::max(ShortestBuff, run->Boosters().GetUsingItemBufSeconds(m_Item));
    m_BufItemTimeSeconds = m_BufItemTimeMaxSeconds;
    UpdateWidth(m_MaxWidth);
    m_light->SetActive(true);
    m_icon->SetActive(true);
    m_unlimited->SetActive(ZQPropHelper::IsInfiniteProp(form));
    m_TimeLimit->SetActive(m_UpdateBufItem);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::BoosterUsed2);
}

// ---- the time bar

void ZQ_FightTopItemBuf::OnUpdate(float seconds)
{
    if (!m_UpdateBufItem) return;
    m_BufItemTimeSeconds -= seconds;
    // The width follows the share of time left: 5 of 20 seconds gives 200 * 5 / 20 = 50. Exactly
    // zero still draws an empty bar, and the booster ends once the time is below it.
    if (m_BufItemTimeSeconds >= 0) return UpdateWidth(m_MaxWidth * m_BufItemTimeSeconds / m_BufItemTimeMaxSeconds);
    RunBoosters& boosters = TheLevel().FightData()->Boosters();
    // The form in use is looked up again, as that is the one the run has to drop. Hide then clears
    // m_UpdateBufItem, so this happens once.
    boosters.RemoveUsingItemBuf(boosters.GetUsingItem(m_Item));
    Hide();
}

void ZQ_FightTopItemBuf::UpdateWidth(float w) const { m_TimeLimitRect->SetSize({w, m_TimeLimitRect->Size().y}); }

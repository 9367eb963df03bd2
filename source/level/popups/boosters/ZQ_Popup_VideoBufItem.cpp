/*
 * Plays the shuffle that reveals a booster and then hands its icon to ZQ_Level_VideoBufItem for
 * the next animation. Show stores the item, and Resume starts the coroutine if the panel is really
 * visible. The item is forgotten only when the coroutine gets to its end, so an interrupted show
 * starts again with the next Resume. Init has to come first, because it binds the nodes and sets
 * the receiver.
 */
#include "level/popups/boosters/ZQ_Popup_VideoBufItem.h"

#include "engine/animation/Animator.h"
#include "engine/base/Random.h"
#include "engine/ui/Image.h"
#include "level/popups/boosters/BoosterIcon.h"
#include "level/popups/boosters/ZQ_Level_VideoBufItem.h"
#include "player/rewards/ZQPropHelper.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(ZQ_Popup_VideoBufItem);

void ZQ_Popup_VideoBufItem::Bind(Binder& b)
{
    b.Node("Bg/video/ani", m_Animation);
    b.Node("Bg/video/ani/icon", m_icon);
    b.Node("Bg/video/ani/seconds", m_seconds);
    b.Animation("Bg/video/ani", "addranditem_in");
}

void ZQ_Popup_VideoBufItem::Init(ZQ_Level_VideoBufItem& videoBufItem)
{
    m_VideoBufItem = &videoBufItem;
    BindNode(*this, GetNode());
    GetNode().SetActive(false);
}

void ZQ_Popup_VideoBufItem::Show(Enum_CD0_GConfig_data item)
{
    m_item = item;
    Resume();
}

void ZQ_Popup_VideoBufItem::Resume()
{
    // Ends a show that is still running, so that two coroutines never change the same icon.
    m_showing.End();
    // With no item waiting, Resume just hides the panel.
    GetNode().SetActive(m_item.has_value());
    if (GetNode().IsActive()) m_showing = OnAnimationStart(*m_item); // else another dialog covers the popup
}

// A hidden panel stops its show but keeps m_item, from which Resume can start over.
void ZQ_Popup_VideoBufItem::Disabled() { m_showing.End(); }

Task<> ZQ_Popup_VideoBufItem::OnAnimationStart(Enum_CD0_GConfig_data item)
{
    constexpr int Turns = 8;
    constexpr float SecondsPerTurn = 0.1f; // together until the flash of "addranditem_in"
    const auto& candidates = ZQPropHelper::TimeLimitPropsIds;
    // A random start, from which the icons go round in order: with three candidates and a start at
    // 2, they run 2, 0, 1, 2 and so on.
    const int count = static_cast<int>(std::size(candidates)), first = Random::visuals.Int(0, count);
    m_seconds->OnSetText(ZQ_FightUserData::AdBufSeconds);
    m_Animation->Play("addranditem_in", 0);
    for (int turn = 0; turn < Turns; turn++)
    {
        // Eight icons of 0.1 seconds each, so the real booster appears after about 0.8 seconds.
        m_icon->SetSprite(BoosterIcon(candidates[(first + turn) % count]));
        co_await Seconds(SecondsPerTurn);
    }
    m_icon->SetSprite(BoosterIcon(item));
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::RewardPopupShow);
    co_await m_Animation->Ended("addranditem_in");

    m_VideoBufItem->ShowNewBufItenAnimation(item, m_icon->GetNode());
    // Cleared only here, after the handover, so that a later Resume doesn't show the same booster
    // again.
    m_item.reset();
    GetNode().SetActive(false);
}

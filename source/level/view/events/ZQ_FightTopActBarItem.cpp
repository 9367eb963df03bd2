/*
 * Keeps two counts for an event: the real one changes at once, the shown one together with the
 * text. Count filters by type and updates the first; ShowCount sets the second and enlarges the
 * text, which Update shrinks back. Init must come first, as the other methods use the data and the
 * text it sets.
 */
#include "level/view/events/ZQ_FightTopActBarItem.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "level/view/effects/ShrinkBack.h"
#include "level/view/effects/ZQ_FightFlyAni.h"
#include "ui/binding/Binder.h"

void ZQ_FightTopActBarItem::Bind(Binder& b)
{
    b.Node("text", m_text);
    b.Optional("GMNode", m_GMNode);
}

void ZQ_FightTopActBarItem::Init(std::shared_ptr<ZQ_FightActData> data)
{
    BindNodeAndEvent(*this, GetNode());
    ActData = std::move(data);
    m_text->SetText(std::to_string(ActData->RealCount));
    if (m_GMNode) m_GMNode->SetActive(false);
}

void ZQ_FightTopActBarItem::Update() { ShrinkBack(m_text->GetNode()); }

bool ZQ_FightTopActBarItem::Count(ZQEnum_ActCollectType type, int count)
{
    if (type != ActData->CountType) return false;
    // Stops at zero: 2 with a count of -5 gives 0.
    ActData->RealCount = std::max(0, ActData->RealCount + count);
    return true;
}

void ZQ_FightTopActBarItem::ShowCount(int count)
{
    constexpr float Pulse = 1.5f;
    ActData->ShowCount = count;
    m_text->SetText(std::to_string(count));
    // Back to 1 after a quarter of a second, as ShrinkBack takes off 2 per second.
    m_text->GetNode().SetScale(Pulse);
}

void ZQ_FightTopActBarItem::AddCount(ZQEnum_ActCollectType type, int count)
{
    if (Count(type, count)) ShowCount(ActData->RealCount);
}

void ZQ_FightTopActBarItem::AddCountFlyItem(ZQEnum_ActCollectType type, int count, const Node& icon)
{
    constexpr float Speed = 2.8f;
    if (!Count(type, count)) return;
    // The flight moves this empty carrier, and the copy sits at its origin.
    Node& carrier = Node::New("icon", &GetNode());
    carrier.SetPosition(icon.Position().xy());
    Node& copy = icon.Copy(&carrier);
    copy.SetLocalPosition({});
    if (Image* image = copy.Get<Image>()) image->SetFill(1); // it may have drained on the bubble

    auto& flight = carrier.Add<ZQ_FightTargetIconAni>();
    // Carries the total as of now: from 4, two icons worth 1 each show 5 and then 6.
    flight.SetTarget(GetNode(), ActData->RealCount, Speed, ZQ_FightTargetIconAni::Progress::Eased);
    flight.SetCompleted({this, &ZQ_FightTopActBarItem::ShowCount});
}

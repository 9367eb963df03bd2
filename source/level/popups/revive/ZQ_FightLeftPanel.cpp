/*
 * Builds the sales pages beside an offer to play on and moves the offer aside when there are some.
 * Init must come before Show, since it binds the nodes and stores the offer that each page
 * receives.
 */
#include "level/popups/revive/ZQ_FightLeftPanel.h"

#include "engine/scene/ComponentClass.h"
#include "framework/core/Guarded.h"
#include "ui/lists/ZQ_ScrollPage.h"

REGISTER_COMPONENT(ZQ_FightLeftPanel);

void ZQ_FightLeftPanel::Bind(Binder& b)
{
    b.Node("Container", m_ScrollPage);
    b.Node("Container/Viewport/Content", m_Content);
}

void ZQ_FightLeftPanel::Init(Node& popupBg, Offer offer)
{
    BindNode(*this, GetNode());
    m_PopupBg = &popupBg;
    m_offer = std::move(offer);
}

Task<> ZQ_FightLeftPanel::Show()
{
    constexpr float RoomForAPage = 100, SlideSeconds = 0.1f;
    // Building waits for each page in turn. A second call in the meantime would destroy pages that
    // are half done, so it returns at once.
    if (std::exchange(m_isBuilding, true)) co_return;
    m_Content->DestroyChildren();
    for (const auto& addPage : pages.Members()) co_await Guarded(addPage(m_Content, m_offer));
    m_isBuilding = false;

    // A member may add nothing, so the children are counted, not the members. With a page the
    // popup slides to x = 100, without one back to 0.
    const bool hasPage = !m_Content->Children().empty();
    GetNode().SetActive(hasPage);
    m_ScrollPage->Init();
    Tween(*this).Then(SlideTo(*m_PopupBg, {hasPage ? RoomForAPage : 0, m_PopupBg->At().y}), SlideSeconds, Ease::Linear);
}

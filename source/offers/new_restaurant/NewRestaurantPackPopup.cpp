/*
 * Sells the current kitchen's pack, and begins the offer if none is running. The popup can come
 * from the queue or, through ShowPopup, from a tap; the packs and the offer's state are held by
 * NewRestaurantDataManager.
 */
#include "offers/new_restaurant/NewRestaurantPackPopup.h"

#include "config/ZQGameConfigManager.h"
#include "framework/events/ZQEventDispatcher.h"
#include "offers/new_restaurant/NewRestaurantDataManager.h"
#include "popups/schedule/PopupConstructor.h"

REGISTER_DIALOG(NewRestaurantPackPopup);

void NewRestaurantPackPopup::ShowPopup()
{
    if (PopupDataConfig* row = SampleRow()) PopupConstructor::ShowPackPopup(*row, /*isAutoPopupAction=*/false);
}

void NewRestaurantPackPopup::Bind(Binder& b)
{
    PackPopup::Bind(b);
    b.Node("Bg", m_offer);
    b.Node("Bg/header/bg_cn", m_bgCn);
    b.Node("Bg/header/bg_en", m_bgEn);
}

// The first showing starts the offer.
void NewRestaurantPackPopup::OnDataAssigned()
{
    NewRestaurantDataManager& packs = NewRestaurantDataManager::Instance();
    if (packs.GetCountDownStartTime() == 0) packs.UpdateCountDownStartTime();
    if (IsAutoPopupAction)
    {
        // Only a showing by the queue sets this mark. A player who opens the popup by a tap
        // doesn't use up the automatic showing.
        packs.SetNewRestaurantPackDisplayed(true);
        ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    }
    PackPopup::OnDataAssigned();
    const bool isChina = ZQGameConfigManager::Instance().IsChannelCN();
    m_bgCn->SetActive(isChina);
    m_bgEn->SetActive(!isChina);
    Sell(*m_offer, packs.GetCurrentNewRestaurantPackConfig());
}

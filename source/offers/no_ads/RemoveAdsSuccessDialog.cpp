/*
 * Shows what a purchase without ads has granted, and keeps the currency frozen from OnStart to
 * OnRemoved. Show takes the receipt from the shop, waits until the dialog is closed and then calls
 * back.
 */
#include "offers/no_ads/RemoveAdsSuccessDialog.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "framework/time/ZQTimeSystem.h"
#include "shop/products/ShopDataManager.h"

REGISTER_DIALOG(RemoveAdsSuccessDialog);

RemoveAdsSuccessDialog::Data RemoveAdsSuccessDialog::Sample()
{
    // The item is worth one minute, so 60 of them make a sample of one hour.
    return {.goods = RewardReceipt::AlreadyGranted(
                {.PropsDictionary = {{Props::Item::UnlimitedEnergyOneMinute, ZQTimeSystem::MinutesPerHour}}})};
}

Task<> RemoveAdsSuccessDialog::Show(Action<> complete)
{
    co_await ZQUIDialogManager::ShowUntilClosed<RemoveAdsSuccessDialog>(
        {.goods = ShopDataManager::Instance().TakeReceipt()});
    complete();
}

void RemoveAdsSuccessDialog::Bind(Binder& b)
{
    b.CloseButton("Bg/btn_get", this);
    b.Node("Bg/goods", m_goods);
}

void RemoveAdsSuccessDialog::OnStart()
{
    m_freeze.emplace();
    m_goods->Show(data.goods.Reward());
}

void RemoveAdsSuccessDialog::OnRemoved()
{
    ZQ47UIDialog::OnRemoved();
    m_freeze.reset();
}

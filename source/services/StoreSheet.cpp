/*
 * Fills the payment sheet with an order's product and price, and ties its buttons to the order's
 * actions. The back key runs the same cancel as the button. Neither closes the sheet: the caller
 * of Show destroys the node.
 */
#include "services/StoreSheet.h"

#include "engine/input/Input.h"
#include "engine/ui/Text.h"
#include "services/PhoneSheet.h"

namespace libmediation
{
Node* StoreSheet::Show(const Order& order)
{
    Node* root = PhoneSheet::Place("Assets/GameCfg/Phone/store_sheet.prefab");
    if (!root) return nullptr;
    root->Add<StoreSheet>().m_cancel = order.cancel;
    root->Find("sheet/product")->Get<Text>()->SetText(order.product);
    root->Find("sheet/price")->Get<Text>()->SetText(priceOf(order.product));
    root->Find("sheet/btn_confirm")->Add<SystemButton>().onTap = order.confirm;
    root->Find("sheet/btn_cancel")->Add<SystemButton>().onTap = order.cancel;
    return root;
}

void StoreSheet::Update()
{
    if (Input::IsReleased(Input::Key::Back)) m_cancel();
}
} // namespace libmediation

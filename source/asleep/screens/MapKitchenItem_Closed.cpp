#include "map/items/MapMarkers.h"
#include "map/unlock/KitchenUnlockDialog.h"

namespace
{
// The sign of a kitchen that has no row yet.
class MapKitchenItem_Closed final : public Component
{
public:
    void Created() override
    {
        GetNode().GetOrAdd<MapTouchAbleGameObject>().SetTouchedCallbackAction(
            [] { KitchenUnlockDialog::Show(nullptr); });
    }
};
REGISTER_COMPONENT(MapKitchenItem_Closed);
} // namespace

#include "map/items/MapMarkers.h"
#include "map/unlock/KitchenUnlockDialog.h"

namespace
{
// The sign of a restaurant that is still being built.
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

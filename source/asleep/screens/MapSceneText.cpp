#include "engine/scene/ComponentClass.h"

namespace
{
// Puts a text on a season's map into the layer that only the map's camera sees.
class MapSceneText final : public Component
{
public:
    void Created() override { GetNode().SetLayer(Layer::Map); }
};
REGISTER_COMPONENT(MapSceneText);
} // namespace

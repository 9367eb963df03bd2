/*
 * Dresses a level's button by switching between pictures and badges that its node already holds,
 * and by styling its number.
 */
#include "map/scene/MapLevelItem.h"

#include "engine/ui/Text.h"

REGISTER_COMPONENT(MapLevelItem);

void MapLevelItem::Show(MapLevelFace face, int stars)
{
    // The face's name serves twice: Pink activates the child "pink" and gives the style
    // "level-pink".
    const std::string shown = FieldValue<MapLevelFace>::Write(face);
    for (const std::string_view name : SplitList(NamesOf(face), ' '))
        if (Node* picture = GetNode().Find("touchNode/icon/" + std::string(name))) picture->SetActive(name == shown);
    // At most one badge is active: 2 stars show only level_2, and 0 hides all three.
    for (int count = 1; count <= 3; count++)
        if (Node* badge = GetNode().Find("stars/level_" + std::to_string(count))) badge->SetActive(count == stars);

    const Node* number = GetNode().Find("touchNode/icon/number");
    Text* text = number ? number->Get<Text>() : nullptr;
    if (!text) return;
    text->SetText(GetNode().Name());
    text->SetStyle("level-" + shown);
}

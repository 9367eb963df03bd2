#pragma once
// The parts of a slot's picture. A designer puts them on nodes, and the slot shows each at its time: butter that melts
// while the pan heats up, smoke over what has burnt. A slot may lack any of them.

#include "engine/scene/ComponentClass.h"
#include "level/engine/cooking/CookingViews.h"

// ---- by what the slot is doing

class ZQ_MonoDevice_Status_Idle final : public Component
{
};
// Also while a cooked food lies there that can still burn.
class ZQ_MonoDevice_Status_Cooking final : public Component
{
};
class ZQ_MonoDevice_Status_Cooking2 final : public Component // cooked, and soon burnt
{
};
class ZQ_MonoDevice_Status_Cooking2Done final : public Component // burnt
{
};

// ---- by whether a food is there

class ZQ_MonoDevice_ShowFood final : public Component
{
};
class ZQ_MonoDevice_ShowNoFood final : public Component
{
};

// ---- always

// Where the food lies.
class ZQ_MonoDevice_Storage final : public Component
{
};

// Where the progress bar hangs, and which kind warns that the food will burn: Normal or Ice. Water never warns.
class ZQ_MonoDevice_CookingProgressbar final : public Component
{
public:
    using Type = ZQ_MonoDevice_CookingProgressbar_Type;
    static void Describe(Description<ZQ_MonoDevice_CookingProgressbar>& is);

    Type PType = Type::Normal;
};

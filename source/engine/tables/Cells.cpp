#include "engine/tables/Cells.h"

#include "engine/scene/FieldValue.h"

void Cells::See(const Cell& cell)
{
    if (const auto* text = std::get_if<std::string*>(&cell.value)) return m_hear(cell, **text);
    if (const auto* number = std::get_if<int*>(&cell.value)) return m_hear(cell, std::to_string(**number));
    if (const auto* number = std::get_if<float*>(&cell.value)) return m_hear(cell, WriteNumber(**number));
    m_hear(cell, *std::get<bool*>(cell.value) ? "true" : "false");
}

/*
 * Turns each cell that a row describes into text, by the type its variant holds, and hands both to
 * the callback.
 */
#include "engine/tables/Cells.h"

#include "engine/scene/FieldValue.h"

std::string Cells::TextOf(const std::vector<int>& numbers)
{
    std::string text;
    // The separator precedes each number but the first, so no numbers give an empty text and one
    // number has no semicolon.
    for (const int number : numbers) text += (text.empty() ? "" : ";") + std::to_string(number);
    return text;
}

void Cells::See(const Cell& cell)
{
    if (const auto* text = std::get_if<std::string*>(&cell.value)) return m_onLine(cell, **text);
    if (const auto* number = std::get_if<int*>(&cell.value)) return m_onLine(cell, std::to_string(**number));
    if (const auto* number = std::get_if<float*>(&cell.value)) return m_onLine(cell, WriteNumber(**number));
    if (const auto* numbers = std::get_if<std::vector<int>*>(&cell.value)) return m_onLine(cell, TextOf(**numbers));
    m_onLine(cell, *std::get<bool*>(cell.value) ? "true" : "false");
}

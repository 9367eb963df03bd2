/*
 * Adapts Columns to a callback, so that a search or a check can be a lambda over text.
 */
#pragma once

#include "engine/tables/Columns.h"

#include <functional>

// Visits every column of a row as text.
class Cells final : public Columns
{
public:
    using Columns::Cell;
    using Columns::Place;

    static std::string TextOf(const std::vector<int>& numbers); // "3020;3030"

    explicit Cells(std::function<void(const Cell& cell, const std::string& text)> onLine) : m_onLine(std::move(onLine))
    {
    }

private:
    // The cell is good only during this call: for an enumeration, its value points to a local
    // number.
    void See(const Cell& cell) override;

    std::function<void(const Cell&, const std::string&)> m_onLine;
};

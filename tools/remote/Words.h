#pragma once

#include <string>
#include <string_view>
#include <vector>

// A line of a story, cut into its words; "several words" in quotes are one. What follows an opening brace is one word to
// the end of the line, so that JSON needs no quoting.
struct Words
{
    explicit Words(std::string_view line);

    bool Has(std::size_t i) const { return i < words.size(); }
    const std::string& operator[](std::size_t i) const { return words[i]; }

    std::vector<std::string> words;
};

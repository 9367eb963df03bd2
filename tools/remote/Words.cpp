/*
 * Cuts a command line into words, and checks their number against a usage text that is cut up the
 * same way.
 */
#include "Words.h"

#include "framework/driver/DriverLine.h"

#include <algorithm>

std::vector<std::string> SplitWords(std::string_view line)
{
    constexpr const char* Spaces = " \t\r";
    std::vector<std::string> words;
    for (std::size_t i = 0; (i = line.find_first_not_of(Spaces, i)) != line.npos && line[i] != '#';)
    {
        const bool isQuoted = line[i] == '"';
        std::size_t end = line.size();
        if (isQuoted)
            end = std::min(line.find('"', ++i), end);
        else if (line[i] != '{')
            end = std::min(line.find_first_of(Spaces, i), end);
        words.emplace_back(line.substr(i, end - i));
        // Steps over the closing quote or the space. Past the end of the line, the next search
        // finds nothing and the loop ends.
        i = end + 1;
    }
    return words;
}

void CheckUsage(std::string_view command, std::string_view usage, std::size_t count)
{
    const std::vector<std::string> arguments = SplitWords(usage);
    const std::size_t required =
        std::ranges::count_if(arguments, [](const std::string& word) { return word[0] != '['; });
    // "SEED SECONDS LEVELS well|badly [buys]" takes four or five; a usage ending in "...]" has no
    // upper limit.
    if (count >= required && (count <= arguments.size() || usage.ends_with("...]"))) return;
    throw DriverLine::Mistake("usage: " + std::string(command) + " " + std::string(usage));
}

#include "Words.h"

Words::Words(std::string_view line)
{
    std::size_t i = 0;
    while ((i = line.find_first_not_of(" \t", i)) != line.npos)
    {
        if (line[i] == '#') return;
        std::size_t end = line.size();
        if (line[i] == '"')
        {
            end = std::min(line.find('"', ++i), line.size());
            words.emplace_back(line.substr(i, end - i));
            i = end + 1;
            if (i >= line.size()) return;
            continue;
        }
        if (line[i] != '{') end = std::min(line.find_first_of(" \t", i), line.size());
        words.emplace_back(line.substr(i, end - i));
        i = end;
    }
}

/*
 * Hands out a story's lines one at a time, the inserted ones before those of the input stream.
 * Include reads a whole file through a second Script, fills in the arguments and puts the steps in
 * front of all that is left, so they play where the include stood. Their places are chained, as in
 * "start.txt:12 > shop.txt:3".
 */
#include "Script.h"

#include "Words.h"
#include "engine/base/Folders.h"
#include "framework/driver/DriverLine.h"

#include <filesystem>
#include <fstream>

std::optional<Script::Step> Script::Next()
{
    if (!m_inserted.empty())
    {
        Step step = std::move(m_inserted.front());
        m_inserted.pop_front();
        return step;
    }
    for (std::string text; m_input && std::getline(*m_input, text);)
    {
        // Counted before empty lines are skipped, so that the number fits the file.
        m_lineNumber++;
        if (SplitWords(text).empty()) continue;
        const std::string name = m_file.empty() ? "input" : std::filesystem::path(m_file).filename().string();
        return Step{text.substr(text.find_first_not_of(" \t")), name + ":" + std::to_string(m_lineNumber), m_file};
    }
    return std::nullopt;
}

void Script::Include(const Step& from, const std::string& file, const std::vector<std::string>& arguments)
{
    constexpr int DeepestInclude = 16;
    // Each included step lies one deeper than its include line, so a file that includes itself
    // ends here and not in an endless story.
    if (from.depth >= DeepestInclude) throw DriverLine::Mistake(file + " includes itself");
    std::filesystem::path path = std::filesystem::path(from.file).parent_path() / file;
    if (!is_regular_file(path)) path = std::filesystem::path(Folders::Game("/tests/scenarios")) / file;
    if (!is_regular_file(path)) throw DriverLine::Mistake("there is no file " + file);

    Variables numbered;
    for (std::size_t i = 0; i < arguments.size(); i++) numbered[std::to_string(i + 1)] = arguments[i];
    std::ifstream input(path);
    Script included(input, path);
    std::vector<Step> steps;
    while (const std::optional<Step> step = included.Next())
        steps.push_back({Substitute(step->text, numbered), from.place + " > " + step->place, path, from.depth + 1});
    Insert(steps);
}

std::string Script::Substitute(std::string text, const Variables& variables)
{
    for (const auto& [name, value] : variables)
    {
        const std::string mark = "${" + name + "}";
        // Goes on behind the inserted value, or a value that contains its own mark would be
        // replaced for ever.
        for (std::size_t at = 0; (at = text.find(mark, at)) != text.npos; at += value.size())
            text.replace(at, mark.size(), value);
    }
    return text;
}

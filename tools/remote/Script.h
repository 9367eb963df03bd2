#pragma once

#include <deque>
#include <istream>
#include <map>
#include <optional>
#include <string>
#include <vector>

// The lines that a story has yet to play. It reads no further ahead than it must, so that a person or a program can
// answer what the last line printed.
class Script
{
public:
    struct Step
    {
        std::string text;
        std::string place; // for failures: "start.txt:12"
        std::string file;  // that it stands in
        int depth = 0;     // of includes
    };
    using Variables = std::map<std::string, std::string>;

    Script(std::istream& input, std::string file) : m_input(&input), m_file(std::move(file)) {}
    explicit Script(const std::vector<Step>& steps) { Insert(steps); }

    std::optional<Step> Next(); // skips comments and empty lines
    void Insert(const std::vector<Step>& steps) { m_inserted.insert(m_inserted.begin(), steps.begin(), steps.end()); }
    // Inserts a file, which lies beside the including one or in tests/scenarios/. ${1}, ${2}… in it are the arguments.
    void Include(const Step& from, const std::string& file, const std::vector<std::string>& arguments);

    // Replaces each ${name} that is among the variables.
    static std::string Substitute(std::string text, const Variables& variables);

private:
    std::deque<Step> m_inserted;
    std::istream* m_input = nullptr;
    std::string m_file;
    int m_lineNumber = 0;
};

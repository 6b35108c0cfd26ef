#include "engine/data/Outline.h"

#include <map>
#include <mutex>
#include <set>

#include "engine/base/BeginAnew.h"
#include "engine/base/Log.h"
#include "engine/base/Meaning.h"
#include "engine/data/DataCheck.h"

namespace engine {

namespace {

std::mutex mutex;                                      // the server reads in many threads
std::map<std::string, int, std::less<>> dataProblems;  // by bundle
const BeginAnew noProblems([] { dataProblems.clear(); });

// Words outlive the outline that they come from. A game has some hundred files.
const std::string* KeepFileName(const std::string& file) {
    static std::set<std::string> names;
    std::lock_guard lock(mutex);
    return &*names.insert(file).first;
}

// Reads one line from left to right.
class LineReader {
public:
    LineReader(std::string_view text, const std::string* file, int number)
        : text(text), file(file), number(number) {}

    OutlineLine Read() {
        OutlineLine line;
        line.number = number;
        SkipBlanks();
        if (TakeMark('-')) {
            line.mark = OutlineLine::Mark::Item;
        } else if (TakeMark('+')) {
            line.mark = OutlineLine::Mark::Component;
        }
        OutlineClause clause;
        while (SkipBlanks(), place < text.size()) {
            if (text[place] == ',') {
                ++place;
                Finish(clause, line);
                continue;
            }
            OutlineWord word = ReadWord();
            bool first = line.clauses.empty() && clause.words.empty() && line.name.empty();
            if (first && !word.quoted && word.text.size() > 1 && word.text.ends_with(':')) {
                word.text.pop_back();
                line.name = word.text;
                continue;
            }
            bool speaks = !word.quoted && word.text.size() > 1 && word.text.ends_with(':');
            if (speaks) {
                word.text.pop_back();
            }
            clause.words.push_back(std::move(word));
            if (speaks) {
                clause.words.push_back(ReadRest());
            }
        }
        if (!clause.words.empty()) {
            line.clauses.push_back(std::move(clause));
        }
        return line;
    }

private:
    void SkipBlanks() {
        while (place < text.size() && text[place] == ' ') {
            ++place;
        }
    }

    bool TakeMark(char mark) {
        bool there = text.substr(place, 1) == std::string_view(&mark, 1) &&
                     (place + 1 == text.size() || text[place + 1] == ' ');
        place += there;
        return there;
    }

    void Finish(OutlineClause& clause, OutlineLine& line) {
        if (clause.words.empty()) {
            ReportData(*file, number, "a comma with nothing before it");
            return;
        }
        line.clauses.push_back(std::move(clause));
        clause = {};
    }

    OutlineWord ReadWord() {
        if (text[place] == '"') {
            return ReadQuoted();
        }
        std::size_t end = std::min(text.find_first_of(" ,", place), text.size());
        OutlineWord word{std::string(text.substr(place, end - place)), false, file, number};
        place = end;
        return word;
    }

    // Behind a colon within the line: all of it is one text, commas and quotes included.
    OutlineWord ReadRest() {
        SkipBlanks();
        OutlineWord word{std::string(text.substr(place)), true, file, number};
        place = text.size();
        if (word.text.empty()) {
            ReportData(*file, number, "a text is missing behind the colon");
        }
        return word;
    }

    OutlineWord ReadQuoted() {
        OutlineWord word{"", true, file, number};
        for (++place; place < text.size() && text[place] != '"'; ++place) {
            char letter = text[place];
            if (letter == '\\' && place + 1 < text.size()) {
                letter = text[++place];
                letter = letter == 'n' ? '\n' : letter;
            }
            word.text += letter;
        }
        if (place == text.size()) {
            ReportData(*file, number, "a text without its closing quote");
        } else {
            ++place;
        }
        return word;
    }

    std::string_view text;
    const std::string* file;
    int number;
    std::size_t place = 0;
};

}  // namespace

Outline ParseOutline(std::string_view text, std::string file) {
    Outline outline{std::move(file), {}};
    const std::string* keptName = KeepFileName(outline.file);
    // The lines that are still open, each with its indentation.
    std::vector<std::pair<std::size_t, std::vector<OutlineLine>*>> open{{0, &outline.lines}};
    int number = 0;
    while (!text.empty()) {
        std::size_t end = text.find('\n');
        std::string_view line = text.substr(0, end);
        text.remove_prefix(end == std::string_view::npos ? text.size() : end + 1);
        ++number;
        while (!line.empty() && (line.back() == ' ' || line.back() == '\r')) {
            line.remove_suffix(1);
        }
        std::size_t indent = line.find_first_not_of(' ');
        if (indent == std::string_view::npos || line[indent] == '#') {
            continue;
        }
        if (line[indent] == '\t') {
            ReportData(outline.file, number, "indent with blanks, not with tabs");
        }
        while (open.size() > 1 && indent < open.back().first) {
            open.pop_back();
        }
        if (indent > open.back().first) {
            if (open.back().second->empty() || indent != open.back().first + 2) {
                ReportData(outline.file, number, "indent by two blanks what belongs to a line");
            }
            if (!open.back().second->empty()) {
                open.emplace_back(indent, &open.back().second->back().below);
            }
        }
        open.back().second->push_back(LineReader(line, keptName, number).Read());
    }
    return outline;
}

void ReportData(const std::string& file, int line, const std::string& problem) {
    {
        std::lock_guard lock(mutex);
        ++dataProblems[std::string(SplitName(file).first)];
    }
    Log::Warning("{0}:{1}: {2}", file, line, problem);
}

void ReportData(const OutlineWord& word, const std::string& problem) {
    ReportData(word.file ? *word.file : "a text", word.line, problem);
}

OutlineLine OutlineLine::BehindFirstWord() const {
    OutlineLine rest = *this;
    std::vector<OutlineWord>& first = rest.clauses[0].words;
    first.erase(first.begin());
    if (first.empty()) {
        rest.clauses.erase(rest.clauses.begin());
    }
    return rest;
}

std::string_view OutlineWord::Bundle() const {
    return file ? SplitName(*file).first : "";
}

int CountDataProblems() {
    std::lock_guard lock(mutex);
    int sum = 0;
    for (const auto& [bundle, problems] : dataProblems) {
        sum += problems;
    }
    return sum;
}

int CountDataProblems(std::string_view bundle) {
    std::lock_guard lock(mutex);
    auto found = dataProblems.find(bundle);
    return found == dataProblems.end() ? 0 : found->second;
}

}  // namespace engine

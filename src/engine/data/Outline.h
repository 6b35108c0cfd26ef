#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace engine {

// The text format of every data file that a person writes: scenes, settings, clips, sounds' lists.
//
//     # A comment: a line that begins so.
//     title: Text "Quit.Title", size 700 80       name, kind, then clauses parted by commas
//       + Pulse seconds 2                         what belongs to a line is indented by two blanks
//     prices
//       - booster Hammer, coins 900               one item of a list
//
//     Nora happy: Here I am. Here's the hat.      behind a later colon all is one text
//
// A clause is a word and its values. Values with blanks or commas stand in double quotes; \" and \n
// work inside them.
struct OutlineWord {
    std::string text;
    bool quoted = false;
    // Where it was written: a value that is handed to a part still belongs to its own file.
    const std::string* file = nullptr;
    int line = 0;

    std::string_view Bundle() const;  // empty when its file lies in none
};

struct OutlineClause {
    std::vector<OutlineWord> words;

    const std::string& Key() const { return words.front().text; }
};

struct OutlineLine {
    enum class Mark { None, Item, Component };  // "-" and "+"

    int number = 0;
    Mark mark = Mark::None;
    std::string name;  // before a colon
    std::vector<OutlineClause> clauses;
    std::vector<OutlineLine> below;

    bool Empty() const { return clauses.empty(); }
    // Of "Shake strength 3, seconds 2" all but the first word, with what stands below.
    OutlineLine BehindFirstWord() const;
};

struct Outline {
    std::string file;  // as problems name it
    std::vector<OutlineLine> lines;
};

Outline ParseOutline(std::string_view text, std::string file);

// Says what is wrong in a data file, and where. The game goes on without the faulty piece; the
// check of all data counts these and fails.
void ReportData(const std::string& file, int line, const std::string& problem);
void ReportData(const OutlineWord& word, const std::string& problem);
int CountDataProblems();

}  // namespace engine

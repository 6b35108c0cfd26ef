#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/data/Outline.h"
#include "engine/data/Type.h"

namespace engine {

// A text while some of its lines are written anew. All others stay to the last letter. Each is
// known by the number that it had at first, as an OutlineLine tells it.
class TextLines {
public:
    explicit TextLines(std::string_view text);

    const std::string& Line(int number) const { return lines[number].text; }
    void Replace(int number, std::vector<std::string> anew) { lines[number].now = std::move(anew); }
    // With all that stands below it.
    void Replace(const OutlineLine& line, std::vector<std::string> anew);
    void AddBehind(int number, const std::vector<std::string>& added);  // 0: above the first line
    int Last() const { return static_cast<int>(lines.size()) - 1; }

    std::string Text() const;

private:
    struct OneLine {
        std::string text;
        std::vector<std::string> now;
        std::vector<std::string> behind;
    };
    std::vector<OneLine> lines;
};

// Where a record is told: the lines of its fields, how far they are indented, and the line behind
// which others may come.
struct OutlineBlock {
    const std::vector<OutlineLine>& lines;
    std::string indent;
    int end;
};

// Has a file tell `wanted`, where until now it tells `told`, and changes only lines that say
// something else. What a FieldReader reads, this writes.
void WriteChanges(const Type& type, void* told, void* wanted, const OutlineBlock& block,
                  TextLines& text);

// "10 20": a value as it stands behind its name.
std::string ValueText(const Type& type, void* value);

// The number of the last line that belongs to it.
int LastLineOf(const OutlineLine& line);

}  // namespace engine

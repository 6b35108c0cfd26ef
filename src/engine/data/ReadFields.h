#pragma once

#include <functional>
#include <span>
#include <string>
#include <unordered_set>

#include "engine/base/Meaning.h"
#include "engine/base/Vector.h"
#include "engine/data/Outline.h"
#include "engine/data/Type.h"

namespace engine {

// Fills told fields from the lines of a data file. What it can't read is reported with file and
// line and leaves the field as it was.
class FieldReader {
public:
    using Words = std::span<const OutlineWord>;

    // Finds what a name in the file points at, and offers everything of that name until one fits.
    // It is asked when Finish() runs: by then all that the file makes is there.
    using Take = std::function<bool(Referable* target)>;
    using FindTarget = std::function<bool(const OutlineWord& name, const Type& link, const Take&)>;
    using FindCall = std::function<bool(std::vector<WiredCall>& calls, Words words)>;

    FieldReader(const std::string& file, FindTarget findTarget, FindCall findCall = nullptr)
        : file(file), findTarget(std::move(findTarget)), findCall(std::move(findCall)) {}

    // "colour #ffcc00": false, and nothing reported, when the record has no such field.
    bool ReadClause(const Type& type, void* record, const OutlineClause& clause,
                    const OutlineLine& line);
    // All clauses of a line, and what stands below it.
    void ReadLine(const Type& type, void* record, const OutlineLine& line,
                  std::size_t firstClause = 0);
    void ReadBelow(const Type& type, void* record, const OutlineLine& line);
    // Values alone; a record takes them for its fields in their order: "at 10 20". What remains is
    // for its last one, if that is a list or a record.
    void ReadValue(const Type& type, void* value, Words words, const OutlineLine& line);

    // Has Finish() tell a record that it was read, and report what is wrong with it, at that line.
    void AskForFault(const Type& type, void* record, const OutlineLine& line);

    void Finish();

    void Report(const OutlineLine& line, const std::string& problem) {
        ReportData(file, line.number, problem);
    }

private:
    static bool TakesItems(const Type& type);
    void ReadText(const Type& type, void* value, const OutlineWord& word);
    void ReadRecord(const Type& type, void* value, Words words, const OutlineLine& line);
    bool IsFirst(const void* list, const OutlineLine& line);  // if not, that is reported
    void ReadList(const Type& type, void* value, Words words, const OutlineLine& line);
    void ReadItems(const Type& type, void* value, const OutlineLine& line);
    void ReadItem(const Type& type, void* value, const OutlineLine& line);
    void ReadOwned(const Type& type, void* value, const OutlineLine& line);
    void* MakeOwned(const Type& type, void* value, const OutlineWord& word);

    const std::string& file;
    FindTarget findTarget;
    FindCall findCall;
    std::unordered_set<const void*> filled;  // lists, whose items stay in place until Finish()
    std::vector<std::function<void()>> later;
};

// The name that a word says, with the bundle that is meant by it. What is wrong with it is
// reported.
std::string ReadName(const OutlineWord& word, FindName find);

// A value whose type nobody knows: yes, no, a number, or else a text.
Value ReadAnyValue(const OutlineWord& word);

// "#rrggbb" or "#rrggbbaa"; false when it is none.
bool ParseColour(std::string_view text, Colour& colour);

}  // namespace engine

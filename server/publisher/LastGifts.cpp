#include "server/publisher/LastGifts.h"

#include <set>

#include "engine/base/Files.h"
#include "engine/base/Text.h"
#include "engine/data/Outline.h"
#include "server/Settings.h"

namespace server {

using engine::OutlineLine;

// "- RewardPart" with "- 3" and "- 8" below it: 3 and 8.
static std::set<std::int64_t> NumbersBelow(const OutlineLine& part) {
    std::set<std::int64_t> numbers;
    for (const OutlineLine& line : part.below) {
        if (line.Empty()) {
            continue;
        }
        if (const auto number = engine::ParseNumber<std::int64_t>(line.clauses[0].Key())) {
            numbers.insert(*number);
        } else if (line.clauses[0].Key() == "rewards") {
            numbers.merge(NumbersBelow(line));
        }
    }
    return numbers;
}

// A season tells how many of its goals were reached, all others the goal itself.
static std::int64_t LastGiftBelow(const OutlineLine& line) {
    const std::string part = line.Empty() ? "" : line.clauses[0].Key();
    if (part == "BattlePassPart") {
        return std::ssize(NumbersBelow(line));
    }
    if (part == "RewardPart") {
        const std::set<std::int64_t> goals = NumbersBelow(line);
        return goals.empty() ? 0 : *goals.rbegin();
    }
    for (const OutlineLine& below : line.below) {
        if (const std::int64_t last = LastGiftBelow(below)) {
            return last;
        }
    }
    return 0;
}

std::map<std::string, std::int64_t> LastGifts() {
    std::map<std::string, std::int64_t> gifts;
    for (const auto& file : engine::Files::List(Settings::Get().content / "events", ".asset")) {
        const std::string text = engine::Files::Read(file).value_or("");
        for (const OutlineLine& event : engine::ParseOutline(text, file.filename()).lines) {
            if (const std::int64_t last = LastGiftBelow(event)) {
                gifts[file.stem()] = last;
            }
        }
    }
    return gifts;
}

}  // namespace server

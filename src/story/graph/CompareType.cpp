/*
 * Answers whether a value stands in a given relation to another. Both number overloads go through
 * one template, while strings have a switch of their own that knows only Equal and NotEqual. What
 * neither can answer ends in Refuse().
 */
#include "story/graph/CompareType.h"

#include "engine/base/Log.h"
#include "engine/data/Fields.h"

namespace story {

NAMES(CompareType, Greater, Equal, Less, NotEqual)

static bool Refuse() {
    engine::Log::Error("Wrong CompareType");
    return false;
}

// The value stands left of the sign: Greater holds for 5 and 3, but not for 3 and 3.
template <class Number>
static bool CompareNumbers(CompareType type, Number value, Number to) {
    switch (type) {
        case CompareType::Greater:
            return value > to;
        case CompareType::Equal:
            return value == to;
        case CompareType::Less:
            return value < to;
        case CompareType::NotEqual:
            return value != to;
    }
    // Reached only when the type is none of the four.
    return Refuse();
}

bool CompareTypeUtility::Compare(CompareType type, int value, int to) {
    return CompareNumbers(type, value, to);
}

bool CompareTypeUtility::Compare(CompareType type, float value, float to) {
    return CompareNumbers(type, value, to);
}

bool CompareTypeUtility::Compare(CompareType type, const std::string& value,
                                 const std::string& to) {
    switch (type) {
        case CompareType::Equal:
            return value == to;
        case CompareType::NotEqual:
            return value != to;
        default:
            return Refuse();
    }
}

}  // namespace story

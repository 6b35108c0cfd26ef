/*
 * Puts times into the player's language, fills dialogue texts with what the player has entered,
 * and tests numbers against conditions written as text. The wording comes from the localization,
 * the entered text from GameController. ComplexNumberCompare splits a condition at its commas and
 * has NumberCompare judge the parts; a part that can't be read counts as not met.
 */
#include "game/TextUtils.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "core/localization/TimeFormatManager.h"
#include "core/util/Constants.h"
#include "engine/base/Clock.h"
#include "engine/base/Format.h"
#include "engine/base/Regex.h"
#include "engine/base/Text.h"
#include "engine/scene/Routine.h"
#include "game/GameController.h"

namespace game {

template <class... Values>
static std::string CommonText(const char* key, const Values&... values) {
    return engine::Format(core::Language::Get(key, core::Constants::LOCALIZATION_SHEET_COMMON),
                          values...);
}

// Of a time that is over nothing is left.
std::string TextUtils::SecondsToText(std::int64_t seconds) {
    return core::TimeFormatManager::FormatTime(core::TimeFrom::Days,
                                               std::max<std::int64_t>(seconds, 0));
}

std::string TextUtils::LastVisitToText(std::int64_t seconds) {
    // The division drops the rest: 23 hours are today, 47 hours are 1 day ago.
    return seconds < engine::Clock::Day
               ? CommonText("Time.LastVisitToday")
               : CommonText("Time.LastVisit", seconds / engine::Clock::Day);
}

std::string TextUtils::ReplaceDialogueTextByUserInput(const std::string& text) {
    static const engine::Regex names(R"(%(\w+)%)");
    std::string result;
    std::size_t from = 0;
    // `from` is where the text not yet copied begins. In "Hi %name%!" the match starts at 3 and is
    // 6 long, so "Hi " and the input are appended and `from` becomes 9. Inserted input isn't
    // searched, so percent signs in it stay.
    while (auto match = names.Search(text, from)) {
        result += text.substr(from, match->start - from) + EvaluateUserInput(match->groups[1]);
        from = match->start + match->length;
    }
    return result + text.substr(from);
}

std::string TextUtils::EvaluateUserInput(const std::string& name) {
    std::string input = GameController::GetUserInput(name);
    // Without input the bare name is shown, without its percent signs.
    return input.empty() ? name : input;
}

bool TextUtils::NumberCompare(const std::string& expression, int value) {
    std::size_t blank = expression.find(' ');
    if (blank == expression.npos) {
        return false;
    }
    std::string sign = expression.substr(0, blank);
    std::optional<int> number = engine::ParseNumber<int>(expression.substr(blank + 1));
    // A minus is refused, so "> -5" fits nothing. Neither does " > 5": its first blank is at 0,
    // which leaves the sign empty.
    if (!number || expression[blank + 1] == '-') {
        return false;
    }
    return (sign == ">" && value > *number) || (sign == "<" && value < *number) ||
           (sign == "==" && value == *number) || (sign == "!=" && value != *number) ||
           (sign == "<=" && value <= *number) || (sign == ">=" && value >= *number);
}

bool TextUtils::ComplexNumberCompare(const std::string& expressions, int value) {
    return std::ranges::all_of(engine::Split(expressions, ','), [value](const std::string& each) {
        return NumberCompare(each, value);
    });
}

}  // namespace game

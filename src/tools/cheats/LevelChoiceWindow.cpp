/*
 * Turns what a tester chose in two lists and wrote in a field into a level, and tells whether
 * there is such a level. ChosenLevel reads only the captions and the field, so its result can name
 * a level that doesn't exist until IsThere has looked it up.
 */
#include "tools/cheats/LevelChoiceWindow.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/Text.h"
#include "match3/levels/choice/LevelLoadController.h"

namespace tools {

FIELDS(LevelChoiceWindow, match3TypeText, match3TypeDropDown, match3KeyText, match3KeyDropDown,
       match3LevelInput)

std::optional<game::PlayedLevel> LevelChoiceWindow::ChosenLevel() const {
    // These captions stand for no choice yet. An empty key is among the options, so emptiness
    // couldn't serve as the sign.
    if (match3KeyText->text == "Match3Key" || match3TypeText->text == "Match3Type") {
        return std::nullopt;
    }
    const auto type = engine::ValueNamed<core::Match3Type>(match3TypeText->text);
    if (!type) {
        throw std::invalid_argument(match3TypeText->text + " is no kind of level");
    }
    // A number that can't be read becomes 0, which IsThere turns down.
    return game::PlayedLevel{
        .type = *type,
        .key = match3KeyText->text,
        .number = engine::ParseNumber<int>(match3LevelInput->Text()).value_or(0)};
}

bool LevelChoiceWindow::IsThere(const game::PlayedLevel& level) {
    const auto* line =
        match3::LevelLoadController::GetBalanceGroupByTypeAndKey(level.type, level.key);
    // Of 30 levels, 1 and 30 pass, 0 and 31 don't.
    return line && level.number >= 1 && level.number <= std::ssize(line->levels);
}

void LevelChoiceWindow::Fill(TestDropDown& list, const std::vector<std::string>& options,
                             engine::Label& caption, std::function<void()> chosen) {
    // SetOptions only appends: without this, a second filling would show the old options too.
    list.Clear();
    TestDropDownExtensions::SetOptions(list, options, caption, std::move(chosen));
}

void LevelChoiceWindow::AddOnce(std::vector<std::string>& texts, const std::string& text) {
    if (std::ranges::find(texts, text) == texts.end()) {
        texts.push_back(text);
    }
}

}  // namespace tools

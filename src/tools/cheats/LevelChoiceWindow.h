#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/canvas/TextField.h"
#include "engine/data/FieldText.h"
#include "game/PlayedLevel.h"
#include "tools/cheats/TestDropDown.h"
#include "ui/windows/UIPopupWindow.h"

namespace tools {

// Where testers name a level: by the kind and the key of its line, and by its number.
class LevelChoiceWindow : public ui::UIPopupWindow {
    REFLECTED(ui::UIPopupWindow)

    engine::Ref<engine::Label> match3TypeText;  // each list writes what was chosen into its text
    engine::Ref<TestDropDown> match3TypeDropDown;
    engine::Ref<engine::Label> match3KeyText;
    engine::Ref<TestDropDown> match3KeyDropDown;
    engine::Ref<engine::TextField> match3LevelInput;

protected:
    // Each kind and each key of these lines once, those of tests first.
    template <class Lines>
    void OfferLines(const Lines& lines);

    // None as long as they have still to choose. Throws where that is no kind.
    std::optional<game::PlayedLevel> ChosenLevel() const;
    static bool IsThere(const game::PlayedLevel& level);

    static void Fill(TestDropDown& list, const std::vector<std::string>& options,
                     engine::Label& caption, std::function<void()> chosen = nullptr);

private:
    static void AddOnce(std::vector<std::string>& texts, const std::string& text);
};

template <class Lines>
void LevelChoiceWindow::OfferLines(const Lines& lines) {
    std::vector<std::string> kinds{"Default", "Test"};
    std::vector<std::string> keys{"", "Test"};
    for (const auto& line : lines) {
        AddOnce(kinds, engine::NameOf(line.type));
        AddOnce(keys, line.key);
    }
    Fill(*match3TypeDropDown, kinds, *match3TypeText);
    Fill(*match3KeyDropDown, keys, *match3KeyText);
}

}  // namespace tools

/*
 * Shows the words in the saved CustomData as a list and changes them from there. Writing adds a
 * word and choosing one removes it; both change the saved vector itself, and then Save stores it
 * and builds the list again. The list is only a picture of that vector, so whoever changes the
 * words elsewhere must call UpdateOptions to see it.
 */
#include <algorithm>

#include "engine/canvas/TextField.h"
#include "game/GameController.h"
#include "game/save/CustomData.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"
#include "tools/cheats/TestDropDown.h"

namespace tools {

// The words that the story has set. Choosing one takes it back.
class TestCustomDataDropdown : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> lastSelected;
    engine::Ref<TestDropDown> eventsDropDown;
    engine::Ref<engine::TextField> input;  // of what is added

    void WhenEnabled() override { UpdateOptions(); }
    void UpdateOptions();
    void AddData(std::string data);
    void RemoveData(std::string data);

private:
    void Save();
};

FIELDS(TestCustomDataDropdown, lastSelected, eventsDropDown, input)
METHODS(TestCustomDataDropdown, AddData)

void TestCustomDataDropdown::UpdateOptions() {
    // Until the progress is loaded the list stays as it is; the next enabling tries again.
    if (game::GameController::IsProgressLoaded()) {
        eventsDropDown->Clear();
        TestDropDownExtensions::SetOptions(*eventsDropDown, game::Saved<game::CustomData>().s,
                                           *lastSelected,
                                           [this] { RemoveData(lastSelected->text); });
    }
}

// Whoever leaves the field has finished, whether they wrote anything or not.
void TestCustomDataDropdown::AddData(std::string data) {
    if (!data.empty()) {
        // Duplicates aren't looked for: a word that is there already stands there twice
        // afterwards.
        game::Saved<game::CustomData>().s.push_back(std::move(data));
        input->SetText("");
        Save();
    }
}

void TestCustomDataDropdown::RemoveData(std::string data) {
    std::vector<std::string>& all = game::Saved<game::CustomData>().s;
    // Only the first match goes: of a, b, a there remain b, a. A word that isn't found changes
    // nothing.
    if (auto first = std::ranges::find(all, data); first != all.end()) {
        all.erase(first);
    }
    Save();
}

void TestCustomDataDropdown::Save() {
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
    // Comes after the change, so that the list shows the words as they are now.
    UpdateOptions();
}

}  // namespace tools

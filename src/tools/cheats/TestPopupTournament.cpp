#include <cmath>

#include "engine/base/Format.h"
#include "events/EventController.h"
#include "events/tournaments/TournamentEventItem.h"
#include "tools/cheats/TestPopup.h"
#include "ui/windows/UIMainController.h"

namespace tools {

using engine::Format;

METHODS(TestPopup, UpdateTestData, UseTestDataLB, UpdateMinePosSliderValue,
        UpdateLastPosSliderValue)

// An event that runs has a copy of the window, which goes by another name than its file.
static events::UITournamentPopup* WindowOf(const std::string& file) {
    for (auto* event :
         events::EventController::Instance()->GetEvents<events::TournamentEventItem>()) {
        if (event->popupName == file) {
            return dynamic_cast<events::UITournamentPopup*>(event->GetSpecialEventPopup());
        }
    }
    return ui::UIMainController::FindWindow<events::UITournamentPopup>(file);
}

void TestPopup::UpdateTestData() {
    auto* window =
        tournamentDropdown->Chosen() == 0 ? nullptr : WindowOf(tournamentDropdown->ChosenText());
    tournamentSettings->SetActive(window != nullptr);
    if (window) {
        _selectedTournamentWindow = window;
        tournamentToggle->SetOn(window->useTestData);
        tournamentMinePosSlider->SetValue(static_cast<float>(window->minePos));
        tournamentLastPosSlider->SetValue(static_cast<float>(window->lastPos));
    }
}

void TestPopup::UseTestDataLB() {
    _selectedTournamentWindow->useTestData = tournamentToggle->IsOn();
}

void TestPopup::UpdateMinePosSliderValue() {
    minePosText->SetText(Format("minePos {0}", tournamentMinePosSlider->Value()));
    _selectedTournamentWindow->minePos =
        static_cast<int>(std::floor(tournamentMinePosSlider->Value()));
}

void TestPopup::UpdateLastPosSliderValue() {
    lastPosText->SetText(Format("lastPos {0}", tournamentLastPosSlider->Value()));
    _selectedTournamentWindow->lastPos =
        static_cast<int>(std::floor(tournamentLastPosSlider->Value()));
}

}  // namespace tools

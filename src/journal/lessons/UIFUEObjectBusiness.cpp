#include "journal/lessons/JournalTutorial.h"
#include "park/stalls/BuildManager.h"
#include "shop/stalls/UIBusinessItem.h"

namespace journal {

using park::BuildManager;

// Where stalls come from, and what they are for.
class UIFUEObjectBusiness : public JournalTutorial {
    REFLECTED(JournalTutorial)

    void OnJournalButtonClick() {
        BuildManager::Instance()->available = true;
        OpenJournalFor("Stalls");
    }

    void OnBusinessTabClick() {
        OpenPage("Stalls");
        const auto* first =
            FindCard<shop::UIBusinessItem>("Stalls", [](const auto&) { return true; });
        ShowNext(first ? &first->Object() : nullptr);
    }

    // A scene may have brought it already. Else it is placed, and he sees where.
    void OnChoiseBusinessClick() {
        constexpr int FirstPlace = 1;
        CloseFue();
        BuildManager& stalls = *BuildManager::Instance();
        park::BusinessItem& first = *stalls.items.front();
        if (!first.IsBuilt()) {
            _journalWindow->CloseWindow();
            stalls.ForceBuild(first, FirstPlace);
            BuildManager::ShowPlace(*stalls.FindBuildZoneByID(FirstPlace));
        }
    }
};

FIELDS(UIFUEObjectBusiness)
METHODS(UIFUEObjectBusiness, OnJournalButtonClick, OnBusinessTabClick, OnChoiseBusinessClick)

}  // namespace journal

#include "journal/lessons/JournalTutorial.h"
#include "park/stalls/BuildManager.h"
#include "shop/stalls/UIBusinessItem.h"

namespace journal {

// A stall becomes better by levels that are won for it.
class UIFUEObjectUpgradeBusiness : public JournalTutorial {
    REFLECTED(JournalTutorial)

    std::string itemName;
    engine::Ref<shop::UIBusinessItem> uiItem;

    void OnOpenJournal() { OpenJournalFor("Stalls"); }

    void OnShowUpgradeProgress() {
        OpenPage("Stalls");
        park::BuildManager::Instance()->upgradeFUEWatched = true;
        uiItem = FindCard<shop::UIBusinessItem>("Stalls", [this](const auto& card) {
            return card.Origin()->id == itemName && card.playButton->IsActive();
        });
        ShowNext(uiItem ? uiItem->playButton.Get() : nullptr, uiItem);
    }

    void OnPlayAction() {
        CloseFue();
        if (uiItem) {
            uiItem->OnPlayButtonClick();
        }
    }
};

FIELDS(UIFUEObjectUpgradeBusiness, itemName)
METHODS(UIFUEObjectUpgradeBusiness, OnOpenJournal, OnShowUpgradeProgress, OnPlayAction)

}  // namespace journal

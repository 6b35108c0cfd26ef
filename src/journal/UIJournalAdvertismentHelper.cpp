#include <limits>

#include "game/ads/AdvertisementManager.h"
#include "journal/UIQuestJournalWindow.h"

namespace journal {

using game::AdvertisementManager;

// Offers something for a video, below all that there is to do.
class UIJournalAdvertismentHelper : public UIBaseJournalHelper {
    REFLECTED(UIBaseJournalHelper)

    std::string placement;

    void UpdateConditions() override { UpdateHelper(); }
    void UpdateHelper() override {
        const AdvertisementManager* videos = AdvertisementManager::Instance();
        if (videos && videos->IsReady(placement)) {
            Open();
        } else {
            Close();
        }
    }
    void Close() override { Object().SetActive(false); }
    void Open() override {
        Object().SetSiblingIndex(std::numeric_limits<int>::max());
        Object().SetActive(true);
    }

    // What it brings is shown over the park.
    void OnPlay() {
        AdvertisementManager::Instance()->Show(placement);
        Close();
        JournalWindow().CloseWindow();
    }
};

FIELDS(UIJournalAdvertismentHelper, placement)
METHODS(UIJournalAdvertismentHelper, OnPlay)

}  // namespace journal

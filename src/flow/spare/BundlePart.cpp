#include "events/BaseEventPart.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/ProgressData.h"

namespace flow {

// Has the bundles of a live event loaded at each start, as long as the event runs.
class BundlePart : public events::BaseEventPart {
    REFLECTED(events::BaseEventPart)
    std::vector<std::string> bundles;

    void OnInit() override {}
    void StartEvent() override { Tell(&game::ProgressData::AddAdditionalBundle); }
    void EndEvent() override { Tell(&game::ProgressData::RemoveAdditionalBundle); }

private:
    void Tell(void (game::ProgressData::*method)(const std::string&)) {
        game::LocalStorage& storage = game::DeviceSaves();
        if (std::shared_ptr<game::SaveUserData> save = storage.CachedUserProgress) {
            for (const std::string& name : bundles) {
                (save->progressData.*method)(name);
            }
        }
    }
};

FIELDS(BundlePart, bundles)

}  // namespace flow

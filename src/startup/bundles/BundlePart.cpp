#include "core/save/GlobalStorageController.h"
#include "events/BaseEventPart.h"

namespace startup {

// Has the bundles of a live event loaded at each start, as long as the event runs.
class BundlePart : public events::BaseEventPart {
    REFLECTED(events::BaseEventPart)
    std::vector<std::string> bundles;

    void OnInit() override {}
    void StartEvent() override { Tell(&core::ProgressData::AddAdditionalBundle); }
    void EndEvent() override { Tell(&core::ProgressData::RemoveAdditionalBundle); }

private:
    void Tell(void (core::ProgressData::*method)(const std::string&)) {
        core::LocalStorage& storage = core::GlobalStorageController::Instance().LocalStorage();
        if (std::shared_ptr<core::SaveUserData> save = storage.CachedUserProgress) {
            for (const std::string& name : bundles) {
                (save->progressData.*method)(name);
            }
        }
    }
};

FIELDS(BundlePart, bundles)

}  // namespace startup

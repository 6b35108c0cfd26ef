#include "assets/bundles/BundleCondition.h"
#include "events/EventController.h"

namespace events {

// Whether a bundle is there. As soon as it has been downloaded, it starts a live event.
class BundleEventCondition : public assets::BundleCondition {
    REFLECTED(assets::BundleCondition)
    std::string eventName;
    bool runAfterDownload = false;

protected:
    void OnBundleLoaded() override {
        if (runAfterDownload) {
            EventController::Instance()->StartEventByKey(eventName);
        }
    }
};

FIELDS(BundleEventCondition, eventName, runAfterDownload)

}  // namespace events

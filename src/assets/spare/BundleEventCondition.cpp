#include "assets/bundles/BundleCondition.h"

namespace assets {

// Starts a live event as soon as its bundle has been downloaded.
class BundleEventCondition : public BundleCondition {
    REFLECTED(BundleCondition)
    std::string eventName;
    bool runAfterDownload = false;

protected:
    void OnBundleLoaded() override {
        // Awaits EventController: if runAfterDownload, start the event of that name here.
    }
};

FIELDS(BundleEventCondition, eventName, runAfterDownload)

}  // namespace assets

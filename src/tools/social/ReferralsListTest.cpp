#include "engine/data/Fields.h"
#include "engine/scene/Component.h"
#include "events/referrals/ReferralsController.h"
#include "sdk/modules/RefferalsManager.h"

namespace tools {

using engine::Log;
using sdk::RefferalsManager;
using Reply = sdk::CoreServer::Reply;

// Tries by hand who has invited whom; its methods hang on a test scene's buttons.
class ReferralsListTest : public engine::Component {
    REFLECTED(engine::Component)

    void Init(std::string userId) {
        RefferalsManager::Init(userId, [](const std::string& id) {
            Log::Error("OnInitRefferalsManager {0}", id);
            RefferalsManager::MakeMyselfReferralTo(id, [](const Reply&) {});
        });
    }
    void RemoveReferrer(std::string id) {
        RefferalsManager::RemoveReferral(id, [](const Reply&) {});
        Log::Info("Removed {0}", id);
    }
    void GetReferralList() {
        events::ReferralsController::Instance().LoadReferralsRequest(nullptr);
    }
};

FIELDS(ReferralsListTest)
METHODS(ReferralsListTest, Init, RemoveReferrer, GetReferralList)

}  // namespace tools

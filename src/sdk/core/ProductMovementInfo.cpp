#include "sdk/core/ProductMovementInfo.h"

namespace sdk {

CustomParams ProductMovementInfo::toCustomParams() const {
    CustomParams params;
    params.PutString("ProductType", ProductType);
    params.PutLong("ProductAmount", ProductAmount);
    params.PutLong("ProductBalance", ProductBalance);
    params.PutString("Action", Action);
    params.PutString("TriggerId", TriggerId);
    params.PutString("TriggerSourceId", TriggerSourceId);
    params.PutLong("UserCost", UserCost);
    params.PutInt("LevelId", LevelId);
    params.PutInt("BundleVer", BundleVersion);
    params.PutBool("IsDepositorClient", IsDepositorClient);
    if (SecondaryLevelId != Unset) {
        params.PutInt("SecondaryLevelId", SecondaryLevelId);
    }
    return params;
}

}  // namespace sdk

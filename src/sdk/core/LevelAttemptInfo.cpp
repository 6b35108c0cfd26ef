#include "sdk/core/LevelAttemptInfo.h"

#include "engine/base/Format.h"

namespace sdk {

static void PutDefault(CustomParams& params, const std::string& key, int value) {
    if (value != LevelAttemptInfo::Unset) {
        params.PutInt(key, value);
    }
}

// "Goal1", "Goal2" and so on.
template <std::size_t Count>
static void PutNumbered(CustomParams& params, const char* key,
                        const std::array<int, Count>& values) {
    for (std::size_t i = 0; i < Count; ++i) {
        PutDefault(params, engine::Format("{0}{1}", key, i + 1), values[i]);
    }
}

CustomParams LevelAttemptInfo::toCustomParams() const {
    CustomParams params;
    params.PutInt("BundleVer", BundleVersion);
    params.PutString("ABGroup", ABGroup);
    params.PutBool("IsTutorial", IsTutorial);
    params.PutInt("TypeId", TypeId);
    params.PutInt("LevelId", LevelId);
    PutNumbered(params, "Goal", Goals);
    PutNumbered(params, "TilesRec", TilesRec);
    params.PutInt("StepsLim", StepsLim);
    params.PutBool("Completed", Completed);
    params.PutInt("AddSteps", AddSteps);
    params.PutInt("BoostsOnLvl", BoostsOnLvl);
    params.PutInt("BoostsBeforeLvl", BoostsBeforeLvl);
    params.PutInt("UnusedSteps", UnusedSteps);
    params.PutInt("GoldValue", GoldValue);
    params.PutInt("CoinsSpent", CoinsSpent);
    params.PutBool("NewDepositor", NewDepositor);
    params.PutDouble("Gross", Gross);
    params.PutInt("CompletedType", CompletedType);

    PutDefault(params, "LevelVer", LevelVer);
    constexpr std::int64_t ThreeDays = 259200;  // an earlier one was never set
    if (LevelVerDateInUnixTime > ThreeDays) {
        params.PutLong("LevelVerDate", LevelVerDateInUnixTime);
    }
    PutDefault(params, "Crown", Crown);
    PutDefault(params, "IsDepositorClient", depositorClient);
    PutNumbered(params, "BeforeLvlBooster", BeforeLvlBoosters);
    PutNumbered(params, "OnLvlBooster", OnLvlBoosters);
    PutNumbered(params, "EventAvailable", EventAvailable);
    return params;
}

}  // namespace sdk

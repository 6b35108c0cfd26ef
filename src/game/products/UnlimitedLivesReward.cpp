#include "game/products/UnlimitedLivesReward.h"

#include "analytics/AnalyticsConstants.h"
#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "game/Lives.h"

namespace game {

using analytics::AnalyticsConstants;

void UnlimitedLivesReward::ReceiveReward() {
    Lives::Instance()->UseInfinityLives(GetAmount());
}

std::pair<int, std::string> UnlimitedLivesReward::GetProduct() const {
    return {AnalyticsConstants::GS_PRODUCT_LIVES_ID, AnalyticsConstants::GS_PRODUCT_INFINITY_LIVES};
}

std::pair<int, int> UnlimitedLivesReward::GetProductBalance() const {
    return {AnalyticsConstants::GS_PRODUCT_LIVES_ID,
            static_cast<int>(Lives::Instance()->GetInfinityLivesTimeLeft())};
}

std::string UnlimitedLivesReward::GetLeftTime(int seconds) {
    if (seconds < 0) {
        return "";
    }
    auto text = [](const char* key, int value) {
        return engine::Format(core::Language::Get(key, "Common"), value);
    };
    int hours = seconds / 3600;
    int minutes = seconds / 60 % 60;
    if (hours == 0) {
        return text("TimerFormat.OnlyMinutes", minutes);
    }
    std::string time = text("TimerFormat.OnlyHours", hours);
    return minutes == 0 ? time : time + " " + text("TimerFormat.OnlyMinutes", minutes);
}

}  // namespace game

#include "park/stalls/DailyBusinessItem.h"

#include "core/localization/Language.h"
#include "core/util/DateTimeUtils.h"
#include "park/stalls/BusinessConstants.h"

namespace park {

FIELDS(DailyBusinessItem, maxCount)
FIELDS(DailyCurrencyBusiness, incomeCurrencyType, income)
FIELDS(DailyActionBusiness)
FIELDS(RouletteDailyActionBusiness)

static std::string Text(const char* key) {
    return core::Language::Get(key, BusinessConstants::SHEET_BUSINESS);
}

static int DayOfMonth() {
    auto day = std::chrono::floor<std::chrono::days>(core::DateTimeUtils::GetLocalDateTime());
    return static_cast<int>(static_cast<unsigned>(std::chrono::year_month_day(day).day()));
}

bool DailyBusinessItem::Ready() {
    if (int today = DayOfMonth(); today != Day) {
        Day = today;
        Counter = 0;
    }
    return Counter < maxCount;
}

void DailyCurrencyBusiness::GetIncome() {
    if (Ready()) {
        ++Counter;
        SetActiveCloud(false);
        Pay(incomeCurrencyType, ForLevel(income));
    }
}

void DailyCurrencyBusiness::Action() {
    GetIncome();
    BusinessItem::Action();
}

std::string DailyCurrencyBusiness::GetCloudInfo() {
    return Ready() ? std::to_string(ForLevel(income)) : Text(BusinessConstants::KEY_NOT_READY);
}

std::string RouletteDailyActionBusiness::GetCloudInfo() {
    return Text(Ready() ? BusinessConstants::KEY_READY : BusinessConstants::KEY_NOT_READY);
}

}  // namespace park

#include "park/stalls/TimedCurrencyBusiness.h"

#include "core/localization/Language.h"
#include "park/stalls/BusinessConstants.h"

namespace park {

FIELDS(TimedCurrencyBusiness, incomeCurrencyType, income)

void TimedCurrencyBusiness::GetIncome() {
    if (Ready()) {
        Restart();
        SetActiveCloud(false);
        Pay(incomeCurrencyType, ForLevel(income));
    }
}

void TimedCurrencyBusiness::Action() {
    GetIncome();
    BusinessItem::Action();
}

std::string TimedCurrencyBusiness::GetCloudInfo() {
    return Ready() ? GetStoreText()
                   : core::Language::Get(BusinessConstants::KEY_NOT_READY,
                                         BusinessConstants::SHEET_BUSINESS);
}

}  // namespace park

#include "account/SaveRequest.h"

namespace account {

FIELDS(SaveRequest, payments, lang, previous)

std::string SaveRequest::ToString() const {
    std::string others = net::JSONUtilityData::ToString();
    return "{\"state\":" + (text ? *text : state->ToString()) + "," + others.substr(1);
}

}  // namespace account

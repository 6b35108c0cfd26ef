#include "account/ValidationResponse.h"

namespace account {

FIELDS(DepositDTO, platform, receipt, gold, iso, amount, clientTime)
FIELDS(ValidationResponse::ValidationData::DepositDTO, d, i, ii, g, c, v)
FIELDS(ValidationResponse::ValidationData, id, test, deposits)
FIELDS(ValidationResponse, data)

ValidationResult ValidationResponse::Result() const {
    if (Status() == net::GameServerResponseStatus::Ok) {
        return !hasData    ? ValidationResult::Failed
               : data.test ? ValidationResult::SuccessTest
                           : ValidationResult::Success;
    }
    bool isRefused = Status() == net::GameServerResponseStatus::GameError &&
                     code == net::GameServerResponseStatuses::INVALID_SIGNATURE_ERROR;
    return isRefused ? ValidationResult::Failed : ValidationResult::Error;
}

}  // namespace account

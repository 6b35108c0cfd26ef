/*
 * Turns the server's answer about a payment into a verdict. Failed is a definite no: a refused
 * signature, or an Ok that brings no data. Error stands for the remaining trouble, which says
 * nothing about the payment itself.
 */
#include "net/gameserver/ValidationResponse.h"

namespace net {

FIELDS(DepositDTO, platform, receipt, gold, iso, amount, clientTime)
FIELDS(ValidationResponse::ValidationData::DepositDTO, d, i, ii, g, c, v)
FIELDS(ValidationResponse::ValidationData, id, test, deposits)
FIELDS(ValidationResponse, data)

ValidationResult ValidationResponse::Result() const {
    if (Status() == GameServerResponseStatus::Ok) {
        // hasData is asked first, because without data the test flag would merely be its default.
        return !hasData    ? ValidationResult::Failed
               : data.test ? ValidationResult::SuccessTest
                           : ValidationResult::Success;
    }
    bool isRefused = Status() == GameServerResponseStatus::GameError &&
                     code == GameServerResponseStatuses::INVALID_SIGNATURE_ERROR;
    return isRefused ? ValidationResult::Failed : ValidationResult::Error;
}

}  // namespace net

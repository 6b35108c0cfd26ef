#include "account/CheckResponse.h"

namespace account {

FIELDS(CheckResponse::PaymentsData::PaymentItem, product, quantity)
FIELDS(CheckResponse::PaymentsData, status, id, isNewPayment, test, items)
FIELDS(CheckResponse::CheckData, requests, gifts, payments, ts)
FIELDS(CheckResponse, data)

}  // namespace account

#pragma once

namespace sdk {

enum class ValidatePurchaseStatus { NotValid, Valid, ValidAlreadySent };

}  // namespace sdk

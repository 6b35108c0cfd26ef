#pragma once

#include <string>

#include "sdk/kit/LocalizationManager.h"
#include "sdk/support/SupportConstants.h"

namespace sdk {

// A text of the support desk, in the player's language.
inline std::string DeskText(const std::string& key) {
    return LocalizationManager::Instance().GetText(key, SupportConstants::SUPPORT_SHEET);
}

}  // namespace sdk

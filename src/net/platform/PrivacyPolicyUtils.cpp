#include "net/platform/PrivacyPolicyUtils.h"

#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "engine/base/Device.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "net/platform/MainNativeController.h"
#include "settings/DeploymentSettings.h"

namespace net {

using core::Constants;
namespace Preferences = engine::Preferences;

static std::string PolicyText(const char* key) {
    return core::Language::Get(key, Constants::LOCALIZATION_SHEET_PREDEF);
}

bool PrivacyPolicyUtils::HasPrivacyPolicyKey() {
    return Preferences::Has(Constants::PLAYER_PREFS_IS_PRIVACY_POLICY_SHOWN);
}

bool PrivacyPolicyUtils::IsPrivacyPolicyShown() {
    return Preferences::GetWhole(Constants::PLAYER_PREFS_IS_PRIVACY_POLICY_SHOWN) == 1;
}

void PrivacyPolicyUtils::SetIsPrivacyPolicyShown(bool shown) {
    Preferences::SetWhole(Constants::PLAYER_PREFS_IS_PRIVACY_POLICY_SHOWN, shown);
    Preferences::Flush();
}

std::string PrivacyPolicyUtils::PackingLink(const std::string& linkWord, const std::string& url) {
    return "<a href='" + url + "'>" + linkWord + "</a>";
}

void PrivacyPolicyUtils::TryShowPrivacyPolicy(std::function<void()> callbackOnShowen,
                                              bool isNewUser) {
    if (IsPrivacyPolicyShown()) {
        callbackOnShowen();
        return;
    }
    auto text = [isNewUser](const char* forNew, const char* forOld) {
        return PolicyText(isNewUser ? forNew : forOld);
    };
    const std::string& page = settings::DeploymentSettings::Get().privacyPolicyLink;
    std::string privacy = text(Constants::LOCALIZATION_KEY_PRIVACY_LINK_WORD_NEW_USER,
                               Constants::LOCALIZATION_KEY_PRIVACY_LINK_WORD_OLD_USER);
    std::string cookies = PolicyText(Constants::LOCALIZATION_KEY_PRIVACY_LINK_WORD1_OLD_USER);
    std::string body = engine::Format(text(Constants::LOCALIZATION_KEY_PRIVACY_BODY_NEW_USER,
                                           Constants::LOCALIZATION_KEY_PRIVACY_BODY_OLD_USER),
                                      PackingLink(privacy, page), PackingLink(cookies, page));
    ShowPrivacyPolicy(text(Constants::LOCALIZATION_KEY_PRIVACY_TITLE_NEW_USER,
                           Constants::LOCALIZATION_KEY_PRIVACY_TITLE_OLD_USER),
                      body,
                      text(Constants::LOCALIZATION_KEY_PRIVACY_BUTTON_NEW_USER,
                           Constants::LOCALIZATION_KEY_PRIVACY_BUTTON_OLD_USER),
                      std::move(callbackOnShowen));
}

void PrivacyPolicyUtils::ShowPrivacyPolicy(const std::string& title, const std::string& body,
                                           const std::string& secondButton,
                                           std::function<void()> callbackOnShowen) {
    engine::Log::Info("Show Privacy policy");
    auto answered = [=](int button) {
        if (button == MainNativeController::FirstButton) {
            SetIsPrivacyPolicyShown(true);
            callbackOnShowen();
        } else {
            engine::Device::OpenLink(settings::DeploymentSettings::Get().privacyPolicyLink);
            ShowPrivacyPolicy(title, body, secondButton, callbackOnShowen);
        }
    };
    MainNativeController::ShowDialog(title, body,
                                     PolicyText(Constants::LOCALIZATION_KEY_PRIVACY_MORE_BUTTON),
                                     secondButton, answered);
}

}  // namespace net

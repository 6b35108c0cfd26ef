/*
 * Gathers texts about the device, the player and the game, and opens mails and links through the
 * device. The getters read their source anew at each call and keep nothing. GetReportIssueMail()
 * builds its text from them, and SendEmail() takes such a text unescaped, since it does the
 * escaping itself.
 */
#include "net/platform/AppUtils.h"

#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/base/Crypto.h"
#include "engine/base/Device.h"
#include "engine/base/Preferences.h"
#include "engine/base/Regex.h"
#include "engine/base/Text.h"
#include "engine/data/FieldText.h"
#include "engine/draw/Display.h"
#include "net/platform/AndroidUtils.h"
#include "settings/GeneralSettings.h"

namespace net {

using engine::Device;
using engine::Format;

std::string AppUtils::GetDeviceId() {
    return Device::Id();
}

std::string AppUtils::GetDeviceModel() {
    return Device::Model();
}

std::string AppUtils::GetOperatingSystem() {
    return Device::System();
}

std::string AppUtils::GetMobileOSVersion() {
    // The first number with a dot counts, wherever it stands: "iOS 16.4.1" gives "16.4.1", while
    // "Windows 11" has none and is returned whole.
    static const engine::Regex version(R"(\d+\.\d+(\.\d+)?)");
    std::string system = GetOperatingSystem();
    auto match = version.Search(system);
    return match ? match->groups[0] : system;
}

std::string AppUtils::GetRam() {
    return Format("{0}MB", Device::Memory());
}

std::string AppUtils::GetScreenResolutionString() {
    engine::Vec2 size = engine::Display::Size();
    // The casts cut off fractions, so 1080.5 by 2400 becomes "1080 x 2400".
    return Format("{0} x {1}", static_cast<int>(size.x), static_cast<int>(size.y));
}

std::string AppUtils::GetGameVersion() {
    return core::Settings::Get<settings::GeneralSettings>().GetVersionText();
}

std::string AppUtils::GetLanguageCode() {
    // The code is the name of the language's enum value in lower case. Renaming such a value
    // therefore changes what is given out here.
    return engine::Lower(engine::NameOf(core::Language::CurrentLanguage()));
}

std::string AppUtils::GetActualUserId() {
    const core::Environment environment =
        core::Settings::Get<settings::GeneralSettings>().environment;
    // The key depends on the environment, so switching that can lead to another id on the same
    // device.
    return engine::Preferences::GetText(core::Constants::GetKeyGameId(environment));
}

std::string AppUtils::GetAdvertisingId() {
    return AndroidUtils::GetAdvertisingId();
}

std::string AppUtils::GetInstallReferrer() {
    return AndroidUtils::GetInstallReferrer();
}

std::int64_t AppUtils::GetCurrentUnixTimestampMillis() {
    return core::DateTimeUtils::GetCurrentTimeInMs();
}

// --- mail and links

std::string AppUtils::GetReportIssueMail(int coins, core::Match3Type match3Type,
                                         const std::string& match3Key, int level,
                                         const std::string& project, const std::string& issue) {
    std::string kind = engine::FieldText(engine::TypeOf<core::Match3Type>(), &match3Type);
    std::string text =
        core::Language::Get("Mail.ReportIssue.Text2", core::Constants::LOCALIZATION_SHEET_COMMON);
    // The translated text refers to these by position: {0} is the user's id, {6} the coins, {7}
    // the level with its type and key, {8} the project and {9} the issue. Moving or inserting an
    // argument would shift what the translations show.
    return Format(text, GetActualUserId(), GetOperatingSystem(), GetDeviceModel(), GetGameVersion(),
                  GetRam(), GetAdvertisingId(), coins,
                  Format("{0},Type={1},Key={2}", level, kind, match3Key), project, issue);
}

void AppUtils::SendEmail(const std::string& email, const std::string& subject,
                         const std::string& body) {
    // An "&" in the subject or the body would otherwise end that part of the link early. The
    // address goes in as it is, so it has to be one that needs no escaping.
    Device::OpenLink(
        Format("mailto:{0}?subject={1}&body={2}", email, EscapeURL(subject), EscapeURL(body)));
}

std::string AppUtils::EscapeURL(const std::string& text) {
    constexpr std::string_view plain =
        "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789-_.";
    std::string escaped;
    for (char letter : text) {
        // This goes byte by byte, so a letter that takes several bytes in UTF-8 becomes several
        // escapes: a space gives "%20" and "é" gives "%C3%A9". It must run once per text, as a
        // second pass would turn "%20" into "%2520".
        escaped += plain.find(letter) != plain.npos
                       ? std::string(1, letter)
                       : "%" + engine::Upper(engine::Crypto::Hex({&letter, 1}));
    }
    return escaped;
}

void AppUtils::OpenLinkInNewTab(const std::string& url) {
    Device::OpenLink(url);
}

}  // namespace net

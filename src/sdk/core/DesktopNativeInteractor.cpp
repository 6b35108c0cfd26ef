#include "sdk/core/DesktopNativeInteractor.h"

#include <filesystem>
#include <fstream>

#include "core/util/SavedTime.h"
#include "engine/base/Clock.h"
#include "engine/base/Crypto.h"
#include "engine/base/Device.h"
#include "engine/base/Preferences.h"
#include "engine/base/Text.h"
#include "engine/draw/Display.h"
#include "sdk/core/CoreInteractor.h"
#include "sdk/core/EventNames.h"

namespace sdk {

using engine::Device;
using engine::Json;

static std::filesystem::path EventFile() {
    const std::filesystem::path folder = engine::Preferences::Folder();
    return folder.empty() ? folder : folder / "korvane/events.txt";
}

DesktopNativeInteractor::DesktopNativeInteractor() : events(EventFile()) {}

void DesktopNativeInteractor::InitSDK(std::int16_t appId, bool isAutoSessionManagementEnable,
                                      const std::string& pluginVersion,
                                      const std::string& clientVersion,
                                      const std::string& gpuName) {
    gpu = gpuName;
    EditorNativeInteractor::InitSDK(appId, isAutoSessionManagementEnable, pluginVersion,
                                    clientVersion, gpuName);
}

// --- sessions

// The end of the last one waits among the events: whoever is back in time takes it back, also after
// a restart.
void DesktopNativeInteractor::StartSession() {
    if (!sessionId.empty() || GetCurrentToken().empty()) {
        return;
    }
    sessionToken = GetCurrentToken();
    const auto ended = events.Held();
    if (ended && ended->event["currentToken"].Text() == GetCurrentToken()) {
        sessionId = ended->event["eventJson"]["coreData"]["sessionId"].Text();
        sessionStart = ended->event["sessionStart"].Whole();
        events.Remove(ended->order);
        return;
    }
    sessionId = engine::Crypto::NewSecret();
    sessionStart = engine::Clock::Now();
    events.Add(Describe(EventNames::SESSION_STARTED, Json(), GetCurrentToken()));
}

void DesktopNativeInteractor::FinishSession(bool isInterSessionTimerDisabled) {
    if (sessionId.empty()) {
        return;
    }
    const std::int64_t now = engine::Clock::Now();
    const std::int64_t duration = core::SavedTime::Since(sessionStart);
    const Json data = Json::Object({{"intParams", Json::Object({{"duration", duration}})}});
    Json event = Describe(EventNames::SESSION_FINISHED, data, sessionToken);
    event.Set("sessionStart", sessionStart);
    events.Add(event, isInterSessionTimerDisabled ? 0 : now + interSessionTime);
    events.Finish();  // the player may leave for good
    sessionId.clear();
}

// --- events

Json DesktopNativeInteractor::Describe(const std::string& eventName, Json eventData,
                                       const std::string& token) const {
    const Json systemData = Json::Object({{"deviceModel", GetDeviceModel()},
                                          {"osVersion", GetOsVersion()},
                                          {"platform", platform},
                                          {"ram", GetDeviceRam()},
                                          {"gpu", gpu},
                                          {"locale", GetLocale()}});
    const Json coreData = Json::Object({{"appId", GetAppId()},
                                        {"clientVersion", GetClientVersion()},
                                        {"pluginVersion", GetPluginVersion()},
                                        {"installUid", GetInstallUid()},
                                        {"sessionId", sessionId},
                                        {"gameUserId", GetGameUserId()},
                                        {"language", GetLanguage()},
                                        {"ab", ab},
                                        {"abGroup", abGroup}});
    return Json::Object({{"currentToken", token},
                         {"eventJson", Json::Object({{"eventName", eventName},
                                                     {"eventTimeStamp", engine::Clock::Now()},
                                                     {"systemData", systemData},
                                                     {"coreData", coreData},
                                                     {"eventData", std::move(eventData)}})}});
}

void DesktopNativeInteractor::SaveEvent(const std::string& eventName, const std::string& eventData,
                                        bool sendWithPreviousToken) {
    const std::string token = sendWithPreviousToken ? GetPreviousToken() : GetCurrentToken();
    events.Add(Describe(eventName, Json::Parse(eventData).value_or(Json()), token));
}

std::vector<std::string> DesktopNativeInteractor::GetNextEvents() {
    std::vector<std::string> next;
    for (EventStore::Entry& entry : events.Due()) {
        entry.event.Set("order", entry.order);
        next.push_back(entry.event.Write());
    }
    return next;
}

// --- the machine

std::string DesktopNativeInteractor::GetInstallUid() const {
    constexpr const char* Kept = "KorvaneInstallUid";
    if (!engine::Preferences::Has(Kept)) {
        engine::Preferences::SetText(Kept, engine::Crypto::NewSecret());
    }
    return engine::Preferences::GetText(Kept);
}

std::string DesktopNativeInteractor::GetDeviceModel() const {
    return Device::Model();
}

std::string DesktopNativeInteractor::GetOsVersion() const {
    return Device::System();
}

static std::filesystem::space_info Disk() {
    std::error_code ignored;  // an unknown disk has no room
    const std::filesystem::path folder = engine::Preferences::Folder();
    return std::filesystem::space(folder.empty() ? "/" : folder, ignored);
}

static std::string InMegabytes(std::uintmax_t bytes) {
    return std::to_string(bytes >> 20) + "MB";
}

std::string DesktopNativeInteractor::GetSpaceTotal() const {
    return InMegabytes(Disk().capacity);
}

std::string DesktopNativeInteractor::GetSpaceFree() const {
    return InMegabytes(Disk().available);
}

int DesktopNativeInteractor::GetScreenWidth() const {
    return static_cast<int>(engine::Display::Size().x);
}

int DesktopNativeInteractor::GetScreenHeight() const {
    return static_cast<int>(engine::Display::Size().y);
}

// "AMD Ryzen 7" of the line "model name : AMD Ryzen 7". Not every processor has each line.
static std::string AboutProcessor(std::string_view name) {
    std::ifstream lines("/proc/cpuinfo");
    for (std::string line; std::getline(lines, line);) {
        const std::size_t colon = line.find(':');
        if (line.starts_with(name) && colon != line.npos) {
            return engine::Trim(line.substr(colon + 1));
        }
    }
    return "";
}

std::string DesktopNativeInteractor::GetCpuModel() const {
    return AboutProcessor("model name");
}

std::string DesktopNativeInteractor::GetCpuMake() const {
    return AboutProcessor("vendor_id");
}

int DesktopNativeInteractor::GetDeviceRam() const {
    return Device::Memory();
}

std::string DesktopNativeInteractor::GetLocale() const {
    return Device::Locale();
}

// "DE" of "de_DE".
std::string DesktopNativeInteractor::GetCountry() const {
    const std::string locale = Device::Locale();
    const std::size_t line = locale.find('_');
    return line == locale.npos ? "" : locale.substr(line + 1);
}

// There is no real store behind this machine that could confirm one.
void DesktopNativeInteractor::ValidatePurchase(const std::string& originJson, const std::string&) {
    const Json receipt = Json::Parse(originJson).value_or(Json());
    CoreInteractor::GetInstance().receivePurchaseValidationStatus(receipt["orderId"].Text() +
                                                                  "\n0");
}

}  // namespace sdk

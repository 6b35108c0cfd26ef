#include "sdk/support/SupportMetaData.h"

#include "core/util/Constants.h"
#include "core/util/Settings.h"
#include "engine/base/Text.h"
#include "sdk/core/CoreConstants.h"
#include "sdk/core/CoreSDK.h"
#include "sdk/core/KorvaneDebug.h"
#include "sdk/requests/SparseRecord.h"
#include "sdk/support/PreBuildSettings.h"
#include "sdk/support/SupportConstants.h"

namespace sdk {

using engine::Json;
using engine::ParseNumber;
using Platform = SupportServer::Platform;

FIELDS(SupportMetaData, appId, appVersion, appVersionCode, appName, deviceModel, deviceManufacturer,
       openglVersion, batterLevel, batteryStatus, spaceTotal, spaceFree, screenWidth, screenHeight,
       screenDensity, cpuModel, cpuMake, deviceRam, osVersion, osPlartform, network, carrier,
       country, language, sdkVersion, userId, idfa, idfv, gaid, udid, iuid, macaddress)

SupportMetaData SupportMetaData::Collect() {
    const INativeInteractor& device = CoreSDK::Device();
    const Platform platform = SupportServer::GetCurrentPlatform();
    const auto only = [platform](Platform wanted, const std::string& text) {
        return platform == wanted ? text : "";
    };
    const SupportMetaData data{
        .appId = device.GetBundleId(),
        .appVersion = CoreSDK::ApplicationVersion(),
        .appVersionCode = GetBuildVersion(platform),
        .appName = core::Constants::PRODUCT_NAME,
        .deviceModel = device.GetDeviceModel(),
        .deviceManufacturer = device.GetDeviceManufacturer(),
        .openglVersion = device.GetOpenGlVersion(),
        .spaceTotal = ReadMegabytes(device.GetSpaceTotal()),
        .spaceFree = ReadMegabytes(device.GetSpaceFree()),
        .screenWidth = device.GetScreenWidth(),
        .screenHeight = device.GetScreenHeight(),
        .screenDensity = ParseNumber<float>(device.GetScrennDpi()).value_or(0),
        .cpuModel = device.GetCpuModel(),
        .cpuMake = device.GetCpuMake(),
        .deviceRam = device.GetDeviceRam(),
        .osVersion = CoreSDK::GetOsVersion(),
        .osPlartform = device.GetOsPlatform(),
        .network = device.IsWiFi() ? 1 : 2,
        .carrier = device.GetCarrier(),
        .country = device.GetCountry(),
        .language = device.GetLanguage(),
        .sdkVersion = CoreConstants::CORE_VERSION,
        .userId = device.GetGameUserId(),
        .idfa = only(Platform::IOS, device.GetAdvertisingId()),
        .idfv = only(Platform::IOS, device.GetDeviceId()),
        .gaid = only(Platform::Android, device.GetAdvertisingId()),
        .udid = only(Platform::Android, device.GetDeviceId()),
        .iuid = device.GetInstallUid(),
        .macaddress = device.GetMacAddress()};
    if (KorvaneDebug::IsDebugLogAllowed()) {
        KorvaneDebug::LogDebug(SupportConstants::LOG_TYPE,
                               "SupportMetaData: " + data.ConverToJson().Write());
    }
    return data;
}

Json SupportMetaData::ConverToJson() const {
    Json json = WriteSparse(*this);
    if (appVersionCode == 0) {
        json.Set("appVersionCode", Json());
    }
    return json;
}

int SupportMetaData::GetBuildVersion(Platform platform) {
    const PreBuildSettings* build = core::Settings::Find<PreBuildSettings>();
    if (build && platform == Platform::IOS) {
        return ParseNumber<int>(build->iosBuildNumber).value_or(0);
    }
    return build && platform == Platform::Android ? build->androidBundleVersionCode : 0;
}

std::int64_t SupportMetaData::ReadMegabytes(std::string text) {
    std::erase(text, ',');
    if (text.ends_with("MB")) {
        text.resize(text.size() - 2);
    }
    return ParseNumber<std::int64_t>(engine::Trim(text)).value_or(0);
}

}  // namespace sdk

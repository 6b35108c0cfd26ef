#pragma once

#include <cstdint>
#include <string>

#include "engine/base/Json.h"
#include "engine/data/Fields.h"
#include "sdk/support/SupportServer.h"

namespace sdk {

// What a letter says of the device, so that nobody has to ask. The server wants these very names.
struct SupportMetaData {
    REFLECTED()
    std::string appId;
    std::string appVersion;
    int appVersionCode = 0;  // 0: unknown
    std::string appName;
    std::string deviceModel;
    std::string deviceManufacturer;
    std::string openglVersion;
    int batterLevel = -100;  // in percent; that one: unknown
    int batteryStatus = 0;
    std::int64_t spaceTotal = 0;  // in megabytes
    std::int64_t spaceFree = 0;
    int screenWidth = 0;
    int screenHeight = 0;
    float screenDensity = 0;
    std::string cpuModel;
    std::string cpuMake;
    int deviceRam = 0;
    std::string osVersion;
    int osPlartform = 0;
    int network = 0;  // 1: wireless, 2: any other
    std::string carrier;
    std::string country;
    std::string language;
    std::string sdkVersion;
    std::string userId;
    std::string idfa;
    std::string idfv;
    std::string gaid;
    std::string udid;
    std::string iuid;
    std::string macaddress;

    static SupportMetaData Collect();
    engine::Json ConverToJson() const;

    static int GetBuildVersion(SupportServer::Platform platform);  // 0: unknown
    static std::int64_t ReadMegabytes(std::string text);           // of "12,345MB"
};

}  // namespace sdk

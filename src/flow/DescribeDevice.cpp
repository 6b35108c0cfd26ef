#include "flow/DescribeDevice.h"

#include <cstdlib>
#include <thread>

#include "engine/base/Device.h"
#include "engine/draw/GraphicsCard.h"
#include "net/platform/AppUtils.h"
#include "sdk/core/CoreSDK.h"

namespace flow {

using engine::GraphicsCard;
using net::AppUtils;

analytics::AnalyticsUtils::DeviceInfo DescribeDevice(const std::string& app_build_version,
                                                     const std::string& userId, bool isTest) {
    constexpr int ShaderLevel = 35;  // of OpenGL ES 3
    return {.model = AppUtils::GetDeviceModel(),
            .serial = "",  // nobody's business
            .ram = engine::Device::Memory(),
            .cpu = sdk::CoreSDK::Device().GetCpuModel(),
            .gfx_name = GraphicsCard::name,
            .gfx_vendor = GraphicsCard::vendor,
            .device_id = AppUtils::GetDeviceId(),
            .advertising_id = AppUtils::GetAdvertisingId(),
            .cpu_count = static_cast<int>(std::thread::hardware_concurrency()),
            .dpi = std::strtof(sdk::CoreSDK::Device().GetScrennDpi().c_str(), nullptr),
            .screen = AppUtils::GetScreenResolutionString(),
            .os_ver = AppUtils::GetOperatingSystem(),
            .gfx_shader = ShaderLevel,
            .gfx_ver = GraphicsCard::version,
            .max_texture_size = GraphicsCard::maxTextureSize,
            .app_build_version = app_build_version,
            .in_Test = isTest,
            .user_id = userId};
}

}  // namespace flow

#include "sdk/core/EditorNativeInteractor.h"

#include "engine/base/Device.h"
#include "sdk/core/CoreInteractor.h"

namespace sdk {

void EditorNativeInteractor::InitSDK(std::int16_t appId, bool isAutoSessionManagementEnable,
                                     const std::string& pluginVersion,
                                     const std::string& clientVersion, const std::string&) {
    _appId = appId;
    _isAutoSessionManagementEnable = isAutoSessionManagementEnable;
    _pluginVersion = pluginVersion;
    _clientVersion = clientVersion;
    CoreInteractor::GetInstance().onInitFinished("OK");
}

std::string EditorNativeInteractor::GetDeviceId() const {
    return engine::Device::Id();
}

}  // namespace sdk

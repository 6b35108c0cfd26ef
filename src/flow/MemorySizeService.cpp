#include "flow/MemorySizeService.h"

#include <filesystem>
#include <limits>

#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "net/platform/MainNativeController.h"

namespace flow {

float MemorySizeService::GetFreeSpaceMb() {
    std::error_code failed;
    std::filesystem::path folder = std::filesystem::absolute(engine::Preferences::Folder(), failed);
    while (folder.has_relative_path() && !std::filesystem::exists(folder, failed)) {
        folder = folder.parent_path();  // before the first start nothing is there
    }
    auto space = std::filesystem::space(folder, failed);
    // Nobody can make room where nothing is known of it, or where nothing is stored.
    return failed ? std::numeric_limits<float>::max()
                  : static_cast<float>(space.available) / 1048576.f;
}

void MemorySizeService::CheckFreeMemory(float bundleSizeMb, std::function<void()> onComplete) {
    const float free = GetFreeSpaceMb();
    engine::Log::Info("Free space in mb = {0}", free);
    const float missing = bundleSizeMb * ESTIMATED_MAX_COMPRESSION - free;
    if (missing <= 0) {
        onComplete();
        return;
    }
    engine::Log::Info("Space required in mb = {0}", missing);
    auto text = [](const char* key) {
        return core::Language::Get(key, core::Constants::LOCALIZATION_SHEET_PREDEF);
    };
    net::MainNativeController::ShowDialog(text("FreeUpSpaceInfo.Title"),
                                          engine::Format(text("FreeUpSpaceInfo.Body"), missing),
                                          text("DownloadableContentInfo.ButtonYes"), "",
                                          [=](int) { CheckFreeMemory(bundleSizeMb, onComplete); });
}

}  // namespace flow

#include "sdk/support/CacheUtility.h"

#include "engine/base/Format.h"
#include "sdk/core/KorvaneDebug.h"
#include "sdk/requests/LoadImageRequest.h"
#include "sdk/support/SupportConstants.h"

namespace sdk {

namespace fs = std::filesystem;
using engine::Files::Read;

bool CacheUtility::SaveDataToCache(std::string_view bytes, const fs::path& file) {
    return !file.empty() && engine::Files::Write(file, bytes);
}

// Whatever came from the web lies in a file already.
bool CacheUtility::SaveTextureToCache(const fs::path& file, engine::ImageId texture) {
    const std::optional<std::string> bytes = Read(engine::ImageTable::Get(texture).file);
    return bytes && PictureSize(*bytes).x > 0 && SaveDataToCache(*bytes, file);
}

std::optional<engine::ImageId> CacheUtility::LoadSpriteFromCache(const fs::path& file) {
    const engine::Vec2 size = PictureSize(Read(file).value_or(""));
    return size.x > 0 && size.y > 0
               ? std::optional(engine::ImageTable::Add({.file = file, .size = size}))
               : std::nullopt;
}

std::string CacheUtility::ConvertUrlToPath(const std::string& url) {
    const std::size_t slash = url.rfind('/');
    const std::string name = slash == url.npos ? "" : url.substr(slash + 1);
    return name == "." || name == ".." ? "" : name;
}

void CacheUtility::LogUnreadable(const fs::path& file, const std::string& error) {
    KorvaneDebug::LogError(
        SupportConstants::LOG_TYPE,
        engine::Format("Exception: {0}, data didn`t load by path: {1}", error, file.native()));
}

}  // namespace sdk

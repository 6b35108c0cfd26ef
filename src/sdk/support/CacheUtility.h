#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>

#include "engine/base/Files.h"
#include "engine/draw/ImageTable.h"
#include "sdk/requests/ServerRequest.h"

namespace sdk {

// Files that the support desk keeps on the device. Without a path nothing is kept, and nothing is
// there.
struct CacheUtility {
    // Null when there is no such file, or when it can't be read as a T.
    template <class T>
    static std::optional<T> LoadDataFromCache(const std::filesystem::path& file) {
        const std::optional<std::string> text = engine::Files::Read(file);
        if (!text) {
            return std::nullopt;
        }
        std::string error;
        const std::optional<engine::Json> json = engine::Json::Parse(*text, error);
        T data;
        if (json && ReadAnswer(data, *json)) {
            return data;
        }
        LogUnreadable(file, error);
        return std::nullopt;
    }

    static bool SaveDataToCache(std::string_view bytes, const std::filesystem::path& file);

    // Pictures, as PNG or JPEG.
    static bool SaveTextureToCache(const std::filesystem::path& file, engine::ImageId texture);
    static std::optional<engine::ImageId> LoadSpriteFromCache(const std::filesystem::path& file);

    // What stands behind the last slash. An empty name isn't kept.
    static std::string ConvertUrlToPath(const std::string& url);

private:
    static void LogUnreadable(const std::filesystem::path& file, const std::string& error);
};

}  // namespace sdk

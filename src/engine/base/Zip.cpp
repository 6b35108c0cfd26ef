#include "engine/base/Zip.h"

#include <zip.h>

#include <fstream>
#include <functional>
#include <memory>

#include "engine/base/Files.h"
#include "engine/base/Log.h"

namespace engine {

namespace fs = std::filesystem;

using ZipArchive = std::unique_ptr<zip_t, decltype(&zip_discard)>;

static ZipArchive OpenZip(std::string_view bytes) {
    zip_source_t* source = zip_source_buffer_create(bytes.data(), bytes.size(), 0, nullptr);
    zip_t* archive = zip_open_from_source(source, ZIP_RDONLY, nullptr);
    if (!archive) {
        zip_source_free(source);
    }
    return {archive, &zip_discard};
}

// Hands over what is in a file, piece by piece, until `take` refuses one. `room` is what may still
// come in all. False when it can't be read to its end.
static bool ReadFile(zip_t* archive, zip_int64_t number, std::int64_t& room,
                     const std::function<bool(std::string_view)>& take) {
    std::unique_ptr<zip_file_t, decltype(&zip_fclose)> packed(zip_fopen_index(archive, number, 0),
                                                              &zip_fclose);
    char bytes[65536];
    zip_int64_t count = -1;
    while (packed && (count = zip_fread(packed.get(), bytes, sizeof(bytes))) > 0 &&
           (room -= count) >= 0 && take({bytes, static_cast<std::size_t>(count)})) {
    }
    return count == 0;
}

static bool UnpackFile(zip_t* archive, zip_int64_t number, const fs::path& target,
                       std::int64_t& room) {
    std::error_code error;
    fs::create_directories(target.parent_path(), error);
    std::ofstream file(target, std::ios::binary);
    const bool isWhole = ReadFile(archive, number, room, [&file](std::string_view bytes) {
        return !!file.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
    });
    file.close();
    return isWhole && file;
}

bool Zip::Unpack(std::string_view bytes, const fs::path& folder, std::int64_t mostBytes) {
    ZipArchive archive = OpenZip(bytes);
    if (!archive || zip_get_num_entries(archive.get(), 0) == 0) {
        Log::Error("{0}: not an archive", folder.string());
        return false;
    }
    for (zip_int64_t i = 0; i < zip_get_num_entries(archive.get(), 0); ++i) {
        std::string name = zip_get_name(archive.get(), i, 0);
        if (name.ends_with('/')) {
            continue;
        }
        if (!Files::StaysBelow(name) || !UnpackFile(archive.get(), i, folder / name, mostBytes)) {
            Log::Error("{0}: the file {1} can't be unpacked", folder.string(), name);
            return false;
        }
    }
    return true;
}

bool Zip::IsDamaged(std::string_view bytes, std::int64_t mostBytes) {
    ZipArchive archive = OpenZip(bytes);
    const zip_int64_t count = archive ? zip_get_num_entries(archive.get(), 0) : 0;
    for (zip_int64_t i = 0; i < count; ++i) {
        const std::string name = zip_get_name(archive.get(), i, 0);
        if (!name.ends_with('/') &&
            (!Files::StaysBelow(name) ||
             !ReadFile(archive.get(), i, mostBytes, [](std::string_view) { return true; }))) {
            return true;
        }
    }
    return count == 0;
}

}  // namespace engine

#include "engine/base/Zip.h"

#include <zip.h>

#include <fstream>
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

// `room` is what may still be written in all.
static bool UnpackFile(zip_t* archive, zip_int64_t number, const fs::path& target,
                       std::int64_t& room) {
    std::unique_ptr<zip_file_t, decltype(&zip_fclose)> packed(zip_fopen_index(archive, number, 0),
                                                              &zip_fclose);
    std::error_code error;
    fs::create_directories(target.parent_path(), error);
    std::ofstream file(target, std::ios::binary);
    char bytes[65536];
    zip_int64_t count = -1;
    while (packed && file && (count = zip_fread(packed.get(), bytes, sizeof(bytes))) > 0 &&
           (room -= count) >= 0) {
        file.write(bytes, count);
    }
    file.close();
    return count == 0 && file;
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

}  // namespace engine

#pragma once

#include <zip.h>

#include <map>
#include <string>

#include "engine/base/Files.h"
#include "tests/TemporaryFolder.h"

// The bytes of an archive with these files, whatever their names are.
inline std::string MakeZip(const std::map<std::string, std::string>& files) {
    TemporaryFolder folder;
    std::string path = folder / "archive";
    zip_t* archive = zip_open(path.c_str(), ZIP_CREATE, nullptr);
    for (const auto& [name, text] : files) {
        zip_file_add(archive, name.c_str(), zip_source_buffer(archive, text.data(), text.size(), 0),
                     ZIP_FL_ENC_UTF_8);
    }
    zip_close(archive);
    return engine::Files::Read(path).value();
}

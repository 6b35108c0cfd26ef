#include "server/ReadFile.h"

#include <ctime>

#include "engine/base/Files.h"
#include "engine/data/ReadFields.h"

namespace server {

void ReadFile(const std::filesystem::path& file, const engine::Type& type, void* record) {
    engine::Outline outline =
        engine::ParseOutline(engine::Files::Read(file).value_or(""), file.native());
    engine::OutlineLine all;
    all.below = std::move(outline.lines);
    engine::FieldReader reader(outline.file, nullptr);
    reader.ReadBelow(type, record, all);
    reader.Finish();
}

std::optional<double> ReadDate(const std::string& date) {
    std::tm time{};
    const char* rest = strptime(date.c_str(), "%Y-%m-%d %H:%M", &time);
    return rest && *rest == 0 ? std::optional<double>(timegm(&time)) : std::nullopt;
}

}  // namespace server

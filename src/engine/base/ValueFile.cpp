#include "engine/base/ValueFile.h"

#include "engine/base/Clock.h"
#include "engine/base/Log.h"

namespace engine {

void ValueFile::Open(const std::filesystem::path& toOpen) {
    file = toOpen;
    values = Json::Object();
    Files::RemoveUnfinished(file);
    std::error_code failure;
    if (file.empty() || (!std::filesystem::exists(file, failure) && !failure)) {
        return;
    }
    std::string error = "it can't be read";
    auto text = Files::Read(file);
    auto read = text ? Json::Parse(*text, error) : std::nullopt;
    if (read && read->IsObject()) {
        values = std::move(*read);
        return;
    }
    std::filesystem::path aside = file;
    aside += Format(".damaged-{0}", Clock::Now());
    std::filesystem::rename(file, aside, failure);
    Log::Error("{0}:{1}; it is kept as {2}", file.native(), error, aside.native());
}

bool ValueFile::Write() const {
    return file.empty() || Files::Write(file, values.WriteIndented(), access);
}

}  // namespace engine

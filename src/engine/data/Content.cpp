#include "engine/data/Content.h"

#include <map>
#include <set>

#include "engine/base/Files.h"

namespace engine {

namespace {

namespace fs = std::filesystem;

std::map<std::string, fs::path, std::less<>>& Bundles() {
    static std::map<std::string, fs::path, std::less<>> bundles;
    return bundles;
}

}  // namespace

void Content::Open(const fs::path& root) {
    for (const auto& entry : fs::directory_iterator(root)) {
        if (entry.is_directory()) {
            AddBundle(entry.path());
        }
    }
}

void Content::AddBundle(const fs::path& folder) {
    Bundles()[folder.filename().string()] = folder;
}

void Content::Close() {
    Bundles().clear();
}

std::optional<fs::path> Content::Find(std::string_view name) {
    std::size_t colon = name.find(':');
    std::string_view wanted = colon == std::string_view::npos ? "" : name.substr(0, colon);
    std::string_view path = colon == std::string_view::npos ? name : name.substr(colon + 1);
    for (auto& [bundle, folder] : Bundles()) {
        fs::path file = folder / path;
        if ((wanted.empty() || wanted == bundle) && fs::is_regular_file(file)) {
            return file;
        }
    }
    return std::nullopt;
}

std::optional<std::string> Content::Read(std::string_view name) {
    std::optional<fs::path> file = Find(name);
    return file ? Files::Read(*file) : std::nullopt;
}

std::vector<std::string> Content::List(std::string_view ending) {
    std::set<std::string> names;
    for (auto& [bundle, folder] : Bundles()) {
        for (const fs::path& file : Files::List(folder, ending)) {
            names.insert(fs::relative(file, folder).generic_string());
        }
    }
    return {names.begin(), names.end()};
}

fs::path Content::DefaultRoot() {
    fs::path program = fs::read_symlink("/proc/self/exe").parent_path();
    for (const fs::path& start : {fs::current_path(), program}) {
        for (fs::path folder = start;; folder = folder.parent_path()) {
            if (fs::is_directory(folder / "content")) {
                return folder / "content";
            }
            if (folder == folder.parent_path()) {
                break;
            }
        }
    }
    return "content";
}

}  // namespace engine

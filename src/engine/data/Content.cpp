#include "engine/data/Content.h"

#include <algorithm>
#include <iterator>
#include <map>
#include <set>

#include "engine/base/BeginAnew.h"
#include "engine/base/Files.h"

namespace engine {

namespace {

namespace fs = std::filesystem;

using FileNames = std::set<std::string, std::less<>>;

struct BundleFolder {
    fs::path path;
    // Read once: a start asks some thousand times whether there is a file.
    std::optional<FileNames> names;

    const FileNames& Names() {
        if (!names) {
            names.emplace();
            for (const fs::path& file : Files::List(path, "")) {
                names->insert(file.native().substr(path.native().size() + 1));
            }
        }
        return *names;
    }
};

std::map<std::string, BundleFolder, std::less<>>& BundleFolders() {
    static std::map<std::string, BundleFolder, std::less<>> bundles;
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
    BundleFolders()[folder.filename().string()] = {folder};
}

std::optional<fs::path> Content::FolderOf(std::string_view bundle) {
    auto found = BundleFolders().find(bundle);
    return found == BundleFolders().end() ? std::nullopt : std::optional(found->second.path);
}

void Content::Close() {
    BundleFolders().clear();
}

std::optional<fs::path> Content::FindIn(std::string_view bundle, std::string_view path) {
    auto found = BundleFolders().find(bundle);
    bool isThere = found != BundleFolders().end() && found->second.Names().contains(path);
    return isThere ? std::optional(found->second.path / path) : std::nullopt;
}

Meaning Content::FindFile(std::string_view name, std::string_view saidBy) {
    return FindMeaning(name, saidBy, Bundles(), [](const auto& bundle, auto path) {
        return FindIn(bundle, path).value_or("").string();
    });
}

std::optional<fs::path> Content::Find(std::string_view name) {
    Meaning meaning = FindFile(name, "");
    auto [bundle, path] = SplitName(SaidByCode(meaning));
    return FindIn(bundle, path);
}

std::optional<std::string> Content::Read(std::string_view name) {
    std::optional<fs::path> file = Find(name);
    return file ? Files::Read(*file) : std::nullopt;
}

std::vector<std::string> Content::Bundles() {
    std::vector<std::string> names;
    for (auto& [bundle, folder] : BundleFolders()) {
        names.push_back(bundle);
    }
    return names;
}

std::vector<std::string> Content::List(std::string_view ending, std::string_view wanted) {
    std::set<std::string> names;
    for (auto& [bundle, folder] : BundleFolders()) {
        if (!wanted.empty() && wanted != bundle) {
            continue;
        }
        std::ranges::copy_if(folder.Names(), std::inserter(names, names.end()),
                             [&](const std::string& name) { return name.ends_with(ending); });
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

static const BeginAnew content(&Content::Close);

}  // namespace engine

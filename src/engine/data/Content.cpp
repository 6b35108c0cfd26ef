#include "engine/data/Content.h"

#include <map>
#include <set>

#include "engine/base/BeginAnew.h"
#include "engine/base/Files.h"

namespace engine {

namespace {

namespace fs = std::filesystem;

using FileNames = std::set<std::string, std::less<>>;

FileNames ListNames(const fs::path& folder) {
    FileNames names;
    for (const fs::path& file : Files::List(folder, "")) {
        names.insert(file.native().substr(folder.native().size() + 1));
    }
    return names;
}

struct BundleFolder {
    fs::path path;
    // Of what ships with the game: a start asks some thousand times whether there is a file. Other
    // folders may change.
    std::optional<FileNames> names;

    bool Has(std::string_view file) const {
        std::error_code ignored;  // of a name that is none, far too long for example
        return names ? names->contains(file)
                     : Files::StaysBelow(file) && fs::is_regular_file(path / file, ignored);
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
            BundleFolders()[entry.path().filename()] = {entry.path(), ListNames(entry.path())};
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
    bool isThere = found != BundleFolders().end() && found->second.Has(path);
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
        for (const std::string& file : folder.names ? *folder.names : ListNames(folder.path)) {
            if (file.ends_with(ending)) {
                names.insert(file);
            }
        }
    }
    return {names.begin(), names.end()};
}

std::vector<fs::path> Content::FilesBelow(const fs::path& folder, std::string_view ending) {
    auto bundle = BundleFolders().find(folder.filename().native());
    if (bundle == BundleFolders().end() || !bundle->second.names || bundle->second.path != folder) {
        return Files::List(folder, ending);
    }
    std::vector<fs::path> files;
    for (const std::string& file : *bundle->second.names) {
        if (file.ends_with(ending)) {
            files.push_back(folder / file);
        }
    }
    return files;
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

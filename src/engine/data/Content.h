#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Meaning.h"

namespace engine {

// Where the game's data files lie: a folder with one folder for each bundle. A file is named by its
// path inside its bundle, "scenes/Velm.scene", with or without the bundle: see Meaning.
class Content {
public:
    // Every folder below is a bundle.
    static void Open(const std::filesystem::path& root);
    // In place of another one of that name.
    static void AddBundle(const std::filesystem::path& folder);
    static std::optional<std::filesystem::path> FolderOf(std::string_view bundle);
    static void Close();

    static Meaning FindFile(std::string_view name, std::string_view saidBy);
    // Names may come from outside: none leads out of its bundle.
    static std::optional<std::filesystem::path> Find(std::string_view name);
    static std::optional<std::filesystem::path> FindIn(std::string_view bundle,
                                                       std::string_view path);
    static std::optional<std::string> Read(std::string_view name);

    static std::vector<std::string> Bundles();
    // The names of all files that end so, in order; those of one bundle alone, if it is named.
    static std::vector<std::string> List(std::string_view ending, std::string_view bundle = "");

    // Every file below a folder that ends so. Bundles that ship aren't looked through once more.
    static std::vector<std::filesystem::path> FilesBelow(const std::filesystem::path& folder,
                                                         std::string_view ending);

    // The folder content/ beside the program or above the working folder.
    static std::filesystem::path DefaultRoot();
};

}  // namespace engine

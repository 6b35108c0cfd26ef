#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Where the game's data files lie: a folder with one folder for each bundle. A file is named by its
// path inside its bundle, "scenes/Park.scene"; "match3:scenes/Park.scene" asks one bundle alone.
class Content {
public:
    // Every folder below is a bundle.
    static void Open(const std::filesystem::path& root);
    // In place of another one of that name.
    static void AddBundle(const std::filesystem::path& folder);
    static std::optional<std::filesystem::path> FolderOf(std::string_view bundle);
    static void Close();

    // Names may come from outside: none leads out of its bundle.
    static std::optional<std::filesystem::path> Find(std::string_view name);
    static std::optional<std::string> Read(std::string_view name);

    // With the bundle that has it: "match3:scenes/Park.scene" for "scenes/Park.scene".
    static std::optional<std::string> FullName(std::string_view name);

    static std::vector<std::string> Bundles();
    // The names of all files that end so, in order; those of one bundle alone, if it is named.
    static std::vector<std::string> List(std::string_view ending, std::string_view bundle = "");

    // The folder content/ beside the program or above the working folder.
    static std::filesystem::path DefaultRoot();
};

}  // namespace engine

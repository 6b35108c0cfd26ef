#pragma once

#include <filesystem>
#include <functional>
#include <string>

#include "match3/levels/files/LevelData.h"

namespace tools {

// The files in which the level editor keeps levels, each in the form that its ending says: ".level"
// in letters, as the game has them, ".xml" or ".json". Whatever fails throws a text for designers.
struct LevelFiles {
    static constexpr const char* SAVES_PATH = "Levels";

    // Levels in letters go among the game's own. Else that folder is in the data folder, as it is
    // for the other forms.
    static inline bool intoSource = false;

    // Names are typed: none leads out of the folder "Levels".
    static std::filesystem::path PathOf(const std::filesystem::path& name,
                                        const std::string& ending);
    // "st012", or "event/spring/st012": where the game has that level, or where the designer has
    // saved a draft last.
    static std::filesystem::path NameOf(const match3::LevelData& level);

    // What is edited is a draft, while the game goes on playing the file. Each level has one, which
    // stays as the designer has left it. That of a draft is itself.
    static match3::LevelData& DraftOf(match3::LevelData& level);
    static void Rename(const match3::LevelData& draft, const std::filesystem::path& name);

    // "Levels/st012.xml", for designers.
    static std::string Shown(const std::filesystem::path& file);

    // Takes the place of what was there.
    static void Save(match3::LevelData& level, const std::filesystem::path& file);
    static match3::FieldData Load(const std::filesystem::path& file);

    // Says in the level editor what has been done, or why it hasn't.
    static void Try(const std::function<std::string()>& work);
};

}  // namespace tools

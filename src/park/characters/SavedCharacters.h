#pragma once

#include <string_view>

namespace park {

// The characters that are saved with the park scene that the player is in.
struct SavedCharacters {
    static bool HasCharacterInCache(std::string_view name);
    static void SpawnSavedCharacters();
    // Awaits BaseCharacter: AddCharactersInCache(character) sets name, idle flag and position in
    // the character's entry, or in a new one; RemoveCharacterFromCache(character) erases the first.
};

}  // namespace park

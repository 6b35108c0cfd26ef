#pragma once

#include <string_view>

namespace park {

class BaseCharacter;

// The characters that are saved with the park scene that the player is in.
struct SavedCharacters {
    static bool HasCharacterInCache(std::string_view name);
    static void AddCharactersInCache(const BaseCharacter& character);  // or brings him up to date
    static void RemoveCharacterFromCache(const BaseCharacter& character);
    static void SpawnSavedCharacters();
};

}  // namespace park

#pragma once

#include <string>
#include <vector>

#include "park/characters/Figure.h"

namespace park {

// One way a character can look.
struct CharacterSkin {
    REFLECTED()
    std::string name;
    engine::Ref<Figure> skin;

    void Activate(bool shown) const;
};

// All looks of a character. One is shown at a time.
class CharacterSkinManager {
    REFLECTED()
    static constexpr const char* DEFAULT_SKIN_NAME = "default";

    std::vector<CharacterSkin> skins;
    std::string currentSkin;  // "" until one was set

    // Null when there is none of that name.
    const CharacterSkin* GetSkin(const std::string& name) const;
    const CharacterSkin* GetCurrentSkin() const { return GetSkin(currentSkin); }

    // Returns what is shown now. An unknown name leaves that as it is.
    const CharacterSkin* SetSkin(const std::string& name);
    // "default", else the first one; null without any.
    const CharacterSkin* SetDefaultSkin();
};

}  // namespace park

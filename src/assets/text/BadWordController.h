#pragma once

#include <map>
#include <string>

#include "core/util/MonoSingleton.h"
#include "engine/base/Regex.h"
#include "engine/scene/Routine.h"

namespace assets {

// Knows the words that nobody should read from others, in all languages of the game. They lie in
// "settings_text", BadWords/EN.txt: a word a line, # begins a comment, patterns are allowed.
class BadWordController : public core::MonoSingleton<BadWordController> {
    REFLECTED(core::MonoSingleton<BadWordController>)

    static bool HasBadWord(const std::string& text);

    // Letters that were written as digits and signs.
    static std::string ReplaceLeetToText(std::string text);

    void WhenEnabled() override;

private:
    // One list a step, so that long ones don't hold up the game.
    engine::Routine Load();
    void AddList(const std::string& name, const std::string& text);

    std::map<std::string, engine::Regex> ExactBadWordsRegex;
};

}  // namespace assets

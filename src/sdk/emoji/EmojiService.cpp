/*
 * Reads the platform's table of emoji once, in the constructor, and from then on tells which emoji
 * a text begins with and which promise brings its picture. Lookups go by the emoji's letters and
 * yield its line in the table, which is also the picture's name in the address. Promises are kept
 * under that name, so texts that need the same picture share one request.
 */
#include "sdk/emoji/EmojiService.h"

#include <charconv>

#include "core/types/Platform.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/data/Content.h"
#include "sdk/core/KorvaneSettings.h"

namespace sdk {

constexpr bool IsAndroid = core::ThisPlatform == core::Platform::Android;

EmojiService::EmojiService() {
    const std::string file = engine::Format(EMOJI_INFO_PATH, IsAndroid ? "AndroidSet" : "IOSSet");
    for (const std::string& line : engine::Split(engine::Content::Read(file).value_or(""), '\n')) {
        if (line.size() < 2) {
            break;  // the table ends with an empty line
        }
        const std::string emoji = GetConvertedString(line);
        _emojiCollection.emplace(emoji, line);
        _inOrder.push_back(emoji);
        std::string_view letters = emoji;
        _firstLetters.insert(engine::TakeLetter(letters));
    }
}

// "1f468-200d-1f680" becomes three letters: a man, a joiner and a rocket.
std::string EmojiService::GetConvertedString(std::string_view line) {
    std::string emoji;
    for (const std::string& part : engine::Split(line, '-')) {
        unsigned letter = 0;
        std::from_chars(part.data(), part.data() + part.size(), letter, 16);
        engine::AppendLetter(emoji, letter);
    }
    return emoji;
}

// Tables name some emoji with the selector that asks for a picture, and some without; so do people.
EmojiService::Match EmojiService::FindAt(std::string_view text) const {
    constexpr int LongestEmoji = 10;  // letters: a family, or the flag of Scotland
    constexpr const char* Selector = "\uFE0F";
    std::string_view rest = text;
    // This also takes the first letter off `rest`, on which the loop relies: its first round looks
    // up exactly one letter.
    if (!_firstLetters.contains(engine::TakeLetter(rest))) {
        return {};
    }
    Match longest;
    for (int letters = 1; letters <= LongestEmoji; ++letters) {
        const std::string_view start = text.substr(0, text.size() - rest.size());
        auto found = _emojiCollection.find(start);
        if (found == _emojiCollection.end()) {
            // For a heart written as 2764 where the table has 2764-fe0f. The length below still
            // counts only the 3 bytes that the text really has.
            found = _emojiCollection.find(std::string(start) + Selector);
        }
        if (found != _emojiCollection.end()) {
            // No return yet: a man alone matches in the first round, but with a joiner and a
            // rocket behind him the third round replaces him.
            longest = {start.size(), found->second};
        }
        if (rest.empty()) {
            break;
        }
        engine::TakeLetter(rest);
    }
    return longest;
}

Promise<LoadEmojiResponse> EmojiService::LoadEmojiTexture(const std::string& picture) {
    const auto known = _texturePromises.find(picture);
    return known != _texturePromises.end() ? known->second : ReloadEmojiTexture(picture);
}

Promise<LoadEmojiResponse> EmojiService::ReloadEmojiTexture(const std::string& picture) {
    const std::string& server = KorvaneSettings::Instance().contentServerUrl;
    const std::string path = engine::Format(EMOJI_URL, IsAndroid ? "google" : "apple", picture);
    return _texturePromises[picture] = LoadEmojiRequest(server + path).Send();
}

}  // namespace sdk

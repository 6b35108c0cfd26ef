#pragma once

#include <map>
#include <string>
#include <string_view>
#include <unordered_set>
#include <vector>

#include "engine/base/Ref.h"
#include "sdk/emoji/LoadEmojiRequest.h"

namespace sdk {

// Which signs are emoji, and what they look like. The table ships with the game; the pictures come
// from the maker's content server when a text first needs them.
//
// A picture more: draw it beside content/tools/support/emoji/1f338.svg, and add a line with its
// number to both tables.
class EmojiService : public engine::Referable {
public:
    // One emoji a line: its letters in hexadecimal, joined by "-". That is also its picture's name.
    static constexpr const char* EMOJI_INFO_PATH = "Settings/Emoji/{0}/InfoList.txt";
    static constexpr const char* EMOJI_URL = "emoji/{0}/{1}.png";  // on the content server

    EmojiService();

    // From the letters of an emoji to the name of its picture.
    const std::map<std::string, std::string, std::less<>>& EmojiCollection() const {
        return _emojiCollection;
    }
    // The letters of all of them, as the table has them: those that belong together, together.
    const std::vector<std::string>& InOrder() const { return _inOrder; }

    struct Match {
        std::size_t length = 0;  // bytes; 0: the text doesn't begin with an emoji
        std::string picture;
    };
    // The longest emoji that a text begins with.
    Match FindAt(std::string_view text) const;

    // The same promise for everybody, also when it brought nothing.
    Promise<LoadEmojiResponse> LoadEmojiTexture(const std::string& picture);
    // Asks once more.
    Promise<LoadEmojiResponse> ReloadEmojiTexture(const std::string& picture);

    static std::string GetConvertedString(std::string_view line);

private:
    std::map<std::string, std::string, std::less<>> _emojiCollection;
    std::vector<std::string> _inOrder;
    std::unordered_set<char32_t> _firstLetters;  // so that plain text is read quickly
    std::map<std::string, Promise<LoadEmojiResponse>> _texturePromises;
};

}  // namespace sdk

/*
 * Appends a fixed string to the looked-up text, by overriding the hook that TMPLocalize calls just
 * before it writes the label.
 */
#include "assets/text/TMPLocalize.h"

namespace assets {

class TMPLocalizeWithAdditionalCharacters : public TMPLocalize {
    REFLECTED(TMPLocalize)
    std::string additionalCharacters;  // stand behind the text

protected:
    std::string Finish(std::string text) const override { return text + additionalCharacters; }
};

FIELDS(TMPLocalizeWithAdditionalCharacters, additionalCharacters)

}  // namespace assets

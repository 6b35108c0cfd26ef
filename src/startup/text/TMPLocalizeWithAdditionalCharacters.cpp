/*
 * Appends one fixed string to the text handed to Finish, so the addition is the same whatever the
 * language.
 */
#include "startup/text/TMPLocalize.h"

namespace startup {

class TMPLocalizeWithAdditionalCharacters : public TMPLocalize {
    REFLECTED(TMPLocalize)
    std::string additionalCharacters;  // stand behind the text

protected:
    std::string Finish(std::string text) const override { return text + additionalCharacters; }
};

FIELDS(TMPLocalizeWithAdditionalCharacters, additionalCharacters)

}  // namespace startup

/*
 * Registers the fields that pair a language code with an icon.
 */
#include "startup/text/LanguageIconSettings.h"

namespace startup {

FIELDS(LanguageIconSettings::LanguageIcon, code, icon)
FIELDS(LanguageIconSettings, icons)

}  // namespace startup

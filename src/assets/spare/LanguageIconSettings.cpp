/*
 * Registers the fields that pair a language code with a picture.
 */
#include "assets/spare/LanguageIconSettings.h"

namespace assets {

FIELDS(LanguageIconSettings::LanguageIcon, code, icon)
FIELDS(LanguageIconSettings, icons)

}  // namespace assets

/*
 * Fills the numbered places of a looked-up text from a list, whenever TMPLocalize writes its
 * label.
 */
#include "assets/spare/TMPLocalizeWithParameters.h"

#include "engine/base/Format.h"

namespace assets {

FIELDS(TMPLocalizeWithParameters, parameters)

std::string TMPLocalizeWithParameters::Finish(std::string text) const {
    return engine::FormatList(text, {parameters.begin(), parameters.end()});
}

}  // namespace assets

#pragma once

#include <vector>

#include "assets/text/TMPLocalize.h"

namespace assets {

class TMPLocalizeWithParameters : public TMPLocalize {
    REFLECTED(TMPLocalize)
    std::vector<std::string> parameters;  // for the places {0}, {1} ... of the text

protected:
    std::string Finish(std::string text) const override;
};

}  // namespace assets

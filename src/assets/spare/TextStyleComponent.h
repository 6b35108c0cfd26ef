#pragma once

#include <string>
#include <vector>

#include "assets/spare/TextStyleBase.h"
#include "core/localization/Language.h"

namespace assets {

// Gives the text on its object a style by name, another one for some languages.
class TextStyleComponent : public engine::Component, public core::ILocalize {
    REFLECTED(engine::Component)

    struct LocalizedTextStyleData {
        REFLECTED()
        core::LanguageCode code = core::LanguageCode::N;
        std::string textStyle;
    };

    std::string styleName;
    std::vector<LocalizedTextStyleData> additionalTextStyles;
    bool applyToChilds = false;            // to all active texts below it too
    engine::Ref<TextStyleBase> textStyle;  // in place of a name

    void ApplyStyle();
    std::string GetCurrentTextStyleString() const;

    void WhenStarted() override { ApplyStyle(); }
    void OnLanguageSwitch() override { ApplyStyle(); }
};

}  // namespace assets

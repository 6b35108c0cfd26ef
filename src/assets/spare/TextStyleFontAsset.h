#pragma once

#include <string>

#include "assets/spare/TextStyleBase.h"

namespace assets {

// A font and what surrounds its letters.
class TextStyleFontAsset : public TextStyleBase {
    REFLECTED(TextStyleBase)
    std::string fontAsset;
    engine::Ref<engine::LabelStyle> material;  // contour and shadow are taken from it

    // In their place until the settings are loaded: a font may come with them.
    bool usefallback = false;
    std::string fallbackFontAsset;
    engine::Ref<engine::LabelStyle> fallbackMaterial;

    void ApplyStyle(engine::Label& text) const override;

    static bool IsFontBundlesLoaded();
    static void ApplyFont(engine::Label& text, const std::string& font,
                          const engine::LabelStyle* material = nullptr);
};

}  // namespace assets

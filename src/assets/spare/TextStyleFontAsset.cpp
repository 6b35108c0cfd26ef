/*
 * Gives a label a font with its contour and shadow, from the main pair or the fallback pair. The
 * choice is made at the moment of applying, so a label that got the fallback keeps it until the
 * style is applied again.
 */
#include "assets/spare/TextStyleFontAsset.h"

#include "assets/bundles/AssetBundlesLoader.h"
#include "core/util/Constants.h"

namespace assets {

FIELDS(TextStyleFontAsset, fontAsset, material, usefallback, fallbackFontAsset, fallbackMaterial)

void TextStyleFontAsset::ApplyStyle(engine::Label& text) const {
    if (usefallback && !IsFontBundlesLoaded()) {
        ApplyFont(text, fallbackFontAsset, fallbackMaterial);
    } else {
        ApplyFont(text, fontAsset, material);
    }
}

// Also false while there is no loader, so the fallback serves then too.
bool TextStyleFontAsset::IsFontBundlesLoaded() {
    AssetBundlesLoader* loader = AssetBundlesLoader::Instance();
    return loader && loader->IsAssetBundleLoaded(core::Constants::COMMON_SETTINGS_BUNDLE_NAME);
}

void TextStyleFontAsset::ApplyFont(engine::Label& text, const std::string& font,
                                   const engine::LabelStyle* material) {
    ChangeLook(text, [&](engine::TextStyle& look) {
        look.font = font;
        // Without a material only the font changes, and the label keeps its contour and shadow.
        if (material) {
            look.contour = material->contour;
            look.contourColour = material->contourColour;
            look.shadow = material->shadow;
            look.shadowColour = material->shadowColour;
        }
    });
}

}  // namespace assets

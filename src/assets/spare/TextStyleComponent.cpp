/*
 * Picks a style and applies it to one label or to all that are found from its object, on start and
 * again at each language switch.
 */
#include "assets/spare/TextStyleComponent.h"

#include "assets/spare/TextAssetDataBase.h"
#include "core/util/Settings.h"
#include "engine/base/FindIn.h"

namespace assets {

FIELDS(TextStyleComponent::LocalizedTextStyleData, code, textStyle)
FIELDS(TextStyleComponent, styleName, additionalTextStyles, applyToChilds, textStyle)

std::string TextStyleComponent::GetCurrentTextStyleString() const {
    auto* own = engine::FindIn(additionalTextStyles, core::Language::CurrentLanguage(),
                               &LocalizedTextStyleData::code);
    if (!own) {
        return styleName;
    }
    // An entry with an empty name falls back to styleName with a warning; a language without an
    // entry does so silently.
    if (own->textStyle.empty()) {
        engine::Log::Warning("Additional Text Styles are empty. Return default stylename");
        return styleName;
    }
    return own->textStyle;
}

void TextStyleComponent::ApplyStyle() {
    std::string name = GetCurrentTextStyleString();
    const TextStyleBase* style = textStyle;
    // A style that is referenced directly wins, and the names for single languages then have no
    // effect.
    if (!style && !name.empty()) {
        auto* styles = core::Settings::Find<TextAssetDataBase>();
        style = styles ? styles->GetAsset(name) : nullptr;
    }
    // With no style found, the labels keep the look they have.
    if (!style) {
        return;
    }
    if (applyToChilds) {
        for (engine::Label* text : Object().FindAll<engine::Label>()) {
            style->ApplyStyle(*text);
        }
    } else if (engine::Label* text = Object().Get<engine::Label>()) {
        style->ApplyStyle(*text);
    }
}

}  // namespace assets

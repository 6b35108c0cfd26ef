/*
 * Adds the fonts that a language needs, found through a table that leads from its code to a font
 * list in a bundle. The static methods do this with the game's own settings.
 */
#include "assets/text/TextStyleAtlassesSettings.h"

#include "core/util/Constants.h"
#include "core/util/Settings.h"
#include "engine/base/FindIn.h"
#include "engine/data/Content.h"
#include "engine/text/Font.h"

namespace assets {

FIELDS(TextStyleAtlass, code, atlassBundle, atlassPath)
FIELDS(TextStyleAtlassesSettings, atlasses)

void TextStyleAtlass::LoadAtlass() const {
    // Bundle and path are joined with a colon, as in "fonts:shared/fonts.txt". A list that isn't
    // found is skipped without a log.
    if (auto list = engine::Content::Find(atlassBundle + ":" + atlassPath)) {
        engine::Font::AddList(*list);
    }
}

const TextStyleAtlass* TextStyleAtlassesSettings::Find(core::LanguageCode code) const {
    return engine::FindIn(atlasses, code, &TextStyleAtlass::code);
}

void TextStyleAtlassesSettings::LoadAtlasses(core::LanguageCode code) const {
    if (const TextStyleAtlass* atlass = Find(code)) {
        atlass->LoadAtlass();
    }
}

static TextStyleAtlassesSettings* GameAtlasses() {
    return core::Settings::Find<TextStyleAtlassesSettings>();
}

// True says only that the language has an entry; it stays true after its fonts were loaded.
bool TextStyleAtlassesSettings::NeedToLoadAtlasses(core::LanguageCode code) {
    const TextStyleAtlassesSettings* settings = GameAtlasses();
    return settings && settings->CheckToLoadAtlasses(code);
}

void TextStyleAtlassesSettings::TryLoadAtlasses(core::LanguageCode code) {
    if (const TextStyleAtlassesSettings* settings = GameAtlasses()) {
        settings->LoadAtlasses(code);
    }
}

}  // namespace assets

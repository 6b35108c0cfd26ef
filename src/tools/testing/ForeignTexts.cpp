#include <algorithm>
#include <ranges>

#include "core/localization/Language.h"
#include "core/localization/Sheets.h"
#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Label.h"
#include "engine/scene/World.h"
#include "engine/script/Script.h"

// Finds what has stayed in another language than the player's.

namespace tools {

using core::Language;
using core::LanguageCode;

namespace {

// A text with places for numbers and names: "Level {0}".
using Parts = std::vector<std::string>;

Parts PartsOf(const std::string& text) {
    Parts parts;
    std::size_t from = 0;
    for (std::size_t open; (open = text.find('{', from)) != text.npos;) {
        parts.push_back(text.substr(from, open - from));
        from = std::min(text.find('}', open), text.size() - 1) + 1;
    }
    parts.push_back(text.substr(from));
    return parts;
}

bool Fits(const std::string& said, const Parts& parts) {
    if (parts.size() == 1) {
        return said == parts[0];
    }
    std::size_t at = 0;
    for (const std::string& part : parts) {
        const std::size_t found = said.find(part, at);
        if (found == said.npos || (at == 0 && found != 0)) {
            return false;
        }
        at = found + part.size();
    }
    return said.ends_with(parts.back());
}

class Vocabulary {
public:
    explicit Vocabulary(LanguageCode language) {
        core::LanguageLoader loader;
        for (const auto& [name, sheet] : core::ReadSheets(language, loader)) {
            for (const std::string& text : sheet | std::views::values) {
                // Two letters may be anything.
                if (engine::ToUtf32(text).size() > 2 && !text.starts_with('{')) {
                    texts.push_back(PartsOf(text));
                }
            }
        }
    }

    bool Has(const std::string& said) const {
        return std::ranges::any_of(texts, [&](const Parts& text) { return Fits(said, text); });
    }

private:
    std::vector<Parts> texts;
};

}  // namespace

static std::string ForeignTexts() {
    const Vocabulary own(Language::CurrentLanguage());
    std::string foreign;
    for (const LanguageCode code : Language::languageFilter()) {
        if (code == Language::CurrentLanguage()) {
            continue;
        }
        const Vocabulary other(code);
        for (const auto* label : engine::World::Current().All<engine::Label>()) {
            if (label->Object().IsActive() && other.Has(label->text) && !own.Has(label->text)) {
                foreign += engine::Format("{0}{1} \"{2}\"", foreign.empty() ? "" : "; ",
                                          label->Object().Path(), label->text);
            }
        }
    }
    return foreign.empty() ? "none" : foreign;
}

static const engine::ScriptValue foreign("foreign", ForeignTexts);

}  // namespace tools

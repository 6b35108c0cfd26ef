/*
 * Finds forbidden words in a text with one regular expression for each language. Once enabled, a
 * routine reads the lists from a bundle in turn and makes a pattern of each. A check turns
 * look-alike signs into letters, then tries the patterns, and knows only the lists loaded so far.
 */
#include "assets/text/BadWordController.h"

#include "assets/bundles/AssetBundlesLoader.h"
#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/data/FieldText.h"

namespace assets {

using engine::Log;

FIELDS(BadWordController)

void BadWordController::WhenEnabled() {
    Load().Start();
}

engine::Routine BadWordController::Load() {
    const std::string bundle = core::Constants::COMMON_SETTINGS_LANGUAGE_BUNDLE_NAME;
    for (core::LanguageCode language : core::Language::languageFilter()) {
        AssetBundlesLoader* loader = AssetBundlesLoader::Instance();
        // Asked again for each language, because the loader or the bundle may have gone while the
        // routine waited.
        if (!loader || !loader->IsAssetBundleLoaded(bundle)) {
            co_return;
        }
        const std::string name = engine::NameOf(language);
        if (auto text = loader->GetBundleText(bundle, "BadWords/" + name + ".txt")) {
            AddList(name, *text);
            co_await engine::NextStep();
        }
    }
}

void BadWordController::AddList(const std::string& name, const std::string& text) {
    std::string words;
    for (std::string line : engine::Split(text, '\n')) {
        // Without a # the find gives npos, and min keeps the whole line. "abc#note" becomes "abc";
        // a space before the sign would stay part of the pattern.
        line.resize(std::min(line.find('#'), line.size()));
        if (line.ends_with('\r')) {
            line.pop_back();
        }
        if (!line.empty()) {
            // The lines "foo" and "bar" become "foo|bar", so one expression covers the whole list.
            words += (words.empty() ? "" : "|") + line;
        }
    }
    if (words.empty()) {
        Log::Warning("Resource: '{0}' does not contain any active bad words!", name);
        return;
    }
    // Whole words alone, and their plural.
    engine::Regex pattern("(?<![\\w\\d])(" + words + ")s?(?![\\w\\d])", engine::RegexCase::Ignored);
    // One malformed line spoils the joined expression, and the whole list is then left out.
    if (!pattern.Error().empty()) {
        Log::Error("Could not generate exact regex for source '{0}': {1}", name, pattern.Error());
        return;
    }
    // A list that is already there stays: enabling the component again doesn't replace it.
    ExactBadWordsRegex.try_emplace(name, std::move(pattern));
}

std::string BadWordController::ReplaceLeetToText(std::string text) {
    static constexpr std::pair<const char*, const char*> Signs[] = {
        {"@", "a"}, {"4", "a"}, {"^", "a"}, {"8", "b"}, {"©", "c"}, {"¢", "c"}, {"€", "e"},
        {"3", "e"}, {"£", "e"}, {"ƒ", "f"}, {"6", "g"}, {"9", "g"}, {"#", "h"}, {"1", "i"},
        {"|", "i"}, {"0", "o"}, {"2", "r"}, {"®", "r"}, {"$", "s"}, {"5", "s"}, {"§", "s"},
        {"7", "t"}, {"+", "t"}, {"†", "t"}, {"¥", "y"}};
    for (auto [sign, letter] : Signs) {
        // Signs like © take several bytes, so the whole sign is replaced, not one char. The loop
        // ends because no letter put in is itself a sign.
        for (std::size_t at; (at = text.find(sign)) != text.npos;) {
            text.replace(at, std::string_view(sign).size(), letter);
        }
    }
    return text;
}

bool BadWordController::HasBadWord(const std::string& text) {
    if (text.empty() || !HasInstance()) {
        return false;
    }
    // The patterns see only the converted text, in which "b4d" has become "bad".
    const std::string plain = ReplaceLeetToText(text);
    return std::ranges::any_of(Instance()->ExactBadWordsRegex,
                               [&plain](const auto& list) { return list.second.IsIn(plain); });
}

}  // namespace assets

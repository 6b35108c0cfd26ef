/*
 * Turns a .texts file into a LanguageAsset. The static object at the end ties the extension to
 * ReadTexts, which walks the lines of the outline, checks each and lets TextOf put full picture
 * names into the text. A faulty line is reported with its number and left out, while the others
 * still load.
 */
#include "core/localization/LanguageAsset.h"

#include <set>

#include "engine/base/Format.h"
#include "engine/data/Assets.h"
#include "engine/data/ReadFields.h"
#include "engine/draw/PictureName.h"

namespace core {

FIELDS(LanguageData, key, value)
FIELDS(LanguageAsset, values)

// "5 <sprite name=coin>" shows the coin of the file's own bundle, if it has one.
static std::string TextOf(const engine::OutlineWord& word) {
    constexpr std::string_view Picture = "<sprite name=";
    std::string text = word.text;
    // After a replacement the position stands at the start of the new name, so the search goes on
    // behind the mark just handled and a text may show several pictures.
    for (std::size_t at = text.find(Picture); at != text.npos; at = text.find(Picture, at)) {
        at += Picture.size();
        // Without a closing ">" find gives npos, and the name then runs to the end of the text.
        std::size_t end = std::min(text.find('>', at), text.size());
        // A copy of the word with only its text changed, so that ReadName still gets whatever else
        // the word carries.
        engine::OutlineWord name = word;
        name.text = text.substr(at, end - at);
        text.replace(at, end - at, engine::ReadName(name, &engine::PictureName::Find));
    }
    return text;
}

static std::unique_ptr<engine::DataAsset> ReadTexts(const engine::Outline& outline) {
    auto texts = std::make_unique<LanguageAsset>();
    std::set<std::string> keys;
    for (const engine::OutlineLine& line : outline.lines) {
        bool isText = line.clauses.size() == 1 && line.clauses[0].words.size() == 2;
        if (!isText || !line.below.empty()) {
            engine::ReportData(outline.file, line.number,
                               "a key and its text in quotes are needed");
        } else if (!keys.insert(line.clauses[0].Key()).second) {
            // The first text of a key wins; later ones are only reported.
            engine::ReportData(outline.file, line.number,
                               engine::Format("\"{0}\" stands here twice", line.clauses[0].Key()));
        } else {
            texts->values.push_back({line.clauses[0].Key(), TextOf(line.clauses[0].words[1])});
        }
    }
    return texts;
}

static const engine::Assets::KnownKind textFiles(".texts", ReadTexts);

}  // namespace core

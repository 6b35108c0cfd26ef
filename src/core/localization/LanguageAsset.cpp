#include "core/localization/LanguageAsset.h"

#include <set>

#include "engine/base/Format.h"
#include "engine/data/Assets.h"

namespace core {

FIELDS(LanguageData, key, value)
FIELDS(LanguageAsset, values)

static std::unique_ptr<engine::DataAsset> ReadTexts(const engine::Outline& outline) {
    auto texts = std::make_unique<LanguageAsset>();
    std::set<std::string> keys;
    for (const engine::OutlineLine& line : outline.lines) {
        bool isText = line.clauses.size() == 1 && line.clauses[0].words.size() == 2;
        if (!isText || !line.below.empty()) {
            engine::ReportData(outline.file, line.number,
                               "a key and its text in quotes are needed");
        } else if (!keys.insert(line.clauses[0].Key()).second) {
            engine::ReportData(outline.file, line.number,
                               engine::Format("\"{0}\" stands here twice", line.clauses[0].Key()));
        } else {
            texts->values.push_back({line.clauses[0].Key(), line.clauses[0].words[1].text});
        }
    }
    return texts;
}

static const engine::Assets::KnownKind textFiles(".texts", ReadTexts);

}  // namespace core

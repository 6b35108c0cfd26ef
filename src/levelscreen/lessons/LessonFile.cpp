#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/data/ReadFields.h"
#include "levelscreen/lessons/FUESettings.h"
#include "story/scenes/PhraseBook.h"

namespace levelscreen {

using engine::OutlineLine;

// A tutorial as a person writes it: the level in which it plays, and below it a line for each step,
// a sentence of lessons.phrases or an action by its kind.
//
//     level 2
//       swap 4 3 with 4 4: Four in a row make a bomb.
//       tap the bomb: Tap it twice, and hold on to your cup.
//     later
//
// "later" is for players who are past that level and meet the thing again without having had the
// tutorial. Without lines of its own it is the same.
class LessonReader {
public:
    explicit LessonReader(const engine::Outline& outline)
        : file(outline.file),
          book(engine::ParseOutline(engine::Content::Read(BookName).value_or(""), BookName)),
          fields(file, FindAsset) {}

    std::unique_ptr<FUEItem> Read(const engine::Outline& outline) {
        auto item = std::make_unique<FUEItem>();
        const std::size_t name = file.rfind('/') + 1;
        item->key = file.substr(name, file.rfind('.') - name);
        for (const OutlineLine& line : outline.lines) {
            const std::string word = line.Empty() ? "" : line.clauses[0].Key();
            if (word == "level" && line.clauses[0].words.size() == 2) {
                ReadLevel(line, item->steps.emplace_back());
                usual = &line;
            } else if (word == "later") {
                ReadSteps(line.below.empty() && usual ? *usual : line, item->dynamicMechanic);
            } else if (word == "always") {
                item->shouldRepeat = true;
            } else {
                engine::ReportData(file, line.number,
                                   "a tutorial has levels, \"later\", \"always\"");
            }
        }
        fields.Finish();
        return item;
    }

private:
    static constexpr const char* BookName = "settings_fue:lessons.phrases";

    static bool FindAsset(const engine::OutlineWord& word, const engine::Type&,
                          const engine::FieldReader::Take& take) {
        return take(engine::Assets::Load(engine::ReadName(word, &engine::Assets::Find)));
    }

    // "level 3, match3Type Training, match3TypeKey pandas"
    void ReadLevel(const OutlineLine& line, FUELevel& level) {
        OutlineLine head = line;
        head.below.clear();
        head.clauses[0].words[0].text = "match3Level";
        fields.ReadLine(match3::LevelCondition::StaticType(), &level.condition, head);
        ReadSteps(line, level.mechanic);
    }

    void ReadSteps(const OutlineLine& line, FUEMechanic& mechanic) {
        for (const OutlineLine& step : line.below) {
            std::optional<OutlineLine> full = step.Empty() ? std::nullopt : book.InFull(step);
            const engine::Type* kind = full ? engine::Type::Find(full->clauses[0].Key()) : nullptr;
            if (!kind || !kind->make || !kind->Is(FUEAction::StaticType())) {
                engine::ReportData(file, step.number, "this is no step of a tutorial");
                continue;
            }
            std::unique_ptr<FUEAction> action(
                static_cast<FUEAction*>(kind->asReferable(kind->make())));
            fields.ReadLine(*kind, dynamic_cast<void*>(action.get()), full->BehindFirstWord());
            core::Language::KnowSpoken(action->data.popupTextKey);
            mechanic.actions.push_back(std::move(action));
        }
    }

    const std::string& file;
    story::PhraseBook book;
    engine::FieldReader fields;
    const OutlineLine* usual = nullptr;
};

static std::unique_ptr<engine::DataAsset> ReadLesson(const engine::Outline& outline) {
    return LessonReader(outline).Read(outline);
}

static const engine::Assets::KnownKind lessonFiles(".lesson", ReadLesson);

}  // namespace levelscreen

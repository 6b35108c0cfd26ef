/*
 * Loads the event assets one by one and gathers what is wrong with them as lines of text, then
 * does the same for the calendar. FaultsOfEvents owns the list and passes it down by reference;
 * the checks append to it and go on, so one run tells of several faults. For each event the name
 * of its file comes first, then its gifts, and, if it has a level part, its levels and texts.
 * Nothing here changes an event.
 */
#include "tools/events/EventCheck.h"

#include <set>

#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/data/FieldText.h"
#include "engine/data/Outline.h"
#include "events/SpecialEventItem.h"
#include "events/SpecialEventSettings.h"
#include "events/infinity/InfinityLevelEventPart.h"
#include "events/kinds/BaseVelmPartyEventItem.h"
#include "events/parts/EndlessRewardPart.h"
#include "events/parts/LevelEventPart.h"
#include "match3/levels/choice/LevelLoadController.h"

namespace tools {

using engine::Format;
using Faults = std::vector<std::string>;

static bool IsEvent(const std::string& id) {
    return core::Settings::Get<events::SpecialEventSettings>().GetItem(id) != nullptr;
}

// The level in match3Data has to be one more than the number of levels in the group that its type
// and key select: a group of 30 needs 31. The line is copied because an infinity part puts its
// maxRandomLevel in place of the level before the comparison.
static void CheckLevels(const events::LevelEventPart& part, const std::string& file,
                        Faults& faults) {
    settings::AdditionalMatch3Data line = part.match3Data;
    if (const auto* drawn = dynamic_cast<const events::InfinityLevelEventPart*>(&part)) {
        line.level = drawn->maxRandomLevel;
    }
    const auto* found =
        match3::LevelLoadController::GetBalanceGroupByTypeAndKey(line.type, line.key);
    if (!found) {
        faults.push_back(Format("{0}: Match3Levels.xml has no levels with type=\"{1}\" key=\"{2}\"",
                                file, engine::NameOf(line.type), line.key));
    } else if (std::ssize(found->levels) + 1 != line.level) {
        faults.push_back(
            Format("{0}: {1} has {2} levels in Match3Levels.xml, so match3Data ends with {3}, "
                   "one more; not with {4}",
                   file, line.key, found->levels.size(), found->levels.size() + 1, line.level));
    }
}

// What was given is remembered by its level. `most` is 0 where there is no last one.
static void CheckGifts(const events::RewardPart& gifts, int most, const std::string& file,
                       Faults& faults) {
    std::set<int> levels;
    for (const events::RewardEventData& gift : gifts.rewards) {
        // The insertion fails if an earlier gift has the same level, so it is the later gift that
        // is reported.
        if (!levels.insert(gift.level).second) {
            faults.push_back(
                Format("{0}: two gifts have the level {1}: the second would be given "
                       "again at each start",
                       file, gift.level));
        }
        // The last level itself can be reached: with 30 levels a gift at 30 passes and one at 31
        // does not. Where `most` is 0, only negative levels are reported.
        if (gift.level < 0 || (most > 0 && gift.level > most)) {
            faults.push_back(
                Format("{0}: nobody reaches the gift at {1}, as there are {2} levels or tasks",
                       file, gift.level, most));
        }
    }
}

static void CheckEvent(const events::SpecialEventItem& event, const std::string& file,
                       Faults& faults) {
    const bool isTask = dynamic_cast<const events::DailyTaskSubEventItem*>(&event) != nullptr;
    // A daily task may lie in a deeper folder, so it keeps the folder of its own file, up to and
    // including the last slash; other events have to lie directly in events:.
    const std::string folder = isTask ? file.substr(0, file.rfind('/') + 1) : "events:";
    if (file != Format("{0}{1}.asset", folder, event.id)) {
        faults.push_back(
            Format("{0}: an event is found by its file, so this one is {1}.asset", file, event.id));
    }
    const auto* levels = event.GetPart<events::LevelEventPart>();
    if (const auto* gifts = event.GetPart<events::RewardPart>()) {
        const bool isEndless = dynamic_cast<const events::EndlessRewardPart*>(gifts) != nullptr;
        const auto* party = dynamic_cast<const events::BaseVelmPartyEventItem*>(&event);
        // The tasks of a party take precedence over levels. Otherwise the level in match3Data is
        // one past the last, so 31 there lets gifts go up to 30. Endless rewards, and events with
        // neither tasks nor levels, get 0, which means no upper end.
        const int most = party                  ? party->GetTotalTasksCount()
                         : levels && !isEndless ? levels->match3Data.level - 1
                                                : 0;
        CheckGifts(*gifts, most, file, faults);
    }
    if (!levels) {
        return;
    }
    CheckLevels(*levels, file, faults);
    for (const char* text : {".Line", ".Win", ".End"}) {
        if (!core::Language::Has(event.id + text, "Events")) {
            faults.push_back(Format("{0}: the sheet Events has no {1}{2}", file, event.id, text));
        }
    }
}

static void CheckCalendar(Faults& faults) {
    const std::string file = "tools:EventCalendar.txt";
    // A calendar that cannot be read counts as an empty text.
    const std::string text = engine::Content::Read(file).value_or("");
    std::string before;
    for (const engine::OutlineLine& line : engine::ParseOutline(text, file).lines) {
        const std::string id = line.Empty() ? "" : line.clauses[0].Key();
        if (!IsEvent(id)) {
            faults.push_back(
                Format("{0}:{1}: there is no live event \"{2}\"", file, line.number, id));
        }
        // The ids have to ascend as std::string compares them, so capitals come before small
        // letters; equal neighbours pass. Each line is compared with the one just above it, even
        // if that one was at fault: in a, c, b, d only b is reported.
        if (id < before) {
            faults.push_back(
                Format("{0}:{1}: {2} comes before {3}", file, line.number, id, before));
        }
        before = id;
    }
}

Faults FaultsOfEvents() {
    Faults faults;
    for (const std::string& file : engine::Content::List(".asset", "events")) {
        const std::string name = "events:" + file;
        // Assets are loaded by name without the ending: events:Some.asset is asked for as
        // events:Some. Whatever is no SpecialEventItem fails the cast below and is passed over.
        engine::DataAsset* asset = engine::Assets::Load(name.substr(0, name.rfind('.')));
        if (auto* event = dynamic_cast<events::SpecialEventItem*>(asset)) {
            CheckEvent(*event, name, faults);
        }
    }
    CheckCalendar(faults);
    return faults;
}

}  // namespace tools

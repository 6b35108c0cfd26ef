#include "story/quests/QuestSystem.h"

#include "assets/bundles/FullBundleVersion.h"
#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "engine/data/Content.h"
#include "engine/data/Outline.h"
#include "game/GameSteps.h"
#include "game/LevelLines.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "game/save/StorageController.h"
#include "story/quests/QuestXml.h"

namespace story {

FIELDS(QuestSystem)

// --- reading

bool QuestSystem::Initialize() {
    Chapters.Clear();
    EventPacks.Clear();
    AnimalAreaPacks.Clear();
    byName.clear();
    CurrentChaperId.clear();
    return ReadXml();
}

bool QuestSystem::ReadXml() {
    std::string error = "it is missing";
    std::optional<std::string> text = engine::Content::Read(QuestXml::File);
    std::optional<engine::Xml> xml = text ? engine::Xml::Parse(*text, error) : std::nullopt;
    if (!xml) {
        engine::Log::Error("Problem loading XML: {0}", error);
        return false;
    }
    ReadSection(*xml);
    for (Quest* quest : AllQuests()) {
        if (!byName.emplace(quest->Id, quest).second) {
            engine::ReportData(QuestXml::File, 0,
                               engine::Format("there are two quests \"{0}\"", quest->Id));
        }
    }
    UpdateQuestsRelations();
    return !Chapters.Empty();
}

void QuestSystem::ReadSection(const engine::Xml& root) {
    QuestXml::Each("location", root, [this](const engine::Xml& location) {
        const std::string id = location.Attribute("id");
        QuestXml::Each("chapter", location, [&](const engine::Xml& element) {
            auto chapter = std::make_unique<Chapter>();
            chapter->ReadXml(element);
            chapter->No = Chapters.Count() + 1;
            for (auto& [number, day] : chapter->Days) {
                day->locationID = id;
            }
            CurrentChaperId = CurrentChaperId.empty() ? chapter->Id : CurrentChaperId;
            const std::string key = chapter->Id;
            Chapters.Add(key, std::move(chapter));
        });
        QuestXml::Each("eventpack", location, [&](const engine::Xml& element) {
            auto pack = std::make_unique<EventPack>();
            pack->ReadXml(element);
            pack->locationID = id;
            EventPackSettings::SetCondition(*pack);
            const std::string key = pack->Id;
            EventPacks.Add(key, std::move(pack));
        });
        QuestXml::Each("animalarea", location, [&](const engine::Xml& element) {
            auto area = std::make_unique<AnimalAreaPack>();
            area->ReadXml(element);
            area->locationID = id;
            const std::string key = area->Id;
            AnimalAreaPacks.Add(key, std::move(area));
        });
    });
}

void QuestSystem::UpdateQuestsRelations() {
    std::vector<Quest*> all = AllQuests();
    for (Quest* quest : all) {
        quest->RequiredQuests = 0;
    }
    for (Quest* quest : all) {
        for (const auto* opened : {&quest->QuestsOnStart, &quest->QuestsOnFinish}) {
            for (const std::string& id : *opened) {
                if (Quest* next = GetQuestByName(id)) {
                    ++next->RequiredQuests;
                }
            }
        }
    }
    for (Quest* quest : all) {
        if (quest->RequiredQuests == 0) {
            quest->Status = Quest::State::Available;
        }
    }
}

// --- looking up

Quest* QuestSystem::GetQuestByName(const std::string& name) {
    auto quest = byName.find(name);
    return quest == byName.end() ? nullptr : quest->second;
}

template <class Do>
void QuestSystem::EachPack(Do what) {
    for (auto& [id, chapter] : Chapters) {
        for (auto& [number, day] : chapter->Days) {
            what(*day);
        }
    }
    for (auto& [id, pack] : EventPacks) {
        what(*pack);
    }
    for (auto& [id, area] : AnimalAreaPacks) {
        what(*area);
    }
}

std::vector<Quest*> QuestSystem::AllQuests() {
    std::vector<Quest*> all;
    EachPack([&](BaseQuestPack& pack) {
        for (auto& [id, quest] : pack.Quests) {
            all.push_back(quest.get());
        }
    });
    return all;
}

std::vector<QuestGroup*> QuestSystem::AllQuestGroups() {
    std::vector<QuestGroup*> all;
    EachPack([&](BaseQuestPack& pack) {
        for (auto& [id, group] : pack.QuestGroups) {
            all.push_back(&group);
        }
    });
    return all;
}

Chapter* QuestSystem::GetCurrentChapter() {
    auto* chapter = Chapters.Find(CurrentChaperId);
    return chapter ? chapter->get() : nullptr;
}

AnimalAreaPack* QuestSystem::GetAnimalAreaPack(const std::string& key) {
    auto* area = AnimalAreaPacks.Find(key);
    return area ? area->get() : nullptr;
}

std::vector<Quest*> QuestSystem::GetAllAvailableQuests() {
    std::vector<Quest*> open = AllQuests();
    std::erase_if(open, [](const Quest* quest) { return !quest->IsOpen(); });
    return open;
}

int QuestSystem::GetAvailableQuestsCount() {
    Chapter* chapter = GetCurrentChapter();
    Day* day = chapter ? chapter->GetCurrentDay() : nullptr;
    std::size_t rows = day ? day->GetAvailableQuestGroups().size() : 0;
    for (auto& [id, area] : AnimalAreaPacks) {
        rows += area->GetAvailableQuestGroups().size();
    }
    for (auto& [id, pack] : EventPacks) {
        rows += std::ranges::count_if(pack->GetAvailableQuestGroups(),
                                      &QuestGroup::GetAvalailableEventsQuest);
    }
    return static_cast<int>(rows);
}

// --- going on

bool QuestSystem::NextChapter() {
    Chapter* current = GetCurrentChapter();
    for (auto& [id, chapter] : Chapters) {
        if (current && chapter->No == current->No + 1) {
            CurrentChaperId = id;
            return true;
        }
    }
    return false;
}

void QuestSystem::RunZeroQuests() {
    if (Chapter* chapter = GetCurrentChapter()) {
        chapter->RunZeroQuests();
    }
}

void QuestSystem::UpdateFromLoadScene() {
    for (auto& [id, pack] : EventPacks) {
        pack->TryRunEventPack();
    }
}

static const game::ParkStep updateQuests(game::ParkEntry::UpdateQuests, [] {
    if (QuestSystem* quests = QuestSystem::Instance()) {
        quests->UpdateFromLoadScene();
    }
});

void QuestSystem::FixEmptyQuests() {
    Chapter* chapter = GetCurrentChapter();
    if (chapter && GetAvailableQuestsCount() == 0) {
        chapter->NextDayFix();
    }
}

static void CompleteQuietly(Quest& quest, QuestSystem& quests) {
    quest.Status = Quest::State::Complete;
    for (const std::string& id : quest.QuestsOnFinish) {
        Quest* next = quests.GetQuestByName(id);
        if (next && next->Status == Quest::State::Locked) {
            next->Status = Quest::State::Available;
        }
    }
}

void QuestSystem::RepairQuests() {
    Chapter* current = GetCurrentChapter();
    if (current && !current->GetCurrentDay() && NextChapter()) {
        current = GetCurrentChapter();
    }
    FixEmptyQuests();
    for (auto& [id, chapter] : Chapters) {
        for (auto& [number, day] : chapter->Days) {
            // Several chapters may happen in one location: its number says nothing here.
            bool isPast =
                current && (chapter->No < current->No ||
                            (chapter->No == current->No && number < current->CurrentDayId));
            for (auto& [name, quest] : day->Quests) {
                if (isPast && quest->Status == Quest::State::Available) {
                    CompleteQuietly(*quest, *this);
                }
            }
        }
    }
}

void QuestSystem::SaveProgress() {
    game::StorageController::Instance()->SaveAll(game::FromMatch3::No);
}

analytics::DTOQuest QuestSystem::Report(const Quest& quest, const std::string& action) {
    analytics::DTOQuest report{
        .taskId = quest.Id,
        .taskType = quest.QuestLine,
        .taskActionId = action,
        .currencySpent = quest.PriceCurrency,
        .levelId = game::LevelLines::Instance()->GetMatch3Level(),
        .locationUnlocked = !quest.GetCurrentPack().AnyAvailableQuest(),
        .bundleVersion = assets::FullBundleVersion(),
        .location = Instance()->CurrentChaperId,
    };
    if (Chapter* chapter = Instance()->GetCurrentChapter()) {
        report.gameDay = chapter->CurrentDayId;
    }
    for (const auto& currency : game::Saved<game::ProgressData>().GetAllCurrency()) {
        report.currencyBalance[currency.type] = currency.value;
    }
    return report;
}

}  // namespace story

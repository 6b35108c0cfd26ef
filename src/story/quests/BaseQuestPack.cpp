#include "story/quests/BaseQuestPack.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/data/Outline.h"
#include "story/quests/QuestXml.h"

namespace story {

template <class Test>
static Quest* First(const std::vector<Quest*>& quests, Test test) {
    auto found = std::ranges::find_if(quests, test);
    return found == quests.end() ? nullptr : *found;
}

Quest* QuestGroup::GetAvalailableQuest() const {
    return First(Quests, &Quest::IsOpen);
}

Quest* QuestGroup::GetAvalailableEventsQuest() const {
    return First(Quests, [](const Quest* quest) {
        return quest->EventsQuest && !quest->Autostart && quest->IsOpen();
    });
}

int QuestGroup::GetCompletedGuestsCount() const {
    return static_cast<int>(std::ranges::count_if(Quests, &Quest::IsComplete));
}

game::BaseProductsPack* QuestGroup::GetRewardPack() const {
    Quest* rewarded =
        First(Quests, [](const Quest* quest) { return !quest->QuestRewardPackId.empty(); });
    return rewarded ? rewarded->GetRewardPack() : nullptr;
}

void BaseQuestPack::ReadXml(const engine::Xml& xml) {
    Id = QuestXml(xml).Required("id");
    Name = xml.Attribute("name");
    QuestXml::Each("quests", xml, [this](const engine::Xml& quests) { ReadQuests(quests); });
}

void BaseQuestPack::ReadQuests(const engine::Xml& xml) {
    QuestXml::Each("quest", xml, [this](const engine::Xml& element) {
        auto quest = std::make_unique<Quest>(*this);
        quest->ReadXml(element);
        quest->QuestLine = QuestLine();
        quest->QuestPack = Name;
        if (Quests.Contains(quest->Id)) {
            engine::ReportData(QuestXml::File, element.line,
                               engine::Format("there are two quests \"{0}\"", quest->Id));
        } else {
            AddQuest(std::move(quest));
        }
    });
}

void BaseQuestPack::AddQuest(std::unique_ptr<Quest> quest) {
    QuestGroup* group = QuestGroups.Find(quest->GroupId);
    if (!group) {
        group = &QuestGroups.Add(quest->GroupId, {quest->GroupId, quest->QuestPack, {}});
    }
    group->AddQuest(*quest);
    const std::string id = quest->Id;
    Quests.Add(id, std::move(quest));
}

std::vector<QuestGroup*> BaseQuestPack::GetAvailableQuestGroups() {
    std::vector<QuestGroup*> open;
    for (auto& [id, group] : QuestGroups) {
        if (group.GetAvalailableQuest()) {
            open.push_back(&group);
        }
    }
    return open;
}

std::vector<QuestGroup*> BaseQuestPack::GetCompletedQuestGroups() {
    std::vector<QuestGroup*> done;
    for (auto& [id, group] : QuestGroups) {
        if (!group.GetAvalailableQuest()) {
            done.push_back(&group);
        }
    }
    return done;
}

template <class Test>
std::vector<Quest*> BaseQuestPack::Which(Test test) {
    std::vector<Quest*> found;
    for (auto& [id, quest] : Quests) {
        if (std::invoke(test, *quest)) {
            found.push_back(quest.get());
        }
    }
    return found;
}

std::vector<Quest*> BaseQuestPack::GetAvailableQuests() {
    return Which(&Quest::IsOpen);
}

std::vector<Quest*> BaseQuestPack::GetCompletedQuests() {
    return Which(&Quest::IsComplete);
}

bool BaseQuestPack::AllLockedQuests() {
    return Which([](const Quest& quest) { return quest.Status != Quest::State::Locked; }).empty();
}

// One that is opened meanwhile has its turn, too, when it stands further down.
void BaseQuestPack::RunZeroQuests() {
    for (auto& [id, quest] : Quests) {
        if (quest->Status == Quest::State::Available && quest->Autostart) {
            quest->Start();
        }
    }
}

}  // namespace story

#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/util/OrderedMap.h"
#include "story/quests/Quest.h"

namespace story {

// Quests that the list shows as one row: the first of them that is open.
class QuestGroup {
public:
    std::string Id;
    std::string PackId;
    std::vector<Quest*> Quests;

    void AddQuest(Quest& quest) { Quests.push_back(&quest); }
    Quest* GetAvalailableQuest() const;
    Quest* GetAvalailableEventsQuest() const;  // one that doesn't start by itself
    bool IsSingleQuestGroup() const { return Quests.size() == 1; }
    int GetGuestsCount() const { return static_cast<int>(Quests.size()); }
    int GetCompletedGuestsCount() const;
    bool GroupIsCompleted() const { return GetCompletedGuestsCount() == GetGuestsCount(); }
    bool IsReadyForReward() const { return GetCompletedGuestsCount() == GetGuestsCount() - 1; }
    game::BaseProductsPack* GetRewardPack() const;
};

// Quests that belong together: those of a day or of an animals' area.
class BaseQuestPack {
public:
    virtual ~BaseQuestPack() = default;

    std::string Id;
    std::string Name;
    std::string locationID;  // in which scene of the park it happens
    core::OrderedMap<std::string, std::unique_ptr<Quest>> Quests;
    core::OrderedMap<std::string, QuestGroup> QuestGroups;

    virtual void ReadXml(const engine::Xml& xml);
    virtual std::string GetTextId() const { return Id; }
    virtual std::vector<QuestGroup*> GetAvailableQuestGroups();

    std::vector<Quest*> GetAvailableQuests();
    int GetAvailableQuestsCount() { return static_cast<int>(GetAvailableQuests().size()); }
    bool AnyAvailableQuest() { return !GetAvailableQuests().empty(); }
    bool AllLockedQuests();
    std::vector<Quest*> GetCompletedQuests();
    std::vector<QuestGroup*> GetCompletedQuestGroups();
    int GetTotalQuestsCount() const { return Quests.Count(); }
    int GetCompletedQuestsCount() { return static_cast<int>(GetCompletedQuests().size()); }

    // Starts what starts by itself.
    void RunZeroQuests();

protected:
    virtual const char* QuestLine() const = 0;
    void ReadQuests(const engine::Xml& xml);

private:
    void AddQuest(std::unique_ptr<Quest> quest);
    template <class Test>
    std::vector<Quest*> Which(Test test);
};

class AnimalAreaPack : public BaseQuestPack {
protected:
    const char* QuestLine() const override { return "Area"; }
};

}  // namespace story

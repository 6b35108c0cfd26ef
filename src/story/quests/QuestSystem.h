#pragma once

#include "analytics/DTOQuest.h"
#include "core/util/MonoSingleton.h"
#include "story/quests/Chapter.h"
#include "story/quests/EventPack.h"

namespace story {

// The whole story: all chapters with their quests, and where the player is in it.
class QuestSystem : public core::MonoSingleton<QuestSystem> {
    REFLECTED(core::MonoSingleton<QuestSystem>)

    core::OrderedMap<std::string, std::unique_ptr<Chapter>> Chapters;
    core::OrderedMap<std::string, std::unique_ptr<AnimalAreaPack>> AnimalAreaPacks;
    core::OrderedMap<std::string, std::unique_ptr<EventPack>> EventPacks;
    std::string CurrentChaperId;

    // Reads the story anew. False, and said in the log, when there is none.
    bool Initialize();

    Quest* GetQuestByName(const std::string& name);  // null when there is none
    std::vector<Quest*> AllQuests();
    std::vector<QuestGroup*> AllQuestGroups();
    Chapter* GetCurrentChapter();
    AnimalAreaPack* GetAnimalAreaPack(const std::string& key);
    std::vector<Quest*> GetAllAvailableQuests();
    int GetAvailableQuestsCount();  // rows that the journal has to show

    bool NextChapter();  // false after the last one
    void RunZeroQuests();
    void UpdateFromLoadScene();  // the player is in the park
    void FixEmptyQuests();       // a day without open quests is over
    void SaveProgress();
    // An older save may have left quests of past days open.
    void RepairQuests();

    // Opens what nobody points to, and counts who points to the others.
    void UpdateQuestsRelations();

    static analytics::DTOQuest Report(const Quest& quest, const std::string& action);

private:
    template <class Do>
    void EachPack(Do what);
    bool ReadXml();
    void ReadSection(const engine::Xml& section);

    std::map<std::string, Quest*> byName;
};

}  // namespace story

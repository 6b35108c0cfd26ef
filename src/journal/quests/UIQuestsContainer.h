#pragma once

#include <memory>
#include <optional>

#include "core/localization/Language.h"
#include "core/util/ObjectsPool.h"
#include "journal/quests/MeantTap.h"
#include "journal/quests/UIQuestElement.h"

namespace journal {

// Where some quests of the list belong: those of the day have no title, all others that of their
// pack.
class UIQuestPackElement : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> groupTitleText;

    void SetQuestGroup(const std::string& packId);
    void UpdateTexts();

private:
    std::string _questPack;
};

// The list of quests: a row for each group that has something to do. What has a row keeps its
// place, what is new comes last.
class UIQuestsContainer : public engine::Component, public core::ILocalize {
    REFLECTED(engine::Component)

    engine::Ref<UIQuestElement> elementTemplate;
    engine::Ref<UIQuestPackElement> packTemplate;
    engine::Ref<engine::SceneObject> elementsRoot;
    engine::Ref<MeantTap> still;               // over the rows while they move
    engine::Ref<engine::SceneObject> company;  // below the rows, if they leave room

    enum class Animation { No, Yes };
    void UpdateContent(Animation animation);
    void RemoveAllQuests();

    // What is to be shown: the quests of the day, then those of the animals and of live events.
    virtual std::vector<story::QuestGroup*> GetAvailableQuestGroups() const;
    static std::vector<story::QuestGroup*> GetCurrentDayQuestGroups();
    static std::vector<story::QuestGroup*> GetAvailableAnimalsQuestGroups();
    // Those that the player starts: an event may have others, which only lead to its scenes.
    static std::vector<story::QuestGroup*> GetAvailableEventsQuestGroups();

    UIQuestElement* GetFirstQuestElement();
    UIQuestElement* GetQuestElement(const std::string& groupId);  // null when it has no row
    bool HasQuestElement(const std::string& groupId) { return GetQuestElement(groupId); }

    void TakeBack(UIQuestElement& row);  // it is of no use any more

    // Rows move for so long, and the player needs a moment to see it.
    void WhileMoving(float seconds);
    void EachStep() override;

    void OnLanguageSwitch() override { UpdateAllTexts(); }

private:
    void AddQuestElement(story::QuestGroup& group, Animation animation);
    UIQuestPackElement& HeaderOf(const std::string& packId);
    void RemoveAllBut(const std::vector<story::QuestGroup*>& wanted);
    void ShowHeaders();
    void UpdateAllTexts();

    double movesUntil = 0;
    core::OrderedMap<std::string, engine::Ref<UIQuestElement>> rows;  // by their groups
    core::OrderedMap<std::string, engine::Ref<UIQuestPackElement>> activePacks;
    std::optional<core::ObjectsPool<UIQuestElement>> elementsPool;
};

}  // namespace journal

#pragma once

#include <optional>

#include "journal/UIBaseJournalWindow.h"
#include "journal/quests/UIQuestsContainer.h"
#include "shop/Bank.h"

namespace journal {

// A page with a list of quests. It does what their buttons say: starts and ends them, takes the
// price, or tells the player what is missing.
class UIQuestJournal : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<UIQuestsContainer> questsContainer;
    shop::PurchaseSource source;

    // A quest of another scene of the park: asks whether to go there.
    using AskToGo = bool (*)(const story::Quest& quest);
    static inline AskToGo AskToGoWhereItIs = nullptr;

    UIBaseJournalWindow& ParentWindow() const;
    virtual story::BaseQuestPack* GetCurrentPack() const;  // null when there is none
    virtual void UpdateQuests();
    void ClearAllQuests();

    void WhenEnabled() override { MarkSeen(); }  // whoever sees it knows what is new

    virtual void OnButtonComplete(UIQuestElement& card);
    virtual void CompleteQuest(UIQuestElement& card);
    virtual void OnSpeedUpButton(UIQuestElement& card);
    virtual void OnButtonFinish(UIQuestElement& card);
    virtual void OnButtonForceFinish(UIQuestElement& card);
    virtual void OnButtonShowReward(UIQuestElement& card);

private:
    void MarkSeen() const;
    bool PreviosQuestCompleted(int questsToDo);

    std::optional<int> _prevQuestsDifference;
};

}  // namespace journal

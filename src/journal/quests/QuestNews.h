#pragma once

#include <set>

#include "core/util/MonoSingleton.h"
#include "story/quests/QuestSystem.h"

namespace journal {

// Tells the player what the story has opened: badges on the way to the journal's lists, until he
// has looked at them, and notes on the park's screen.
class QuestNews : public core::MonoSingleton<QuestNews>, public story::IQuestHandler {
    REFLECTED(core::MonoSingleton<QuestNews>)

    void BeginAnew();  // with another save: what is open already is no news
    void Tell();
    void MarkSeen(story::BaseQuestPack& pack);  // all that is open in it now

    void CompleteQuest(story::Quest& quest) override;

    void Init() override;

    // It can be paid for, or what was built waits for a tap.
    static bool CanGoOn(const story::Quest& quest);
    // Anything of that, or something is to be explained.
    static bool IsAnythingWaiting();

private:
    int CountUnseen(story::BaseQuestPack& pack) const;
    void UpdateBadges() const;

    std::set<std::string> told;  // quests, by their names
    std::set<std::string> seen;
};

}  // namespace journal

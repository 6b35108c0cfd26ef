#include "journal/quests/QuestNews.h"

#include "core/localization/Language.h"
#include "core/util/EventManager.h"
#include "core/util/Settings.h"
#include "game/GameSteps.h"
#include "game/products/ProductsPack.h"
#include "journal/quests/UIQuestsContainer.h"
#include "mainscreen/UIGameWindow.h"
#include "mainscreen/UIRewardPopupNew.h"
#include "settings/GameSettings.h"
#include "story/graph/ActionManager.h"
#include "story/graph/CallbackNode.h"
#include "ui/badges/UINotificationController.h"
#include "ui/windows/UIMainController.h"

namespace journal {

using story::Quest;
using story::QuestGroup;
using ui::UINotificationNames;

FIELDS(QuestNews)

static const game::StartStep countQuests(game::GameStart::InitBadges, [](game::Start) {
    QuestNews::CreateInstance(true).BeginAnew();
});

void QuestNews::Init() {
    core::EventManager::AddHandler(this);
    story::ActionManager::OnQueueStarted.Add(this, &QuestNews::MakeRoom);
    story::ActionManager::OnQueueFinished.Add(this, &QuestNews::Tell);
}

// A scene that plays already, as in the first minute of all, tells its quests at its end.
void QuestNews::BeginAnew() {
    told.clear();
    seen.clear();
    if (!story::ActionManager::Plays()) {
        for (const QuestGroup* group : UIQuestsContainer::GetCurrentDayQuestGroups()) {
            told.insert(group->GetAvalailableQuest()->Id);
        }
    }
    CountUnseen();
}

// A scene needs the whole screen.
void QuestNews::MakeRoom() {
    auto* screen = ui::MadeWindow<mainscreen::UIGameWindow>();
    if (screen && screen->questNotification) {
        screen->questNotification->HideNotifications();
    }
}

void QuestNews::Tell() {
    constexpr float Seconds = 3;
    auto* screen = ui::MadeWindow<mainscreen::UIGameWindow>();
    for (const QuestGroup* group : UIQuestsContainer::GetCurrentDayQuestGroups()) {
        const Quest& quest = *group->GetAvalailableQuest();
        const bool isLast = quest.Id == core::Settings::Get<settings::GameSettings>().maxQuest;
        if (told.insert(quest.Id).second && !isLast && screen && screen->questNotification) {
            screen->questNotification->ShowNotification(
                "Quest", quest.Icon(), core::Language::Get(quest.Id + ".Title", "Quests"), Seconds,
                Side::Left);
        }
    }
    CountUnseen();
}

static std::vector<QuestGroup*> AllThatIsOpen() {
    std::vector<QuestGroup*> all = UIQuestsContainer::GetCurrentDayQuestGroups();
    std::ranges::copy(UIQuestsContainer::GetAvailableAnimalsQuestGroups(), std::back_inserter(all));
    return all;
}

void QuestNews::MarkSeen() {
    for (const QuestGroup* group : AllThatIsOpen()) {
        seen.insert(group->GetAvalailableQuest()->Id);
    }
    CountUnseen();
}

void QuestNews::CountUnseen() const {
    const auto unseen = std::ranges::count_if(AllThatIsOpen(), [this](const QuestGroup* group) {
        return !seen.contains(group->GetAvalailableQuest()->Id);
    });
    auto& badges = ui::UINotificationController::CreateInstance(true);
    badges.RemoveNotifier(UINotificationNames::JournalNode);
    badges.AddNotifier(UINotificationNames::JournalNode, static_cast<int>(unseen));
}

// The last one of a group brings its present, however it was completed.
void QuestNews::CompleteQuest(Quest& quest) {
    if (!story::ActionManager::Plays()) {
        Tell();
    }
    const QuestGroup& group = *quest.GetCurrentPack().QuestGroups.Find(quest.GroupId);
    auto* pack = dynamic_cast<game::ProductsPack*>(group.GetRewardPack());
    if (pack && group.GroupIsCompleted()) {
        story::CallbackNode::AtSceneEnd([pack] {
            mainscreen::UIRewardPopupNew::Claim(pack, nullptr, ui::UIPopupWindow::Queue::Yes);
        });
    }
}

}  // namespace journal

#include "journal/quests/QuestNews.h"

#include <algorithm>

#include "core/localization/Language.h"
#include "core/util/EventManager.h"
#include "core/util/Settings.h"
#include "game/FUEController.h"
#include "game/GameSteps.h"
#include "game/products/ProductsPack.h"
#include "journal/areas/JournalController.h"
#include "journal/quests/UIQuestNotification.h"
#include "journal/quests/UIQuestsContainer.h"
#include "levelscreen/windows/UILevelCompleteWindow.h"
#include "rewards/UIRewardPopupWithFlight.h"
#include "settings/GameSettings.h"
#include "story/graph/ActionManager.h"
#include "story/graph/CallbackNode.h"
#include "story/quests/Today.h"
#include "ui/badges/UINotificationController.h"

namespace journal {

using story::Quest;
using story::QuestGroup;
using ui::UINotificationNames;

FIELDS(QuestNews)

static const game::StartStep countQuests(game::GameStart::InitBadges, [](game::Start) {
    QuestNews::CreateInstance(true).BeginAnew();
});

void QuestNews::Init() {
    levelscreen::UILevelCompleteWindow::IsAnythingWaiting = &QuestNews::IsAnythingWaiting;
    core::EventManager::AddHandler(this);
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
    UpdateBadges();
}

// It only says that the story goes on some day.
static bool IsLast(const Quest& quest) {
    return quest.Id == core::Settings::Get<settings::GameSettings>().maxQuest;
}

bool QuestNews::CanGoOn(const Quest& quest) {
    return !IsLast(quest) &&
           (quest.IsReady() || (quest.Status == Quest::State::Available && quest.EnoughCurrency()));
}

bool QuestNews::IsAnythingWaiting() {
    auto canGoOn = [](const QuestGroup* group) {
        const Quest* quest = group->GetAvalailableQuest();
        return quest && CanGoOn(*quest);
    };
    const auto* tutorials = game::FUEController::Instance();
    return (tutorials && tutorials->IsAnyFUEDue()) ||
           std::ranges::any_of(UIQuestsContainer::GetCurrentDayQuestGroups(), canGoOn) ||
           std::ranges::any_of(UIQuestsContainer::GetAvailableAnimalsQuestGroups(), canGoOn);
}

void QuestNews::Tell() {
    constexpr float Seconds = 3;
    UIQuestNotification* notes = UIQuestNotification::Instance();
    for (const QuestGroup* group : UIQuestsContainer::GetCurrentDayQuestGroups()) {
        const Quest& quest = *group->GetAvalailableQuest();
        if (told.insert(quest.Id).second && !IsLast(quest) && notes) {
            notes->ShowNotification("Quest", quest.Icon(), {quest.Id + ".Title", "Quests"}, Seconds,
                                    Side::Left);
        }
    }
    UpdateBadges();
}

void QuestNews::MarkSeen(story::BaseQuestPack& pack) {
    for (const QuestGroup* group : pack.GetAvailableQuestGroups()) {
        seen.insert(group->GetAvalailableQuest()->Id);
    }
    UpdateBadges();
}

int QuestNews::CountUnseen(story::BaseQuestPack& pack) const {
    return static_cast<int>(
        std::ranges::count_if(pack.GetAvailableQuestGroups(), [this](const QuestGroup* group) {
            const Quest& quest = *group->GetAvalailableQuest();
            return !seen.contains(quest.Id) && !IsLast(quest);
        }));
}

void QuestNews::UpdateBadges() const {
    auto& badges = ui::UINotificationController::CreateInstance(true);
    badges.RemoveNotifier(UINotificationNames::JournalNode);
    if (story::Day* today = story::Today()) {
        badges.AddNotifier(UINotificationNames::JournalNode, CountUnseen(*today));
    }
    for (auto& [id, pack] : story::QuestSystem::Instance()->AnimalAreaPacks) {
        badges.RemoveNotifier(UINotificationNames::AreasNode, id);
        JournalController* areas = JournalController::Instance();
        const JournalAnimalArea* area = areas ? areas->GetAnimalArea(id) : nullptr;
        if (area && area->Unlocked) {
            badges.AddNotifier(UINotificationNames::AreasNode, CountUnseen(*pack), id);
        }
    }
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
            rewards::UIRewardPopupWithFlight::Claim(pack, nullptr, ui::UIPopupWindow::Queue::Yes);
        });
    }
}

}  // namespace journal

#include "journal/quests/QuestNews.h"

#include "core/localization/Language.h"
#include "core/util/EventManager.h"
#include "core/util/Settings.h"
#include "game/GameSteps.h"
#include "game/products/ProductsPack.h"
#include "journal/areas/JournalController.h"
#include "journal/quests/UIQuestsContainer.h"
#include "mainscreen/UIGameWindow.h"
#include "mainscreen/UIRewardPopupWithFlight.h"
#include "settings/GameSettings.h"
#include "story/graph/ActionManager.h"
#include "story/graph/CallbackNode.h"
#include "story/quests/Today.h"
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

void QuestNews::MarkSeen(story::BaseQuestPack& pack) {
    for (const QuestGroup* group : pack.GetAvailableQuestGroups()) {
        seen.insert(group->GetAvalailableQuest()->Id);
    }
    CountUnseen();
}

void QuestNews::CountUnseen() const {
    auto count = [this](UINotificationNames badge, const std::string& id,
                        story::BaseQuestPack* pack) {
        const std::vector<QuestGroup*> open =
            pack ? pack->GetAvailableQuestGroups() : std::vector<QuestGroup*>();
        const auto unseen = std::ranges::count_if(open, [this](const QuestGroup* group) {
            return !seen.contains(group->GetAvalailableQuest()->Id);
        });
        auto& badges = ui::UINotificationController::CreateInstance(true);
        badges.RemoveNotifier(badge, id);
        badges.AddNotifier(badge, static_cast<int>(unseen), id);
    };
    count(UINotificationNames::JournalNode, "", story::Today());
    JournalController* areas = JournalController::Instance();
    for (const JournalAnimalArea* area :
         areas ? areas->GetAllJournalAnimalAreas() : std::vector<JournalAnimalArea*>()) {
        count(
            UINotificationNames::AreasNode, area->Id,
            area->Unlocked ? story::QuestSystem::Instance()->GetAnimalAreaPack(area->Id) : nullptr);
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
            mainscreen::UIRewardPopupWithFlight::Claim(pack, nullptr,
                                                       ui::UIPopupWindow::Queue::Yes);
        });
    }
}

}  // namespace journal

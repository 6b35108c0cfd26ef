#include "tools/selfplay/StoryPlayer.h"

#include <functional>

#include "engine/base/Random.h"
#include "game/Purse.h"
#include "journal/quests/QuestNews.h"
#include "journal/quests/UIQuestTab.h"
#include "journal/training/TrainingController.h"
#include "journal/training/UITrainingItem.h"
#include "story/quests/QuestSystem.h"

namespace tools {

using core::SoftCurrencyType;
using journal::QuestNews;
using journal::TrainingController;
using journal::TrainingItem;
using journal::UIQuestsContainer;
using journal::UITrainingItem;
using story::Quest;
using Pressed = StoryPlayer::Pressed;

static bool HasCoins(int amount) {
    return game::Purse::Instance()->HasCurrencyAmount(amount, SoftCurrencyType::Coins);
}

// --- quests, of the day and of the animals

static bool CanBeHurried(const Quest& quest) {
    return quest.IsTimeRunning() && HasCoins(quest.GetSkipPrice());
}

static std::vector<story::QuestGroup*> ListedQuests() {
    std::vector<story::QuestGroup*> all = UIQuestsContainer::GetCurrentDayQuestGroups();
    std::ranges::copy(UIQuestsContainer::GetAvailableAnimalsQuestGroups(), std::back_inserter(all));
    return all;
}

// --- what animals learn

static std::vector<TrainingItem*> Lessons() {
    auto* trainings = TrainingController::Instance();
    std::vector<TrainingItem*> all = trainings && trainings->IsOpen()
                                         ? trainings->GetTrainingItems()
                                         : std::vector<TrainingItem*>();
    std::erase_if(all, [](const TrainingItem* item) { return !item->Available(); });
    return all;
}

static Pressed Learn(UITrainingItem& card) {
    const TrainingItem& item = *card.Origin();
    if (item.upgrade.upgrade.IsComplete()) {
        card.OnPlayCutsceneButtonAction();
        return Pressed::Leads;
    }
    const settings::Price* price = item.GetCurrentPrice();
    if (price && HasCoins(price->value) && engine::Random::Decoration().Range(0, 2) == 0) {
        card.OnBuyButtonAction();
        return Pressed::Stays;
    }
    card.OnPlayButtonAction();
    return Pressed::Leads;
}

// --- all of it

bool StoryPlayer::HasAnything() {
    return !Lessons().empty() || std::ranges::any_of(ListedQuests(), [](story::QuestGroup* group) {
        const Quest* quest = group->GetAvalailableQuest();
        return quest && (QuestNews::CanGoOn(*quest) || CanBeHurried(*quest));
    });
}

Pressed StoryPlayer::PressAnything(journal::UIQuestJournalWindow& window) {
    std::vector<std::function<Pressed()>> buttons;
    auto* tab = dynamic_cast<journal::UIQuestTab*>(window.TabGroup().GetTab("Quests"));
    for (journal::UIQuestJournal* page : tab->questJournals) {
        for (story::QuestGroup* group : ListedQuests()) {
            auto* row = page->questsContainer->GetQuestElement(group->Id);
            if (row && QuestNews::CanGoOn(*row->Origin())) {
                buttons.push_back([row] { return row->OnZeroButtonClick(), Pressed::Leads; });
            } else if (row && CanBeHurried(*row->Origin())) {
                buttons.push_back([row] { return row->OnSpeedUpButtonClick(), Pressed::Stays; });
            }
        }
    }
    if (!Lessons().empty()) {
        window.TabGroup().OpenTab("Training");
        for (UITrainingItem* card : window.Object().FindAll<UITrainingItem>()) {
            if (card->Origin()->Available()) {
                buttons.push_back([card] { return Learn(*card); });
            }
        }
    }
    return buttons.empty() ? Pressed::Stays : engine::Random::Decoration().Pick(buttons)();
}

}  // namespace tools

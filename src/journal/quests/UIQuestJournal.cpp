#include "journal/quests/UIQuestJournal.h"

#include "account/ConnectionUtility.h"
#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "engine/base/IfAlive.h"
#include "game/Purse.h"
#include "game/products/DTOProduct.h"
#include "game/products/ProductsPack.h"
#include "journal/UIQuestJournalWindow.h"
#include "journal/quests/QuestNews.h"
#include "journal/quests/WhatIsLeft.h"
#include "levelscreen/windows/UIMaxMatch3LevelPopup.h"
#include "park/rating/RatingController.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "settings/GameSettings.h"
#include "shop/UINotEnoughKeysWindow.h"
#include "story/quests/Today.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIServicePopup.h"

namespace journal {

using analytics::AnalyticsConstants;
using core::SoftCurrencyType;
using levelscreen::UIMaxMatch3LevelPopup;
using park::RatingBalance;
using park::RatingController;
using story::Quest;
using story::QuestSystem;

FIELDS(UIQuestJournal, questsContainer, source)

// --- the list

UIBaseJournalWindow& UIQuestJournal::ParentWindow() const {
    return *engine::Ref(Object().FindAbove<UIBaseJournalWindow>());
}

story::BaseQuestPack* UIQuestJournal::GetCurrentPack() const {
    return story::Today();
}

void UIQuestJournal::UpdateQuests() {
    story::BaseQuestPack* pack = GetCurrentPack();
    if (!pack) {
        return ClearAllQuests();
    }
    using Animation = UIQuestsContainer::Animation;
    const int toDo = pack->GetTotalQuestsCount() - pack->GetCompletedQuestsCount();
    questsContainer->UpdateContent(PreviosQuestCompleted(toDo) ? Animation::Yes : Animation::No);
    if (Object().IsActive()) {
        MarkSeen();
    }
}

void UIQuestJournal::MarkSeen() const {
    QuestNews* news = QuestNews::Instance();
    story::BaseQuestPack* pack = GetCurrentPack();
    if (news && pack) {
        news->MarkSeen(*pack);
    }
}

void UIQuestJournal::ClearAllQuests() {
    questsContainer->RemoveAllQuests();
}

bool UIQuestJournal::PreviosQuestCompleted(int questsToDo) {
    return std::exchange(_prevQuestsDifference, questsToDo).value_or(questsToDo) != questsToDo;
}

// --- may it begin, or end?

static const SoftCurrencyType* FindMissing(const Quest& quest) {
    for (const auto& [currency, amount] : quest.PriceCurrency) {
        if (!game::Purse::Instance()->HasCurrencyAmount(amount, currency)) {
            return &currency;
        }
    }
    return nullptr;
}

static void LeadToMore(const Quest& quest, SoftCurrencyType missing) {
    if (auto* window = ui::Window<shop::UINotEnoughKeysWindow>()) {
        window->currencyType = missing;
        window->missing =
            quest.PriceCurrency.at(missing) - game::Purse::Instance()->GetCurrency(missing);
        window->OpenWindow();
    }
}

// The next day needs the server. Whoever has none hears what he can do meanwhile.
static bool WaitsForServer(const Quest& quest) {
    if (!quest.EndsTheDay() || account::ConnectionUtility::IsConnected()) {
        return false;
    }
    if (auto* popup = ui::Window<ui::UIServicePopup>()) {
        popup->OpenPopup(nullptr, core::Language::Get("NextChapter.LostConnection", "Journal"),
                         core::Language::Get("LostConnectionPopup.OK", "Common"), "",
                         core::Language::Get("NextChapter.Meanwhile", "Journal"),
                         "shared:ui/no-connection");
    }
    return true;
}

static bool IsHeldUp(const Quest& quest) {
    return WaitsForServer(quest) ||
           (UIQuestJournal::AskToGoWhereItIs && UIQuestJournal::AskToGoWhereItIs(quest));
}

// --- it begins

// The story's last page so far. Whoever taps it is led to what else there is to do.
static void TellStoryIsOver(const Quest& last, UIQuestJournalWindow* journal) {
    auto* popup = ui::Window<ui::UIServicePopup>();
    const std::optional<WhatIsLeft> left = WhatIsLeft::Find();
    if (!left || !popup || !journal) {
        return UIMaxMatch3LevelPopup::Show(UIMaxMatch3LevelPopup::BlockProgressType::Quest);
    }
    popup->OpenPopup(
        [journal = engine::Ref(journal),
         page = left->page](const core::PopupCallbackParameters& answer) {
            if (journal && answer.CallbackType == core::PopupCallbackType::Accepted) {
                journal->TabGroup().OpenTab(page);
            }
        },
        core::Language::Get(last.Id + ".Title", "Quests"), left->button, "", left->text,
        "shared:scene/red-panda-eager");
}

void UIQuestJournal::OnButtonComplete(UIQuestElement& card) {
    const Quest& quest = *card.Origin();
    if (quest.Id == core::Settings::Get<settings::GameSettings>().maxQuest) {
        TellStoryIsOver(quest, Object().FindAbove<UIQuestJournalWindow>());
    } else if (const SoftCurrencyType* missing = FindMissing(quest)) {
        ParentWindow().CloseWindow();
        LeadToMore(quest, *missing);
    } else if (!IsHeldUp(quest)) {
        CompleteQuest(card);
    }
}

static void Pay(const Quest& quest) {
    game::Purse& purse = *game::Purse::Instance();
    for (const auto& [currency, amount] : quest.PriceCurrency) {
        purse.TrySubstractCurrency(amount, currency);
        if (currency == SoftCurrencyType::Stars) {
            RatingController::AddRating(amount * RatingBalance::QUEST_REWARD,
                                        RatingBalance::QUEST_ACTION_ID);
        }
        game::DTOProduct::Of(AnalyticsConstants::GetProductByCurrency(currency), amount,
                             purse.GetCurrency(currency))
            .At(AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_LOCATION,
                AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION)
            .For(quest.Id, "quest")
            .Report(game::Moved::Spent);
    }
}

// The price was looked at before it flew: by now another press may have been quicker. The windows
// close first, since the quest's scene opens its own. It is saved with the quest or not at all.
static void StartAndPay(Quest& quest) {
    if (quest.Status != Quest::State::Available || FindMissing(quest)) {
        return;
    }
    ui::UIMainController::Instance()->AutoCloseAllWindow();
    quest.Start();
    Pay(quest);
    QuestSystem::Instance()->SaveProgress();
}

void UIQuestJournal::CompleteQuest(UIQuestElement& card) {
    QuestSystem::Instance()->SaveProgress();
    ParentWindow().BlockInput(nullptr);
    card.PlayStartQuestAnimation([quest = engine::Ref(card.Origin())] {
        if (quest) {
            StartAndPay(*quest);
        }
    });
}

// --- it takes its time, and ends

void UIQuestJournal::OnSpeedUpButton(UIQuestElement& card) {
    if (card.Origin()->SkipTimer()) {
        card.UpdateElement();
        ParentWindow().CloseWindow();
    } else {
        shop::Bank::Visit(source, source.buySourceId.key,
                          engine::IfAlive(&card, &UIQuestElement::UpdateElement));
    }
}

void UIQuestJournal::OnButtonFinish(UIQuestElement& card) {
    if (!IsHeldUp(*card.Origin())) {
        OnButtonForceFinish(card);
    }
}

void UIQuestJournal::OnButtonForceFinish(UIQuestElement& card) {
    QuestSystem& quests = *QuestSystem::Instance();
    quests.SaveProgress();
    ParentWindow().BlockInput(nullptr);
    ui::UIMainController::Instance()->AutoCloseAllWindow();
    card.Origin()->Complete();
    quests.SaveProgress();
}

void UIQuestJournal::OnButtonShowReward(UIQuestElement& card) {
    rewards::UIRewardTooltipPopup::Show(card.GetQuestGroup().GetRewardPack(), *card.rewardButton);
}

}  // namespace journal

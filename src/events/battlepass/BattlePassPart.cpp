#include "events/battlepass/BattlePassPart.h"

#include <algorithm>
#include <set>

#include "analytics/AnalyticsController.h"
#include "analytics/DTOBattlePassProgress.h"
#include "analytics/DTOBattlePassWindow.h"
#include "core/util/UIConstants.h"
#include "events/CompositeEventItem.h"
#include "events/parts/RewardPart.h"
#include "game/LevelLines.h"
#include "game/Purse.h"
#include "game/products/DTOProduct.h"
#include "game/products/Present.h"
#include "game/purchases/IAPHistory.h"
#include "story/CutsceneSource.h"

namespace events {

using analytics::AnalyticsConstants;
using analytics::AnalyticsController;
using game::Product;

FIELDS(BattlePassPart::BattlePassRewardData, goal, rewardIndex, paid, art, nameText)
FIELDS(BattlePassPart, maxProgress, rewards, finalPaidPackInfo)

RewardPart& BattlePassPart::Gifts() const {
    return *EventItem->GetPart<RewardPart>();
}

std::vector<const BattlePassPart::BattlePassRewardData*> BattlePassPart::All() const {
    std::vector<const BattlePassRewardData*> all;
    for (const BattlePassRewardData& reward : rewards) {
        all.push_back(&reward);
    }
    if (finalPaidPackInfo.goal > 0) {
        all.push_back(&finalPaidPackInfo);
    }
    return all;
}

// --- its time

void BattlePassPart::OnInit() {
    std::set<int> sorted;
    for (const BattlePassRewardData* reward : All()) {
        sorted.insert(reward->goal);
    }
    goals.assign(sorted.begin(), sorted.end());
    lastShownGoal = GetLastGoal(progress);
    AnalyticsController::AddHandler(this);
    if (auto* sale = EventItem->GetPart<BuySeasonIapEventPart>()) {
        sale->OnBuyIap.Add(this, &BattlePassPart::WhenPaid);
    }
}

// It was paid for in time, and the store took its own.
void BattlePassPart::WhenPaid(shop::IAPProduct*, shop::TXN_RESULT) {
    if (EventItem->Ended() && CountDue() > 0) {
        ReceiveAllRewards();
        EventItem->GetPart<BuySeasonIapEventPart>()->CloseSeason();
    }
}

void BattlePassPart::UpdateEvent() {
    if (HasNewGoal()) {
        EventItem->ShowPopup();
    }
}

void BattlePassPart::EndEvent() {
    ReceiveAllRewards();
    levelsCompleteAfterStart = 0;
    AnalyticsController::RemoveHandler(this);
}

void BattlePassPart::OnDisable() {
    AnalyticsController::RemoveHandler(this);
}

void BattlePassPart::Load(const EventData::SEvent& record) {
    progress = record.progress;
    levelsCompleteAfterStart = record.levelsCompleteAfterStart;
}

void BattlePassPart::Save(EventData::SEvent& record) const {
    record.progress = progress;
    record.levelsCompleteAfterStart = levelsCompleteAfterStart;
}

bool BattlePassPart::IsPurchased() const {
    const auto* sale = EventItem->GetPart<BuySeasonIapEventPart>();
    return sale && sale->IsSoldOut();
}

// --- goals

int BattlePassPart::GetStage(int score) const {
    return static_cast<int>(std::ranges::upper_bound(goals, score) - goals.begin());
}

int BattlePassPart::GetLastGoal(int score) const {
    const int stage = GetStage(score);
    return stage > 0 ? goals[stage - 1] : 0;
}

int BattlePassPart::GetNextGoal() const {
    const int stage = GetStage(Collected());
    return stage < std::ssize(goals) ? goals[stage] : GetLastGoal(Collected());
}

int BattlePassPart::Uncounted() const {
    const auto* pays = EventItem->GetPart<AdditionalCurrencyTaskLogic>();
    return pays ? game::Purse::Instance()->GetCurrency(pays->currencyType) : 0;
}

int BattlePassPart::Collected() const {
    return std::min(progress + Uncounted(), maxProgress);
}

void BattlePassPart::ConvertCurrencyToScore() {
    const int won = Uncounted();
    if (won > 0) {
        const auto type = EventItem->GetPart<AdditionalCurrencyTaskLogic>()->currencyType;
        game::Purse::Instance()->SetZeroCurrency(type);
        AddScore(won);
        HasNewGoal();  // whoever asked for it shows it, too
    }
}

void BattlePassPart::AddScore(int amount) {
    const int counted = std::min(amount, maxProgress - progress);
    const auto* pays = EventItem->GetPart<AdditionalCurrencyTaskLogic>();
    if (counted < 1 || !pays) {
        return;
    }
    progress += counted;
    game::DTOProduct::Of(AnalyticsConstants::GetProductByCurrency(pays->currencyType), counted, 0)
        .At(0, "Match3")
        .For(std::to_string(progress), EventItem->id)
        .Report(game::Moved::Spent);
}

// Since it was last asked. What is still in the purse counts already.
bool BattlePassPart::HasNewGoal() {
    const int reached = GetLastGoal(Collected());
    if (reached <= lastShownGoal) {
        return false;
    }
    lastShownGoal = reached;
    AnalyticsController::Call(&analytics::IBattlePassHandler::BattlePassProgress,
                              {.battlePassName = EventItem->id,
                               .goldKey = IsPurchased(),
                               .stageComplete = GetStage(lastShownGoal),
                               .timeToEnd = EventItem->GetSecondsLeft(),
                               .levelComplete = levelsCompleteAfterStart});
    return true;
}

// --- gifts

bool BattlePassPart::IsRewardReceived(const BattlePassRewardData& reward) const {
    return Gifts().IsReceived(reward.rewardIndex);
}

bool BattlePassPart::IsDue(const BattlePassRewardData& reward) const {
    return progress >= reward.goal && !IsRewardReceived(reward) && (!reward.paid || IsPurchased());
}

int BattlePassPart::CountDue() const {
    return static_cast<int>(
        std::ranges::count_if(All(), [this](const auto* reward) { return IsDue(*reward); }));
}

std::string BattlePassPart::Badge() const {
    const int waiting = CountDue();
    return waiting > 0 ? std::to_string(waiting) : "";
}

void BattlePassPart::ReciveReward(const BattlePassRewardData& reward, core::PopupCallback closed) {
    if (IsDue(reward)) {
        Report(reward.paid ? AnalyticsConstants::BATTLE_PASS_GOLD_CLAIM
                           : AnalyticsConstants::BATTLE_PASS_FREE_CLAIM,
               GetStage(reward.goal));
        Gifts().ShowReward(reward.rewardIndex, std::move(closed));
    }
}

void BattlePassPart::ReceiveAllRewards() {
    ConvertCurrencyToScore();
    std::vector<Product> products;
    for (const BattlePassRewardData* reward : All()) {
        if (IsDue(*reward)) {
            std::ranges::copy(Gifts().rewards[reward->rewardIndex].pack.Products(),
                              std::back_inserter(products));
            Gifts().ReceivedReward(reward->rewardIndex);
        }
    }
    if (!products.empty()) {
        Report(AnalyticsConstants::BATTLE_PASS_FINAL_CLAIM);
        HandOutLeftOver(UnionRewards(game::Present::Of(products)));
    }
}

// A popup has room for so many things. None is lost between two of them: whatever saves meanwhile
// gives what is still to be shown.
void BattlePassPart::HandOutLeftOver(const std::vector<Product>& products) {
    constexpr std::size_t InOnePopup = 8;
    for (std::size_t first = 0; first < products.size(); first += InOnePopup) {
        const std::size_t end = std::min(first + InOnePopup, products.size());
        game::ProductsPack pack;
        pack.Products().assign(products.begin() + first, products.begin() + end);
        EventItem->Adopt(pack, AnalyticsConstants::BATTLE_PASS_FINAL_CLAIM);
        HandOut::Give(pack, [] {}, {.popup = core::UIConstants::POPUP_REWARD});
    }
}

std::vector<Product> BattlePassPart::UnionRewards(const std::vector<Product>& products) {
    std::vector<Product> united;
    for (const Product& product : products) {
        const bool isScene = dynamic_cast<story::CutsceneSource*>(product.Source());
        isScene ? united.push_back(product) : game::Present::UnionReward(united, product);
    }
    return united;
}

void BattlePassPart::Report(const char* trigger, int stage) const {
    AnalyticsController::Call(&analytics::IBattlePassHandler::BattlePassWindow,
                              {.battlePassName = EventItem->id,
                               .triggerId = trigger,
                               .stage = stage,
                               .timeToEnd = EventItem->GetSecondsLeft(),
                               .levelId = game::LevelLines::Instance()->GetMatch3Level(),
                               .isClientDepositor = game::IAPHistory::Saved().IsDepositor()});
}

}  // namespace events

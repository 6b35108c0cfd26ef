#include "events/cards/ChasingLuckPart.h"

#include <algorithm>

#include "analytics/AnalyticsWords.h"
#include "core/util/RandFuncs.h"
#include "engine/base/FindIn.h"
#include "engine/base/Random.h"
#include "events/SpecialEventItem.h"
#include "events/cards/ChasingLuckAnalyticsPart.h"
#include "game/products/Present.h"
#include "game/save/StorageController.h"

namespace events {

using analytics::AnalyticsWords;
using game::Present;
using game::Product;

// The game that is played goes on after a restart.
struct SChasingLuckEvent : EventData::SEvent {
    REFLECTED(EventData::SEvent)
    std::int64_t nextFreeGameTime = 0;
    std::vector<int> picked;
    bool isPlaying = false;
    bool isStopped = false;
    bool hasNewspaper = false;
};

class ChasingLuckEventItem : public SpecialEventItem {
    REFLECTED(SpecialEventItem)
    std::unique_ptr<EventData::SEvent> CreateNewSaveData() const override {
        return std::make_unique<SChasingLuckEvent>();
    }
};

NAMES(ChasingLuckPart::ChasingLuckCardSelectLogic, Random, Weighted)
FIELDS(ChasingLuckRewardData, stageNumber, sheriff, pack, continuePlayPack)
FIELDS(ChasingLuckLapRewardData, lapIndex, rewardData)
FIELDS(ChasingLuckPart, cardSelectLogic, lapRewards, grandPrize, paidGamePrice, freeGameTime,
       grandPrizePopupName, startFueName, emptyCardFueName)
FIELDS(SChasingLuckEvent, nextFreeGameTime, picked, isPlaying, isStopped, hasNewspaper)
FIELDS(ChasingLuckEventItem)

static void SaveGame() {
    if (auto* storage = game::StorageController::Instance()) {
        storage->SaveAll(game::FromMatch3::No);
    }
}

// --- how the game stands

ChasingLuckLapRewardData& ChasingLuckPart::CurrentLapRewardData() {
    const int last = static_cast<int>(lapRewards.size()) - 1;
    auto* lap = engine::FindIn(lapRewards, std::clamp(gamesCount, 0, last),
                               &ChasingLuckLapRewardData::lapIndex);
    return lap ? *lap : lapRewards.at(0);
}

ChasingLuckRewardData& ChasingLuckPart::CurrentRewardData() {
    return CurrentLapRewardData().rewardData.at(std::min(Progress(), MaxProgress() - 1));
}

ChasingLuckPart::Products ChasingLuckPart::Won(Which which) {
    Products won;
    for (int i = 0; i < Progress(); ++i) {
        ChasingLuckRewardData& stage = CurrentLapRewardData().rewardData.at(i);
        if (which == Which::All || stage.sheriff == (which == Which::ForCertain)) {
            Present::UnionReward(won, stage.pack.Products().at(picked[i]));
        }
    }
    return won;
}

// --- playing it

// It was set while the clock was right, so whoever puts that back waits the longer.
std::int64_t ChasingLuckPart::GetNextFreeGameTimeLeft() const {
    return std::max<std::int64_t>(nextFreeGameTime - EventItem::GetCurrentTime(), 0);
}

std::string ChasingLuckPart::Badge() const {
    return isPlaying || IsFreeGameAvailable() ? "1" : "";
}

void ChasingLuckPart::StartGame(const char* how) {
    ResetCurrentProgress();
    isPlaying = true;
    ++gamesCount;
    Report(how, 1);
    SaveGame();
}

void ChasingLuckPart::StartFreeGame() {
    nextFreeGameTime = EventItem::GetCurrentTime() + freeGameTime;
    StartGame(AnalyticsWords::CHASING_LUCK_FREE_ENTER);
}

bool ChasingLuckPart::TryStartPaidGame() {
    const bool isPaid = TryPay(paidGamePrice, AnalyticsWords::CHASING_LUCK_ENTER_EVENT);
    if (isPaid) {
        StartGame(AnalyticsWords::CHASING_LUCK_PAID_ENTER);
    }
    return isPaid;
}

std::vector<ChasingLuckCardElement> ChasingLuckPart::Deal() {
    ChasingLuckRewardData& stage = CurrentRewardData();
    std::vector<int> order;
    if (cardSelectLogic == ChasingLuckCardSelectLogic::Weighted) {
        stage.pack.GetWeightedProducts(order);
    } else {
        order = core::RandFuncs::Indices(static_cast<int>(stage.pack.Products().size()));
        engine::Random::Rules().Shuffle(order);
    }
    std::vector<ChasingLuckCardElement> cards;
    for (int id : order) {
        cards.push_back({id, &stage.pack.Products().at(id)});
    }
    return cards;
}

std::vector<ChasingLuckCardElement> ChasingLuckPart::Turn() {
    std::vector<ChasingLuckCardElement> cards = Deal();
    isStopped = cards.front().IsEmpty();
    if (!isStopped) {
        picked.push_back(cards.front().rewardId);
    }
    return cards;
}

std::vector<ChasingLuckCardElement> ChasingLuckPart::Open() {
    const int stage = Progress() + 1;
    std::vector<ChasingLuckCardElement> cards = Turn();
    Report(AnalyticsWords::CHASING_LUCK_CARD_OPEN, stage, &cards.front());
    SaveGame();
    return cards;
}

bool ChasingLuckPart::TryContinue() {
    if (!isStopped) {
        return true;  // the event has ended meanwhile: there is nothing left to pay for
    }
    const bool isFree = hasNewspaper;
    if (!isFree && !TryPay(CurrentRewardData().continuePlayPack, std::to_string(Progress() + 1))) {
        return false;
    }
    isStopped = hasNewspaper = false;
    Report(isFree ? "free_continue" : AnalyticsWords::CHASING_LUCK_PAID_CONTINUE, Progress() + 1);
    SaveGame();
    return true;
}

bool ChasingLuckPart::TryPay(settings::PricePack& price, const std::string& forWhat) {
    const bool isPaid = price.CanSubstract();
    if (isPaid) {
        price.Substract();
        if (auto* analytics = EventItem->GetPart<ChasingLuckAnalyticsPart>()) {
            analytics->SendPayment(price, forWhat);
        }
    }
    return isPaid;
}

void ChasingLuckPart::ReceiveReward() {
    if (!isPlaying) {
        return;
    }
    const int stage = std::min(Progress() + 1, MaxProgress());
    Report(AnalyticsWords::CHASING_LUCK_REWARD_CLAIM, stage);
    game::ProductsPack won = grandPrize;
    won.SetKey(std::to_string(stage));
    won.Products() = KeptRewards();
    const bool isCompleted = IsCompleted();
    if (isCompleted) {
        for (const Product& prize : grandPrize.Products()) {
            Present::UnionReward(won.Products(), prize);
        }
    }
    won.WhenRead();
    HandOut::Give(won, [this] { ResetCurrentProgress(); },
                  {.popup = isCompleted ? grandPrizePopupName : HandOut::Hamper});
    SaveGame();
}

void ChasingLuckPart::ResetCurrentProgress() {
    picked.clear();
    isPlaying = isStopped = false;
}

void ChasingLuckPart::Report(const char* action, int stage, const ChasingLuckCardElement* card) {
    if (auto* analytics = EventItem->GetPart<ChasingLuckAnalyticsPart>()) {
        analytics->SendProgressAnalytics(action, stage, card);
    }
}

// Who is in the middle of a game goes home with what he has.
void ChasingLuckPart::EndEvent() {
    ReceiveReward();
}

// --- what is kept

void ChasingLuckPart::Load(const EventData::SEvent& record) {
    if (auto* own = dynamic_cast<const SChasingLuckEvent*>(&record)) {
        gamesCount = own->progress;
        nextFreeGameTime = own->nextFreeGameTime;
        picked = own->picked;
        isPlaying = own->isPlaying;
        isStopped = own->isStopped;
        hasNewspaper = own->hasNewspaper;
        ForgetWhatIsGone();
    }
}

// The cards may be others since an update.
void ChasingLuckPart::ForgetWhatIsGone() {
    auto& stages = CurrentLapRewardData().rewardData;
    for (std::size_t i = 0; i < picked.size(); ++i) {
        const bool isThere = i < stages.size() && picked[i] >= 0 &&
                             picked[i] < std::ssize(stages[i].pack.Products()) &&
                             stages[i].pack.Products()[picked[i]].Source();  // not an empty one
        if (!isThere) {
            picked.resize(i);
        }
    }
}

void ChasingLuckPart::Save(EventData::SEvent& record) const {
    if (auto* own = dynamic_cast<SChasingLuckEvent*>(&record)) {
        own->progress = gamesCount;
        own->nextFreeGameTime = nextFreeGameTime;
        own->picked = picked;
        own->isPlaying = isPlaying;
        own->isStopped = isStopped;
        own->hasNewspaper = hasNewspaper;
    }
}

}  // namespace events

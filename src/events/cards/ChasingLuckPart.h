#pragma once

#include "engine/base/Clock.h"
#include "events/BaseEventPart.h"
#include "events/HandOut.h"
#include "game/products/WeightedProductsPack.h"
#include "settings/PricePack.h"

namespace events {

// A stage of the card game: one of its cards is turned. One without a product is empty.
struct ChasingLuckRewardData {
    REFLECTED()

    ChasingLuckRewardData() = default;
    // Lists move them: prices can't be copied.
    ChasingLuckRewardData(ChasingLuckRewardData&&) noexcept = default;
    ChasingLuckRewardData& operator=(ChasingLuckRewardData&&) noexcept = default;

    int stageNumber = 0;   // from 1 on
    bool sheriff = false;  // what is won here the player keeps, whatever comes
    game::WeightedProductsPack pack;
    settings::PricePack continuePlayPack;  // to stay after an empty card
};

struct ChasingLuckLapRewardData {
    REFLECTED()

    ChasingLuckLapRewardData() = default;
    ChasingLuckLapRewardData(ChasingLuckLapRewardData&&) noexcept = default;
    ChasingLuckLapRewardData& operator=(ChasingLuckLapRewardData&&) noexcept = default;

    int lapIndex = 0;
    std::vector<ChasingLuckRewardData> rewardData;
};

// One of the cards that lie there, as it turns out to be.
struct ChasingLuckCardElement {
    int rewardId = -1;  // its place in the stage's pack
    game::WeightedProduct* product = nullptr;
    bool IsEmpty() const { return !product->Source(); }
};

// A game of cards against one's own luck. Each stage that is passed brings something more, and the
// player may go home with it all at any time. After an empty card he has to pay, or goes home with
// what is his for certain. Behind the last stage waits a grand prize.
//
// Each step of it is saved before anything is shown, so that nobody turns a card twice.
class ChasingLuckPart : public EventPart {
    REFLECTED(EventPart)

    using Products = std::vector<game::Product>;
    enum class ChasingLuckCardSelectLogic { Random = 0, Weighted = 1 };

    ChasingLuckCardSelectLogic cardSelectLogic = ChasingLuckCardSelectLogic::Weighted;
    std::vector<ChasingLuckLapRewardData> lapRewards;  // the first game plays number 1, if there is
    game::ProductsPack grandPrize;
    settings::PricePack paidGamePrice;
    int freeGameTime = engine::Clock::Day;  // seconds from one game for nothing to the next
    std::string grandPrizePopupName;
    std::string startFueName;
    std::string emptyCardFueName;

    // --- how the game stands

    bool IsPlaying() const { return isPlaying; }
    bool IsStopped() const { return isStopped; }  // by an empty card
    bool IsCompleted() { return isPlaying && Progress() == MaxProgress(); }
    int Progress() const { return static_cast<int>(picked.size()); }  // the stages passed
    int MaxProgress() { return static_cast<int>(CurrentLapRewardData().rewardData.size()); }
    int GamesCount() const { return gamesCount; }
    ChasingLuckLapRewardData& CurrentLapRewardData();
    ChasingLuckRewardData& CurrentRewardData();  // the stage that is played
    int GrandPrizeValue() { return grandPrize.Products().at(0).Count(); }
    int GamePrice() const { return paidGamePrice.Prices.at(0)->Price().value; }
    int ContinuePrice() { return CurrentRewardData().continuePlayPack.Prices.at(0)->Price().value; }

    Products CollectedRewards() { return Won(Which::All); }
    Products SheriffRewards() { return Won(Which::ForCertain); }
    Products GetLoseRewards() { return Won(Which::AtStake); }
    // What he takes along who goes home now.
    Products KeptRewards() { return isStopped ? SheriffRewards() : CollectedRewards(); }

    // The next empty card costs nothing, however late the player answers.
    bool HasNewspaper() const { return hasNewspaper; }
    void GiveNewspaper() { hasNewspaper = true; }

    // --- playing it

    // Whoever puts the clock back waits the longer. That it is right must be asked before.
    std::int64_t GetNextFreeGameTimeLeft() const;
    bool IsFreeGameAvailable() const { return GetNextFreeGameTimeLeft() == 0; }
    void StartFreeGame();
    bool TryStartPaidGame();  // false: the player can't pay
    // Whichever card is turned is the first of these; the others lay beside it.
    std::vector<ChasingLuckCardElement> Open();
    std::vector<ChasingLuckCardElement> Turn();  // the rule alone: nobody hears of it
    bool TryContinue();                          // false: the same
    void ReceiveReward();                        // the player goes home

    void OnInit() override {}
    void EndEvent() override;
    std::string Badge() const override;  // a game waits that costs nothing
    void Load(const EventData::SEvent& record) override;
    void Save(EventData::SEvent& record) const override;

private:
    std::vector<ChasingLuckCardElement> Deal();
    enum class Which { All, ForCertain, AtStake };
    Products Won(Which which);
    void StartGame(const char* how);
    void ResetCurrentProgress();
    void ForgetWhatIsGone();
    void Report(const char* action, int stage, const ChasingLuckCardElement* card = nullptr);
    bool TryPay(settings::PricePack& price, const std::string& forWhat);

    std::vector<int> picked;  // for each stage that was passed, what was won there
    bool isPlaying = false;
    bool isStopped = false;
    bool hasNewspaper = false;
    int gamesCount = 0;
    std::int64_t nextFreeGameTime = 0;
};

}  // namespace events

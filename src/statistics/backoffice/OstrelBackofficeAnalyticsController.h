#pragma once

#include <cstdint>
#include <memory>
#include <string>

#include "events/tournaments/TournamentPart.h"
#include "match3/levels/statistics/Match3Internal.h"
#include "statistics/backoffice/BackofficeAnalytics.h"
#include "statistics/packs/PublisherHandler.h"

namespace statistics {

// Tells the publisher's back office how the player gets on: when they come and go, what they
// receive, spend and buy, which levels and quests they begin and end. What the events consist of
// stands in EventKinds.h.
//
// AccountEvents.cpp, ProductEvents.cpp, PurchaseEvents.cpp and ProgressEvents.cpp fill them.
class OstrelBackofficeAnalyticsController : public PublisherHandler,
                                            public analytics::IEnterHandler,
                                            public analytics::IProductHandler,
                                            public analytics::IQuestHandler,
                                            public analytics::ITournamentsHandler,
                                            public analytics::IIAPHandler,
                                            public analytics::ILevelHandler {
    REFLECTED(engine::Component)

    // When the player last left the game, in milliseconds.
    static constexpr const char* DISCONNECT_TS_KEY = "Ostrel.Disconnect.ts";

    void WhenCreated() override;
    void OnStart() override;

    // --- the player comes and goes
    void Registration() override;
    void Connect() override;
    void Login() override;
    void Disconnect() override;
    void UserProfile(const std::string& id, int social_type_id) override;

    // --- what they receive and spend
    void ProductMovements(const game::DTOProduct& product) override;

    // --- ... for money
    void DepositTrigger(const shop::IAPProduct& product, const std::string& triggerType,
                        int triggerTypeId, const std::string& player_location) override;
    void SendTransaction(const shop::IAPProduct& product) override;
    void ResultTransaction(const analytics::DTOBuyIap& data, shop::TXN_RESULT result,
                           const std::string& purchaseName, const std::string& paymentId,
                           bool test) override;

    // --- how far they come
    void LevelSet(const analytics::DTOLevel& level) override;
    void LevelOpened(const analytics::DTOLevel& level) override;
    void LevelLoaded(const analytics::DTOLevel& level) override;
    void LevelComplete(const analytics::DTOLevel& level) override;
    void LevelAbort() override;
    void TournamentEnd(const analytics::DTOTournamentEnd&) override;
    void QuestStart(const analytics::DTOQuest& quest) override;
    void QuestComplete(const analytics::DTOQuest& quest) override;

protected:
    void Open() override;
    float UpdateTime() const override;
    MobileBackofficeStorage& Storage() override { return analytics->Storage(); }
    BackofficeSender& Sender() override { return analytics->Sender(); }
    void SaveEvents() override { analytics->SaveEvents(); }
    void Leave() override;

private:
    enum class Session { This, Last };

    // With all that every event says, and the resources and boosters that it has room for.
    static EventParams NewEvent(const EventKind& kind);
    static void SetTestGroup(EventParams& event);  // the other file that the player's group has
    // At which the player sits, of the day, the week or the month; null: at none.
    static const events::TournamentPart* Table(events::TournamentType type);
    static constexpr events::TournamentType TournamentTypes[] = {
        events::TournamentType::day, events::TournamentType::week, events::TournamentType::month};
    static void SetTournaments(EventParams& event);
    void Add(EventParams event, Session session = Session::This);

    // ... of levels and quests
    static EventParams NewProgress(const EventKind& kind, int type);
    EventParams LevelProgress(const EventKind& kind, int type, const match3::LevelCondition& level);
    void ProgressStart(int type, const analytics::DTOLevel& level);
    void ProgressFinish(int type, const analytics::DTOLevel& level);

    std::unique_ptr<BackofficeAnalytics> analytics;  // from the game's start on
    match3::Match3Internal match3Internal;
    std::int64_t InitialDisconnectTS = 0;
};

}  // namespace statistics

#pragma once

#include <deque>
#include <functional>
#include <string>

#include "analytics/Handlers.h"
#include "engine/scene/Component.h"
#include "statistics/maker/MakerEvent.h"

namespace statistics {

// Tells the maker's SDK whatever the player does, an event for each. The SDK keeps and sends them.
//
// PlayerReports.cpp has the player, the park and friends; EventReports.cpp shops, live events,
// tournaments and teams; LevelReports.cpp levels and products.
class KorvaneBackOfficeController : public engine::Component,
                                    public analytics::IBaseAnalyticsHandler,
                                    public analytics::IAdsHandler,
                                    public analytics::IBundlesHandler,
                                    public analytics::IBusinessHandler,
                                    public analytics::IEnterHandler,
                                    public analytics::ILocationHandler,
                                    public analytics::IProductHandler,
                                    public analytics::IQuestHandler,
                                    public analytics::IShopHandler,
                                    public analytics::ISocialHandler,
                                    public analytics::ISpecialEventHandler,
                                    public analytics::ITournamentsHandler,
                                    public analytics::ITrainingHandler,
                                    public analytics::ITutorialHandler,
                                    public analytics::IIAPHandler,
                                    public analytics::ILevelHandler,
                                    public analytics::IDailyTaskHandler,
                                    public analytics::ICollectTilesHandler,
                                    public analytics::IPiggyBankHandler,
                                    public analytics::IBankHandler,
                                    public analytics::ILineEventHandler,
                                    public analytics::IMoreGamesHandler,
                                    public analytics::IMultiofferHandler,
                                    public analytics::ISpinHandler,
                                    public analytics::ITeamHandler,
                                    public analytics::ITeamTournamentHandler,
                                    public analytics::IRatingHandler,
                                    public analytics::IAbEventTestHandler,
                                    public analytics::IReferralHandler,
                                    public analytics::IToyShopHandler,
                                    public analytics::IBattlePassHandler,
                                    public analytics::IMonthlyOffer,
                                    public analytics::IVelmPartyDailyTaskHandler,
                                    public analytics::IProfileHandler,
                                    public analytics::ISpendPredictionHandler,
                                    public analytics::IDiceEventHandler,
                                    public analytics::IChasingLuckEventHandler {
    REFLECTED(engine::Component)
    static constexpr const char* LogsKey = "KorvaneLogs";  // testers want to see all events

    void WhenCreated() override;
    void OnUpdate() override;

    // --- the player, the park and friends
    void AppOpen(const std::string& userID) override;
    void ConnectToFacebook(int levelId) override;
    void DisconnectFacebook(int levelId) override;
    void Unsync(const analytics::DTOUnsync& saves) override;
    void DailyBonus(const analytics::DTODailyBonus& bonus) override;
    void Ad(const analytics::DTOAd& video) override;
    void StartBundlesLoading(const analytics::DTOBundles& load) override;
    void EndBundlesLoading(const analytics::DTOBundles& load) override;
    void TryAgainBundlesLoading(const analytics::DTOBundles& load) override;
    void BusinessBuild(const analytics::DTOBusiness& stall) override { Tell(stall); }
    void BusinessBuy(const analytics::DTOBusiness& stall) override { Tell(stall); }
    void BusinessUnlock(const analytics::DTOBusiness& stall) override { Tell(stall); }
    void BusinessRemove(const analytics::DTOBusiness& stall) override { Tell(stall); }
    void BusinessUpgrade(const analytics::DTOBusiness& stall) override { Tell(stall); }
    void LocationRestored(const analytics::DTOLocation& location) override { Tell(location); }
    void LocationOpened(const analytics::DTOLocation& location) override { Tell(location); }
    void QuestComplete(const analytics::DTOQuest& quest) override;
    void Shop(const analytics::DTOShop& bought) override;
    void AskLives(int lives, const analytics::DTOFBLives& asked) override;
    void SendLives(const analytics::DTOFBLives& sent) override;
    void RateApp(const analytics::DTORateApp& rating) override;
    void Share(const analytics::DTOShare& shared) override;
    void Invite(const analytics::DTOInvite& invited) override;
    void PushPopup(bool accepted, int levelId, bool isDepositor) override;
    void DTOSocialConnect(const analytics::DTOSocialConnect& step) override;
    void Training(const analytics::DTOTraining& training) override;
    void TutorialSequence(const std::string& tutorialStepID) override;
    void MoreGamesOpen(const analytics::DTOMoreGames& seen) override;
    void MoreGamesAction(const analytics::DTOMoreGames& chosen) override;
    void Rating(const analytics::DTORating& rating) override;
    void RatingIcon(const analytics::DTORatingIcon& icon) override;
    void SetAbGroup(const analytics::DTOABGroup& group) override;
    void EndAbGroup(const analytics::DTOABGroup& group) override;
    void InvitationFriends(const analytics::DTOInvitationFriends& invitation) override;
    void FriendsWindow(const analytics::DTOFriendsWindow& window) override;
    void FriendAction(const analytics::DTOFriendAction& action) override;
    void TrackProfile(const analytics::DTOTrackProfile& profile) override;
    void FetchSpendPrediction(bool state) override;

    // --- shops, live events, tournaments and teams
    void ResultTransaction(const analytics::DTOBuyIap& data, shop::TXN_RESULT result,
                           const std::string& purchaseName, const std::string& paymentId,
                           bool test) override;
    void BankOpen(const analytics::DTOBankOpen& bank) override;
    void BankOpenMore(const analytics::DTOBankOpenMore& bank) override;
    void BankPurchase(const analytics::DTOBankPurchase& purchase) override;
    void BankOfferShowUp(const analytics::DTOOfferShowUp& offer) override;
    void BankOfferPurchase(const analytics::DTOOfferPurchase& purchase) override;
    void MultiofferPurchase(const analytics::DTOMultiofferPurchase& purchase) override;
    void SpecialEventShowUp(const analytics::DTOSpecialEventShowUp& event) override;
    void SpecialEventOpen(const analytics::DTOSpecialEventOpen& event) override;
    void SpecialEventProgress(const analytics::DTOSpecialEventProgress& event) override;
    void StartDailyTask(const analytics::DTODailyTaskStart& task) override;
    void EndDailyTask(const analytics::DTODailyTaskEnd& task) override;
    void StartDailyTask(const analytics::DTOVelmPartyTaskStart& task) override;
    void EndDailyTask(const analytics::DTOVelmPartyTaskEnd& task) override;
    void PiggyBankPurchase(const analytics::DTOPiggyBankPurchase& purchase) override;
    void PiggyBankProgress(const analytics::DTOPiggyBankProgress& jar) override;
    void LineShowUp(const analytics::DTOLineShowUp& line) override;
    void LineProgress(const analytics::DTOLineProgress& line) override;
    void SpinPurchase(const analytics::DTOSpinPurchase& spin) override;
    void EventToyShop(const analytics::DTOEventToyShop& toy) override;
    void BattlePassWindow(const analytics::DTOBattlePassWindow& window) override;
    void BattlePassProgress(const analytics::DTOBattlePassProgress& progress) override;
    void MonthlyOfferGetReward(const analytics::DTOMonthlyOfferGetReward& reward) override;
    void OnRollCompleted(const analytics::DTODiceEventAfterRollData& roll) override;
    void OnChasingLuckProgress(const analytics::DTOChasingLuckData& cards) override;
    void TournamentUpdate(const analytics::TrackTournamentData& scores) override;
    void TournamentClickOn(const analytics::TrackTournamentData& window) override;
    void TournamentEnd(const analytics::DTOTournamentEnd& end) override;
    void TournamentTutorSeq(int tutorialStepId) override;
    void SendTournamentAnalytics(const analytics::DTOTournamentShowUpEventData& seen) override;
    void TeamTournamentEnd(const analytics::DTOTeamTournamentEnd& end) override;
    void TournamentProgress(const analytics::DTOTournamentProgress& progress) override;
    void TournamentStageEnd(const analytics::DTOTournamentStageEnd& end) override;
    void TournamentShowUp(const analytics::DTOTournamentShowUp& seen) override;
    void CreateTeam(const analytics::DTOCreateTeam& team) override;
    void JoinTeam(const analytics::DTOJoinTeam& team) override;
    void LeaveTeam(const analytics::DTOLeaveTeam& team) override;
    void InviteFriendToTeam(const analytics::DTOInviteFriendToTeam& team) override;
    void RequestLives(const analytics::DTORequestLives& lives) override;

    // --- levels and products
    void LevelComplete(const analytics::DTOLevel& level) override;
    void Collect(const analytics::DTOCollect& collected) override;
    void ProductMovements(const game::DTOProduct& product) override;

private:
    void Send(const MakerEvent& event);
    // The SDK takes nothing while it doesn't know whose it is: on a first start for a moment, and
    // until a sign-in has ended.
    void WhenKnown(std::function<void()> send);
    void LogParams(const std::string& name, const sdk::CustomParams& params) const;
    void Tell(const analytics::DTOBusiness& stall);
    void Tell(const analytics::DTOLocation& location);
    void SendLevelStats(const analytics::DTOLevel& level);

    std::deque<std::function<void()>> waiting;
};

}  // namespace statistics

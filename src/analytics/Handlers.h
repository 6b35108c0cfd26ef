#pragma once

#include <string>

#include "analytics/AnalyticsUtils.h"
#include "analytics/IAnalyticsHandler.h"

// All that the AnalyticsController can report. A handler overrides what it has a use for; what is
// passed lasts as long as the call.

namespace game {
struct DTOProduct;
struct STracker;
}  // namespace game
namespace shop {
class GameSpecialOffer;
class IAPProduct;
enum class TXN_RESULT;
}  // namespace shop

namespace analytics {

struct DTOABGroup;
struct DTOAd;
struct DTOBalance;
struct DTOBankOpen;
struct DTOBankOpenMore;
struct DTOBankPurchase;
struct DTOBattlePassProgress;
struct DTOBattlePassWindow;
struct DTOBundles;
struct DTOBusiness;
struct DTOBuyIap;
struct DTOChasingLuckData;
struct DTOCollect;
struct DTOCreateTeam;
struct DTODailyBonus;
struct DTODailyTaskEnd;
struct DTODailyTaskStart;
struct DTODiceEventAfterRollData;
struct DTOEventToyShop;
struct DTOFBLives;
struct DTOFriendAction;
struct DTOFriendsWindow;
struct DTOInvitationFriends;
struct DTOInvite;
struct DTOInviteFriendToTeam;
struct DTOJoinTeam;
struct DTOLeaveTeam;
struct DTOLevel;
struct DTOLineProgress;
struct DTOLineShowUp;
struct DTOLocation;
struct DTOMonthlyOfferGetReward;
struct DTOMoreGames;
struct DTOMultiofferPurchase;
struct DTOOfferPurchase;
struct DTOOfferShowUp;
struct DTOPiggyBankProgress;
struct DTOPiggyBankPurchase;
struct DTOQuest;
struct DTORateApp;
struct DTORating;
struct DTORatingIcon;
struct DTORequestLives;
struct DTOShare;
struct DTOShop;
struct DTOSocialConnect;
struct DTOSpecialEvent;
struct DTOSpecialEventOpen;
struct DTOSpecialEventProgress;
struct DTOSpecialEventShowUp;
struct DTOSpinPurchase;
struct DTOTeamTournamentEnd;
struct DTOTournamentEnd;
struct DTOTournamentProgress;
struct DTOTournamentShowUp;
struct DTOTournamentShowUpEventData;
struct DTOTournamentStageEnd;
struct DTOTrackProfile;
struct DTOTraining;
struct DTOUnsync;
struct DTOVelmPartyTaskEnd;
struct DTOVelmPartyTaskStart;
struct TrackTournamentData;

// What happens to the game as a whole.
class IBaseAnalyticsHandler : public virtual IAnalyticsHandler {
public:
    bool AccountCreated = false;
    bool LogEnable = false;  // it logs what it sends
    bool IsNewUser = false;

    virtual void OnStart() {}
    virtual void OnPause(bool /*paused*/) {}
    virtual void OnUpdate() {}  // in each step
    virtual void OnQuit() {}
    // Nobody calls this one: who needs it listens for it.
    virtual void OnSceneChanged(const std::string& /*previous*/, const std::string& /*now*/) {}
};

// The player comes and goes.
class IEnterHandler : public virtual IAnalyticsHandler {
public:
    virtual void AccountEntered() {}
    virtual void SetPushToken(const std::string& /*token*/) {}
    virtual void SetUserID(const std::string& /*userID*/) {}
    virtual void AppOpen(const std::string& /*userID*/) {}
    virtual void Connect() {}
    virtual void Login() {}
    virtual void Disconnect() {}
    virtual void ConnectToFacebook(int /*levelId*/) {}
    virtual void DisconnectFacebook(int /*levelId*/) {}
    virtual void UserProfile(const std::string& /*id*/, int /*social_type_id*/) {}
    virtual void Registration() {}
    virtual void Unsync(const DTOUnsync&) {}
    virtual void DailyBonus(const DTODailyBonus&) {}
    virtual void Balance(const DTOBalance&) {}
    virtual void SendDeviceInfo(const AnalyticsUtils::DeviceInfo&) {}
};

// What is bought with money.
class IIAPHandler : public virtual IAnalyticsHandler {
public:
    virtual void DepositTrigger(const shop::IAPProduct& /*iapProduct*/,
                                const std::string& /*triggerType*/, int /*triggerTypeId*/,
                                const std::string& /*player_location*/) {}
    virtual void SendTransaction(const shop::IAPProduct&) {}
    virtual void ResultTransaction(const DTOBuyIap& /*data*/, shop::TXN_RESULT /*result*/,
                                   const std::string& /*purchaseName*/,
                                   const std::string& /*paymentId*/, bool /*test*/) {}
    virtual void TrackBankPopupEvents() {}
    virtual void SpecialOfferPurchase(const shop::GameSpecialOffer&) {}
};

class ILevelHandler : public virtual IAnalyticsHandler {
public:
    virtual void LevelOpened(const DTOLevel&) {}
    virtual void LevelLoaded(const DTOLevel&) {}
    virtual void LevelComplete(const DTOLevel&) {}
    virtual void LevelAbort() {}
    virtual void LevelSet(const DTOLevel&) {}
    virtual void LevelFirstMoveMaked(const DTOLevel&) {}
    virtual void ProgressionEndLevel(const DTOLevel&) {}
};

class ILevelCompleteHandler : public virtual IAnalyticsHandler {
public:
    virtual void LevelComplete() {}
};

// Whatever the player receives or spends.
class IProductHandler : public virtual IAnalyticsHandler {
public:
    virtual void ProductMovements(const game::DTOProduct&) {}
};

class IQuestHandler : public virtual IAnalyticsHandler {
public:
    virtual void QuestComplete(const DTOQuest&) {}
    virtual void QuestStart(const DTOQuest&) {}
};

class ITournamentsHandler : public virtual IAnalyticsHandler {
public:
    virtual void TournamentUpdate(const TrackTournamentData&) {}
    virtual void TournamentEnd(const DTOTournamentEnd&) {}
    virtual void TournamentClickOn(const TrackTournamentData&) {}
    virtual void TournamentTutorSeq(int /*tutorialStepId*/) {}
    virtual void SendTournamentAnalytics(const DTOTournamentShowUpEventData&) {}
};

class IAdsHandler : public virtual IAnalyticsHandler {
public:
    virtual void Ad(const DTOAd&) {}
};

class IBusinessHandler : public virtual IAnalyticsHandler {
public:
    virtual void BusinessBuild(const DTOBusiness&) {}
    virtual void BusinessBuy(const DTOBusiness&) {}
    virtual void BusinessUnlock(const DTOBusiness&) {}
    virtual void BusinessRemove(const DTOBusiness&) {}
    virtual void BusinessUpgrade(const DTOBusiness&) {}
    virtual void BusinessUse(const DTOBusiness&) {}
};

class ITutorialHandler : public virtual IAnalyticsHandler {
public:
    virtual void TutorialSequence(const std::string& /*tutorialStepID*/) {}
    virtual void TutorialSequenceInt(const std::string& /*key*/) {}
    virtual void TutorialComplete(const std::string& /*fueKey*/) {}
};

class ITrackerDataHandler : public virtual IAnalyticsHandler {
public:
    virtual void SetData(const game::STracker&) {}  // when a save is applied
};

class IBankHandler : public virtual IAnalyticsHandler {
public:
    virtual void BankOpen(const DTOBankOpen&) {}
    virtual void BankOpenMore(const DTOBankOpenMore&) {}
    virtual void BankPurchase(const DTOBankPurchase&) {}
    virtual void BankOfferShowUp(const DTOOfferShowUp&) {}
    virtual void BankOfferPurchase(const DTOOfferPurchase&) {}
};

class ISessionHandler : public virtual IAnalyticsHandler {
public:
    virtual void SessionTime(int /*seconds*/) {}
};

class IAbEventTestHandler : public virtual IAnalyticsHandler {
public:
    virtual void SetAbGroup(const DTOABGroup&) {}
    virtual void EndAbGroup(const DTOABGroup&) {}
};

class IBattlePassHandler : public virtual IAnalyticsHandler {
public:
    virtual void BattlePassWindow(const DTOBattlePassWindow&) {}
    virtual void BattlePassProgress(const DTOBattlePassProgress&) {}
};

class IBundlesHandler : public virtual IAnalyticsHandler {
public:
    virtual void StartBundlesLoading(const DTOBundles&) {}
    virtual void EndBundlesLoading(const DTOBundles&) {}
    virtual void TryAgainBundlesLoading(const DTOBundles&) {}
};

class IChasingLuckEventHandler : public virtual IAnalyticsHandler {
public:
    virtual void OnChasingLuckProgress(const DTOChasingLuckData&) {}
};

class ICollectTilesHandler : public virtual IAnalyticsHandler {
public:
    virtual void Collect(const DTOCollect&) {}
};

class IDiceEventHandler : public virtual IAnalyticsHandler {
public:
    virtual void OnRollCompleted(const DTODiceEventAfterRollData&) {}
};

class ILocationHandler : public virtual IAnalyticsHandler {
public:
    virtual void LocationRestored(const DTOLocation&) {}
    virtual void LocationOpened(const DTOLocation&) {}
};

class IMonthlyOffer : public virtual IAnalyticsHandler {
public:
    virtual void MonthlyOfferGetReward(const DTOMonthlyOfferGetReward&) {}
};

class IMoreGamesHandler : public virtual IAnalyticsHandler {
public:
    virtual void MoreGamesOpen(const DTOMoreGames&) {}
    virtual void MoreGamesAction(const DTOMoreGames&) {}
};

class IMultiofferHandler : public virtual IAnalyticsHandler {
public:
    virtual void MultiofferPurchase(const DTOMultiofferPurchase&) {}
};

class IProfileHandler : public virtual IAnalyticsHandler {
public:
    virtual void TrackProfile(const DTOTrackProfile&) {}
};

class IReferralHandler : public virtual IAnalyticsHandler {
public:
    virtual void InvitationFriends(const DTOInvitationFriends&) {}
    virtual void FriendsWindow(const DTOFriendsWindow&) {}
    virtual void FriendAction(const DTOFriendAction&) {}
};

class IShopHandler : public virtual IAnalyticsHandler {
public:
    virtual void Shop(const DTOShop&) {}
};

class ISocialHandler : public virtual IAnalyticsHandler {
public:
    virtual void AskLives(int /*lives*/, const DTOFBLives&) {}
    virtual void SendLives(const DTOFBLives&) {}
    virtual void RateApp(const DTORateApp&) {}
    virtual void Share(const DTOShare&) {}
    virtual void Invite(const DTOInvite&) {}
    virtual void PushPopup(bool /*accepted*/, int /*levelId*/, bool /*isDepositor*/) {}
    virtual void DTOSocialConnect(const analytics::DTOSocialConnect&) {}
};

class ISpecialEventHandler : public virtual IAnalyticsHandler {
public:
    virtual void SpecialEvent(const DTOSpecialEvent&) {}
    virtual void SpecialEventShowUp(const DTOSpecialEventShowUp&) {}
    virtual void SpecialEventOpen(const DTOSpecialEventOpen&) {}
    virtual void SpecialEventProgress(const DTOSpecialEventProgress&) {}
};

class ISpendPredictionHandler : public virtual IAnalyticsHandler {
public:
    virtual void FetchSpendPrediction(bool /*state*/) {}
};

class ISpinHandler : public virtual IAnalyticsHandler {
public:
    virtual void SpinPurchase(const DTOSpinPurchase&) {}
};

class ITeamHandler : public virtual IAnalyticsHandler {
public:
    virtual void CreateTeam(const DTOCreateTeam&) {}
    virtual void JoinTeam(const DTOJoinTeam&) {}
    virtual void LeaveTeam(const DTOLeaveTeam&) {}
    virtual void InviteFriendToTeam(const DTOInviteFriendToTeam&) {}
    virtual void RequestLives(const DTORequestLives&) {}
};

class ITeamTournamentHandler : public virtual IAnalyticsHandler {
public:
    virtual void TeamTournamentEnd(const DTOTeamTournamentEnd&) {}
    virtual void TournamentProgress(const DTOTournamentProgress&) {}
    virtual void TournamentStageEnd(const DTOTournamentStageEnd&) {}
    virtual void TournamentShowUp(const DTOTournamentShowUp&) {}
};

class IToyShopHandler : public virtual IAnalyticsHandler {
public:
    virtual void EventToyShop(const DTOEventToyShop&) {}
};

class ITrainingHandler : public virtual IAnalyticsHandler {
public:
    virtual void Training(const DTOTraining&) {}
};

class IRatingHandler : public virtual IAnalyticsHandler {
public:
    virtual void Rating(const DTORating&) {}
    virtual void RatingIcon(const DTORatingIcon&) {}
};

class IVelmPartyDailyTaskHandler : public virtual IAnalyticsHandler {
public:
    virtual void StartDailyTask(const DTOVelmPartyTaskStart&) {}
    virtual void EndDailyTask(const DTOVelmPartyTaskEnd&) {}
};

class IPiggyBankHandler : public virtual IAnalyticsHandler {
public:
    virtual void PiggyBankPurchase(const DTOPiggyBankPurchase&) {}
    virtual void PiggyBankProgress(const DTOPiggyBankProgress&) {}
};

class ILineEventHandler : public virtual IAnalyticsHandler {
public:
    virtual void LineShowUp(const DTOLineShowUp&) {}
    virtual void LineProgress(const DTOLineProgress&) {}
};

class IDailyTaskHandler : public virtual IAnalyticsHandler {
public:
    virtual void StartDailyTask(const DTODailyTaskStart&) {}
    virtual void EndDailyTask(const DTODailyTaskEnd&) {}
};

}  // namespace analytics

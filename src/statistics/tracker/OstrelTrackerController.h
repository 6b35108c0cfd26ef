/*
 * Gathers what the game reports about sign-ins, payments, ads, stalls and tutorials and passes it
 * to the publisher's tracker. The overrides take reports from several handler interfaces, while
 * OnLogin() and OnValidation() take the account answers. Storage() and Sender() both come out of
 * the one `analytics` object, so Open() has to run before either is asked for.
 */
#pragma once

#include <memory>
#include <string>

#include "account/FacebookActions.h"
#include "account/LoginResponse.h"
#include "account/ValidationResponse.h"
#include "statistics/packs/PublisherHandler.h"
#include "statistics/steps/StepTeller.h"
#include "statistics/tracker/OstrelTrackerAnalytics.h"
#include "statistics/tracker/TrackerEvent.h"

namespace statistics {

// Tells the publisher's tracker who plays: at each start, whenever something was paid for, and at
// the steps of a player's life that its settings list.
class OstrelTrackerController : public PublisherHandler,
                                public StepTeller,
                                public analytics::IAdsHandler,
                                public analytics::IBusinessHandler,
                                public analytics::ITutorialHandler {
    REFLECTED(engine::Component)

    void OnStart() override;
    void OnPause(bool paused) override;
    void OnQuit() override;

    void Login() override;
    void Registration() override;
    void ConnectToFacebook(int levelId) override;
    void BusinessUse(const analytics::DTOBusiness& business) override;
    void ResultTransaction(const analytics::DTOBuyIap& data, shop::TXN_RESULT result,
                           const std::string& purchaseName, const std::string& paymentId,
                           bool test) override;
    void TrackBankPopupEvents() override;
    void Ad(const analytics::DTOAd& ad) override;
    void TutorialComplete(const std::string& fueKey) override;

protected:
    // Storage() and Sender() dereference `analytics` without a check, and it is null until this
    // has run. A second call would destroy the first object, and with it whatever references into
    // it were handed out before.
    void Open() override { analytics = std::make_unique<OstrelTrackerAnalytics>(); }
    float UpdateTime() const override;
    // This and Sender() lend out parts of what `analytics` owns: a reference is good only as long
    // as that object lives.
    MobileBackofficeStorage& Storage() override { return analytics->Storage(); }
    BackofficeSender& Sender() override { return analytics->Sender(); }
    void TrackEvents(const PlayerStep::Moment& now) override;

private:
    void OnLogin(const account::LoginResponse& answer);
    void OnValidation(const account::ValidationResponse& answer);

    engine::Json GetUserDTO() const;
    void Add(const RecordKind& kind, const RecordKind::Members& more);
    void AddSignIn();

    void TrackEvent(const TrackerEvent& event);

    // The sole owner: it goes when the component does.
    std::unique_ptr<OstrelTrackerAnalytics> analytics;  // from the game's start on
    std::string Ip;                                     // as the last login told it
};

}  // namespace statistics

#include "account/FacebookActions.h"
#include "analytics/DTOSocialConnect.h"
#include "engine/scene/SceneObject.h"

namespace account {

// The park's button for signing in to the friends' network. It is there for who has been asked to
// and wanted to do so later, until they have.
class FbLoginButton : public engine::Component {
    REFLECTED(engine::Component)

    FbLoginRewardedType _rewardedType = FbLoginRewardedType::RewardedCoins;

    void WhenCreated() override {
        FacebookActions::OnCallFbReminder.Add(this, &FbLoginButton::ActivateButton);
        Object().SetActive(false);
    }

    void ClickButtonAction() {
        FacebookActions::Source = analytics::DTOSocialConnect::SOURCE_MAIN_SCENE;
        FacebookActions::LoginToFbWithInternetChecking(_rewardedType);
    }

private:
    void ActivateButton() {
        Object().SetActive(!FacebookActions::IsFacebookLoggedIn());
        FacebookActions::OnFbLogin.RemoveAll(this);
        FacebookActions::OnFbLogin.Add(this, &FbLoginButton::FbLoginCallBack);
    }

    void FbLoginCallBack(bool) { ActivateButton(); }
};

FIELDS(FbLoginButton, _rewardedType)
METHODS(FbLoginButton, ClickButtonAction)

}  // namespace account

/*
 * Keeps the one platform object of the games service and the player's sign-in to it. Platform
 * makes the object when it is first needed, and InitAndConnect has it authenticate; success is
 * remembered in the preferences and lets Achievements send what the service lacks. The remembered
 * flag decides whether a later start signs in unasked, and Disconnect clears it.
 */
#include "game/achievements/GplayServices.h"

#include "engine/base/BeginAnew.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "game/achievements/Achievements.h"
#include "sdk/modules/RefferalsManager.h"

namespace game {

using engine::Log;
namespace Preferences = engine::Preferences;

static constexpr const char* ConnectedKey = "IsConnectedToGp";

static std::unique_ptr<ISocialServicePlatform>& ThePlatform() {
    static std::unique_ptr<ISocialServicePlatform> platform;
    return platform;
}

static const engine::BeginAnew gamesService([] { ThePlatform().reset(); });

ISocialServicePlatform* GplayServices::Platform() {
    // Where `Make` isn't set the pointer stays null, so callers must check it.
    if (!ThePlatform() && ISocialServicePlatform::Make) {
        ThePlatform() = ISocialServicePlatform::Make();
    }
    return ThePlatform().get();
}

bool GplayServices::Connected() {
    return Platform() && Platform()->IsAuthenticated();
}

bool GplayServices::ConnectedPrefs() {
    return Preferences::GetText(ConnectedKey) == "true";
}

static void Remember(bool isConnected) {
    Preferences::SetText(ConnectedKey, isConnected ? "true" : "false");
    Preferences::Flush();
}

static void OnPlayerConnected(ByHand isManually) {
    Log::Info("The player has signed in to the games service");
    Remember(true);
    if (Achievements* achievements = Achievements::Instance()) {
        if (isManually == ByHand::Yes) {
            achievements->SendAll();
        } else {
            achievements->SendWaiting();
        }
    }
}

void GplayServices::InitAndConnect(ByHand isManually, std::function<void(bool)> callback) {
    // Unasked, it goes on only if the player was signed in the last time; by hand the preference
    // doesn't matter.
    if (!Platform() || Connected() || (isManually == ByHand::No && !ConnectedPrefs())) {
        return;
    }
    Platform()->Authenticate(isManually, [isManually, callback](bool success) {
        if (success) {
            OnPlayerConnected(isManually);
        }
        // The server keeps it for either platform.
        sdk::RefferalsManager::SaveUser(&sdk::User::gp, Platform()->GetLocalUserId());
        sdk::RefferalsManager::SaveUser(&sdk::User::gc, Platform()->GetLocalUserId());
        if (callback) {
            callback(success);
        }
    });
}

void GplayServices::Disconnect() {
    if (Platform()) {
        Platform()->SignOut();
    }
    // Done without a platform too, so that the next start doesn't sign in by itself.
    Remember(false);
}

}  // namespace game

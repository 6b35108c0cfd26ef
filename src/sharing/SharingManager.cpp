/*
 * Shares texts, pictures and links through the system's share sheet or Facebook, and takes the
 * screenshots for it. Paths are relative and go through GetFullPath, so that the shot is written
 * where the sharing methods look for it. Both Facebook methods wrap their work in a function and
 * hand it to SignedIn, which runs it at once or after a login.
 */
#include "sharing/SharingManager.h"

#include "account/FacebookActions.h"
#include "analytics/DTOSocialConnect.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/draw/Display.h"
#include "game/GameSteps.h"
#include "net/platform/ShareSheet.h"
#include "settings/DeploymentSettings.h"

namespace sharing {

using account::FacebookActions;

FIELDS(SharingManager)

static const game::StartStep createSharing(game::GameStart::CreateSharing, [](game::Start) {
    SharingManager::CreateInstance(true);
});

// Somebody without a home has no saves, but may take pictures.
std::filesystem::path SharingManager::GetFullPath(const std::string& path) {
    const std::filesystem::path folder = engine::Preferences::Folder();
    return (folder.empty() ? std::filesystem::temp_directory_path() : folder) / path;
}

void SharingManager::Share(const std::string& title, const std::string& subject,
                           const std::string& body, const std::string& path,
                           std::function<void()> onFocusBack) {
    net::ShareSheet::Letter letter{.title = title, .subject = subject, .text = body};
    // A picture that is missing is left out, along with the page link that goes with it, and the
    // text is shared alone.
    if (!path.empty() && std::filesystem::exists(GetFullPath(path))) {
        letter.picture = GetFullPath(path);
        letter.text += "\n" + settings::DeploymentSettings::Get().socialPageLink;
    }
    // Calling an empty std::function throws, so the optional callback is wrapped in one that can
    // be called in either case.
    const auto returned = [onFocusBack] {
        if (onFocusBack) {
            onFocusBack();
        }
    };
    if (!net::ShareSheet::Show(letter, returned)) {
        engine::Log::Warning("There is nothing to share with on this machine");
        // When no sheet could be shown, the caller is told at once, or it would wait for a return
        // that never comes.
        returned();
    }
}

void SharingManager::ShareToFaceBook(const std::string& link, std::function<void(bool)> callback) {
    SignedIn([link, callback] { FacebookActions::ShareLink(link, callback); }, callback);
}

void SharingManager::PostToFaceBook(const std::string& description, const std::string& path,
                                    std::function<void(bool)> callback) {
    const std::string message =
        description + "\n" + settings::DeploymentSettings::Get().socialPageLink;
    // The lambda keeps its own copies of the file's path, message and callback, because it may run
    // long after this method has returned.
    SignedIn([file = GetFullPath(path), message,
              callback] { FacebookActions::PostPhoto(file, message, callback); },
             callback);
}

void SharingManager::SignedIn(std::function<void()> share, std::function<void(bool)> callback) {
    if (FacebookActions::IsFacebookLoggedIn()) {
        share();
        return;
    }
    FacebookActions::Source = analytics::DTOSocialConnect::SOURCE_SHARING;
    // Removing has to come before adding: otherwise a share still waiting for an earlier login
    // would go out together with this one.
    FacebookActions::OnFbLogin.RemoveAll(this);  // what was shared last counts
    FacebookActions::OnFbLogin.Add(this, [share, callback](bool isLoggedIn) {
        if (isLoggedIn) {
            share();
        } else if (callback) {
            callback(false);
        }
    });
    FacebookActions::LoginToFbWithInternetCheckingWithoutWindow(account::FbLoginRewardedType::None);
}

// The parameters are taken by value because a coroutine outlives the call that starts it, and
// references could dangle while it waits.
engine::Routine SharingManager::GetScreenShot(std::string path, engine::Ref<engine::Camera> camera,
                                              engine::Ref<engine::Photo> photo) {
    const std::filesystem::path file = GetFullPath(path);
    std::error_code ignored;  // there may be none
    // The old file goes first, so it can't be taken for the new shot. The error code keeps a
    // failed removal from throwing.
    std::filesystem::remove(file, ignored);
    photo->Take(*camera, camera->cullingMask, engine::Display::Size(), file.string());
    // The photo is checked anew each time, so the wait also ends if it is gone.
    co_await engine::While([photo] { return photo && photo->IsDue(); });
}

}  // namespace sharing

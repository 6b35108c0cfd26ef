#include "account/friends/FacebookAvatars.h"

#include <map>

#include "account/FacebookActions.h"
#include "account/GameServer.h"
#include "core/util/Settings.h"
#include "engine/base/BeginAnew.h"
#include "engine/base/Crypto.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/draw/Picture.h"
#include "engine/draw/PutPicture.h"
#include "engine/net/Http.h"
#include "engine/scene/Routine.h"
#include "sdk/requests/LoadImageRequest.h"
#include "settings/GameSettings.h"
#include "settings/avatars/ProfileAvatarsDatabase.h"

namespace account {

namespace {

enum class FaceState { Missing, Wanted, Loading, Loaded };

std::map<std::string, FaceState>& Faces() {
    static std::map<std::string, FaceState> faces;
    return faces;
}

constexpr engine::Vec2 FaceSize{128, 128};

}  // namespace

static const engine::BeginAnew facebookAvatars([] { Faces().clear(); });

static const bool avatarsHaveFaces = [] {
    settings::ProfileAvatarsDatabase::SocialPicture = &FacebookAvatars::GetAvatar;
    return true;
}();

static std::string PictureNameOf(const std::string& userId) {
    return "friends:" + userId;
}

// A list shows many of them at once, and a small file can hold a huge one.
static bool IsTooLarge(const std::string& bytes) {
    constexpr float MostPixels = 4'000'000;
    const engine::Vec2 size = sdk::PictureSize(bytes);
    return size.x * size.y > MostPixels;
}

static bool Keep(const std::string& userId, const std::string& bytes) {
    const std::filesystem::path folder = engine::Preferences::Folder();
    const char* ending = sdk::PictureEnding(bytes);
    if (folder.empty() || !ending || IsTooLarge(bytes)) {
        return false;
    }
    const std::string name = engine::Crypto::Hex(engine::Crypto::Md5(userId)) + ending;
    const std::filesystem::path file = folder / "faces" / name;
    if (!engine::Files::Write(file, bytes)) {
        return false;
    }
    engine::PutPicture(PictureNameOf(userId), file, FaceSize);
    return true;
}

static void FetchWanted();

static engine::Routine Fetch(std::string userId) {
    const FacebookActions::FriendInfo* known = FacebookActions::GetUserDataById(userId);
    const std::string address = known ? known->PictureUrl : FacebookActions::PictureAddress(userId);
    engine::HttpCall call = engine::Http::Send({.url = address, .timeout = 10});
    co_await call;
    const bool isLoaded = call.Failure().empty() && Keep(userId, call.Body());
    Faces()[userId] = isLoaded ? FaceState::Loaded : FaceState::Missing;
    if (!isLoaded) {
        engine::Log::Info("There is no face of {0}: {1}", userId, call.Failure());
    }
    FetchWanted();
}

// Only so many at once: the others wait.
static void FetchWanted() {
    const auto* avatars = core::Settings::Get<settings::GameSettings>().avatarsSettings.Get();
    const std::size_t atOnce = avatars ? avatars->fbAvatarsQueueActiveSize : 1;
    for (auto& [userId, state] : Faces()) {
        if (state == FaceState::Wanted && FacebookAvatars::LoadingAvatars().size() < atOnce) {
            state = FaceState::Loading;
            Fetch(userId).StartOn(GameServer::Instance());
        }
    }
}

std::string FacebookAvatars::GetAvatar(const std::string& userId) {
    const auto [place, isNew] = Faces().try_emplace(userId);
    if (const engine::Picture* nobody = isNew ? engine::Pictures::Find("shared:nobody") : nullptr) {
        engine::PutPicture(PictureNameOf(userId), nobody->file, FaceSize);
    }
    if (place->second == FaceState::Missing) {
        place->second = FaceState::Wanted;
        FetchWanted();
    }
    return PictureNameOf(userId);
}

bool FacebookAvatars::IsLoaded(const std::string& userId) {
    const auto face = Faces().find(userId);
    return face != Faces().end() && face->second == FaceState::Loaded;
}

std::vector<std::string> FacebookAvatars::LoadingAvatars() {
    std::vector<std::string> loading;
    for (const auto& [userId, state] : Faces()) {
        if (state == FaceState::Loading) {
            loading.push_back(userId);
        }
    }
    return loading;
}

}  // namespace account

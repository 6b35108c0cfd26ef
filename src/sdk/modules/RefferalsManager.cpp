#include "sdk/modules/RefferalsManager.h"

#include <optional>
#include <utility>

#include "engine/base/BeginAnew.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/scene/Time.h"
#include "sdk/modules/SmartShareManager.h"

namespace sdk {

using engine::Json;
using engine::Log;
using Reply = CoreServer::Reply;
namespace Preferences = engine::Preferences;

// --- who has invited the player

// The code of the link that has brought the player. It is kept until the server has heard of it:
// the first evening may be one without a connection.
static constexpr const char* LinkKey = "ReferralLink";

static std::string CodeOfLink() {
    const auto code =
        SmartShareManager::GetParamFromLink("shl", SmartShareManager::CheckSignature::No);
    if (code) {
        Preferences::SetText(LinkKey, *code);
        Preferences::Flush();
    }
    return Preferences::GetText(LinkKey);
}

static void AskForLast(const RefferalsManager::Found& found) {
    SmartShareManager::CheckSmartShare([found](const Reply& reply) {
        const Json::Items& ids = reply.data.GetItems();
        found(ids.empty() ? "" : ids.back().Text());
    });
}

static void AskStore(const RefferalsManager::Found& found) {
    if (!RefferalsManager::GetInstallReferrer) {
        AskForLast(found);
        return;
    }
    RefferalsManager::GetInstallReferrer([found](const std::string& referrer) {
        constexpr std::string_view Ours = "smart_share";
        if (referrer.starts_with(Ours)) {
            found(referrer.substr(Ours.size()));
        } else {
            AskForLast(found);
        }
    });
}

static void GetReferrerId(const RefferalsManager::Found& found) {
    const std::string code = CodeOfLink();
    Log::Info("shareLink {0}", code);
    if (code.empty()) {
        AskStore(found);
    } else {
        SmartShareManager::GetShortLinkData(code, [found](const Reply& reply) {
            found(reply.IsStatusOK() ? reply.data["f"].Text() : "");
        });
    }
}

// Levels that were won before the server had ever heard of the player.
static constexpr const char* EarlyLevelsKey = "ReferralLevels";

static void TellEarlyLevels() {
    if (const auto levels = static_cast<int>(Preferences::GetWhole(EarlyLevelsKey))) {
        Preferences::Delete(EarlyLevelsKey);
        Preferences::Flush();
        User changes = User::Changes();
        changes.ref_score = CoreServer::Instance().GetMyUser().ref_score + levels;
        CoreServer::Instance().SaveUser(changes);
    }
}

// The server may know the player already: push messages ask it, too.
static std::string playerAskedAbout;
static const engine::BeginAnew nobodyYet([] { playerAskedAbout.clear(); });

void RefferalsManager::Init(const std::string& userId, Found referrer) {
    if (userId.empty() || userId == std::exchange(playerAskedAbout, userId)) {
        return;
    }
    CoreServer& server = CoreServer::Instance();
    CodeOfLink();
    server.Init(userId);
    server.SetLoginAction([referrer] {
        TellEarlyLevels();
        if (CoreServer::Instance().GetMyUser().IsNew()) {
            GetReferrerId(referrer);
        } else {
            referrer("");
        }
    });
}

void RefferalsManager::MakeMyselfReferralTo(const std::string& id, CoreServer::Callback callback) {
    if (id.empty()) {
        return;
    }
    CoreServer::Instance().Request("referral.add", Json::Object({{"id", id}}),
                                   [callback](const Reply& reply) {
                                       if (reply.IsStatusOK()) {
                                           Preferences::Delete(LinkKey);
                                       }
                                       callback(reply);
                                   });
}

void RefferalsManager::CountWonLevel(int level) {
    CoreServer& server = CoreServer::Instance();
    if (server.IsNotInited()) {
        Preferences::SetWhole(EarlyLevelsKey, Preferences::GetWhole(EarlyLevelsKey) + 1);
        Preferences::Flush();
        return;
    }
    User changes = User::Changes();
    changes.level = level;
    changes.ref_score = server.GetMyUser().ref_score + 1;
    server.SaveUser(changes);
}

// Before the player is known there is nobody to tell; all is told then.
void RefferalsManager::SaveUser(std::string User::* what, const std::string& value) {
    CoreServer& server = CoreServer::Instance();
    if (!server.IsNotInited()) {
        User changes = User::Changes();
        changes.*what = value;
        server.SaveUser(changes);
    }
}

// --- whom the player has invited

namespace {

struct KeptList {
    std::string userId;  // whose friends they are
    Reply reply;
    double until = 0;
};

}  // namespace

static std::optional<KeptList> keptList;
static const engine::BeginAnew invitedPlayers([] { keptList.reset(); });

void RefferalsManager::ReferralList(CoreServer::Callback callback) {
    constexpr double TimeToLive = 60;
    const std::string& userId = CoreServer::Instance().GetMyUser().id;
    if (keptList && keptList->userId == userId && engine::Time::RealNow() < keptList->until) {
        callback(Reply(keptList->reply));
        return;
    }
    CoreServer::Instance().Request(
        "referral.list", Json::Object(), [callback, userId](const Reply& reply) {
            if (reply.IsStatusOK()) {
                keptList = {userId, reply, engine::Time::RealNow() + TimeToLive};
            }
            callback(reply);
        });
}

static void ChangeList(const std::string& path, const Json& data,
                       const CoreServer::Callback& callback) {
    CoreServer::Instance().Request(path, data, [callback](const Reply& reply) {
        if (reply.IsStatusOK()) {
            keptList.reset();
        }
        if (callback) {
            callback(reply);
        }
    });
}

void RefferalsManager::RemoveReferral(const std::string& id, CoreServer::Callback callback) {
    ChangeList("referral.remove", Json::Object({{"id", id}}), callback);
}

void RefferalsManager::TakeReferral(const std::string& id, int score,
                                    CoreServer::Callback callback) {
    ChangeList("referral.take", Json::Object({{"id", id}, {"score", score}}), callback);
}

}  // namespace sdk

#include <algorithm>

#include "core/localization/Language.h"
#include "engine/base/Crypto.h"
#include "engine/base/Files.h"
#include "engine/base/Format.h"
#include "net/platform/ShareSheet.h"
#include "net/social/SocialNetwork.h"
#include "sdk/logins/GooglePlayLogin.h"
#include "tools/social/InviteWhom.h"
#include "tools/social/KitNotes.h"
#include "tools/social/LocalPeople.h"
#include "ui/windows/UIComingSoonPopup.h"

// The services of this machine that players sign in with.

namespace tools {

using engine::Json;

namespace {

class LocalSocialNetwork : public net::SocialNetwork {
public:
    void Initialize(std::function<void()> done) override {
        person = LocalPeople::Remembered(Service);
        isInitialized = true;
        done();
    }
    bool IsInitialized() const override { return isInitialized; }
    void LogAppEvent(const std::string& name, const Json& parameters) override {
        KitNotes::Add(Service, name + " " + parameters.Write());
    }
    void LogPurchase(float amount, const std::string& currency, const Json& parameters) override {
        KitNotes::Add(Service, engine::Format("purchase for {0} {1} {2}", amount, currency,
                                              parameters.Write()));
    }

    void LogIn(const std::vector<std::string>&, std::function<void(bool)> ended) override {
        LocalPeople::AskWho(Service, [this, ended](std::optional<LocalPeople::Person> who) {
            person = who;
            ended(!who);
        });
    }
    void LogOut() override {
        LocalPeople::Forget(Service);
        person = std::nullopt;
    }
    bool IsLoggedIn() const override { return person.has_value(); }

    std::string UserId() const override { return person->id; }
    std::string AccessToken() const override { return person->token; }

    void Get(const std::string& path, std::function<void(const Answer&)> callback) override {
        LocalPeople::Get(path, person->token,
                         [callback](const engine::Json& data, const std::string& error) {
                             callback({data, error});
                         });
    }

    std::string PictureAddress(const std::string& userId, int) const override {
        return LocalPeople::AddressOf("picture/" + userId);
    }

    void Send(const AppRequest& request,
              std::function<void(bool, const std::string&)> ended) override {
        const auto send = [token = person->token, ended](const std::vector<std::string>& to) {
            if (to.empty()) {
                ended(true, "");
                return;
            }
            Json ids = Json::List();
            std::ranges::for_each(to, [&ids](const std::string& id) { ids.Add(id); });
            LocalPeople::Post("/me/apprequests", token, Json::Object({{"to", ids}}),
                              [ended](const Json& data, const std::string& error) {
                                  ended(!error.empty(), error.empty() ? data.Write() : error);
                              });
        };
        if (request.to.empty()) {
            InviteWhom::Ask(person->token, request, send);
        } else {
            send(request.to);
        }
    }

    // The neighbours read no pages: the player pastes the link where they like.
    void ShareLink(const std::string& link, std::function<void(bool)> ended) override {
        ended(net::ShareSheet::Show({.text = link}, [] {}));
    }

    // It comes onto the game's page.
    void PostPhoto(const std::filesystem::path& picture, const std::string& message,
                   std::function<void(bool)> ended) override {
        const Json photo = Json::Object(
            {{"image", engine::Crypto::ToBase64(engine::Files::Read(picture).value_or(""))},
             {"message", message}});
        LocalPeople::Post("/me/photos", person->token, photo,
                          [ended](const Json&, const std::string& error) {
                              SayWhere(error.empty() ? "Share.Posted" : "Share.NotPosted");
                              ended(error.empty());
                          });
    }

private:
    static void SayWhere(const std::string& key) {
        if (auto* note = ui::Window<ui::UIComingSoonPopup>()) {
            note->SetData(core::Language::Get(key, "Common")).OpenWindow();
        }
    }

    static constexpr const char* Service = "facebook";
    std::optional<LocalPeople::Person> person;
    bool isInitialized = false;
};

class LocalGames : public sdk::IGooglePlayGamesCommunicator {
public:
    bool IsAuthenticated() const override { return person.has_value(); }
    void SignOut() override {
        LocalPeople::Forget(Service);
        person = std::nullopt;
    }
    void Authenticate(std::function<void(sdk::GooglePlaySignInStatus)> callback) override {
        LocalPeople::AskWho(Service, [this, callback](std::optional<LocalPeople::Person> who) {
            person = who;
            callback(who ? sdk::GooglePlaySignInStatus::Success
                         : sdk::GooglePlaySignInStatus::Canceled);
        });
    }
    std::string GetServerAuthCode() const override { return person->token; }
    std::string GetUserId() const override { return person->id; }

private:
    static constexpr const char* Service = "googleplay";
    std::optional<LocalPeople::Person> person;
};

}  // namespace

static const bool areTheServices = [] {
    net::SocialNetwork::Make = [] { return std::make_unique<LocalSocialNetwork>(); };
    sdk::IGooglePlayGamesCommunicator::Make = [] { return std::make_unique<LocalGames>(); };
    return true;
}();

}  // namespace tools

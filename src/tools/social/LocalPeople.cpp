#include "tools/social/LocalPeople.h"

#include "engine/base/Preferences.h"
#include "engine/base/ProtectedStore.h"
#include "engine/data/Assets.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Template.h"
#include "net/platform/AppUtils.h"
#include "sdk/kit/LocalizationManager.h"
#include "sdk/requests/KorvaneIdComponent.h"
#include "settings/ConstantsNetwork.h"

namespace tools {

using engine::Json;

FIELDS(LocalPeople, title)
METHODS(LocalPeople, Choose)

// --- who was there

static engine::ProtectedStore KnownPeople() {
    const std::filesystem::path folder = engine::Preferences::Folder();
    return engine::ProtectedStore(folder.empty() ? folder : folder / "people.dat");
}

std::optional<LocalPeople::Person> LocalPeople::Remembered(const std::string& service) {
    const Json known = Json::Parse(KnownPeople().Get(service).value_or("")).value_or(Json());
    if (!known.IsObject()) {
        return std::nullopt;
    }
    return Person{known["id"].Text(), known["name"].Text(), known["token"].Text()};
}

void LocalPeople::Forget(const std::string& service) {
    KnownPeople().Delete(service);
}

// --- the server

std::string LocalPeople::AddressOf(const std::string& path) {
    return settings::ConstantsNetwork::GetBaseURL() + "social/" + path;
}

static engine::Routine WaitForPeople(engine::HttpCall call, LocalPeople::Heard callback) {
    co_await call;
    callback(Json::Parse(call.Body()).value_or(Json()), call.Failure());
}

void LocalPeople::Ask(engine::HttpRequest request, Heard callback) {
    request.url = AddressOf(request.url);
    request.headers.push_back("Accept-Language: " + net::AppUtils::GetLanguageCode());
    request.timeout = 10;
    WaitForPeople(engine::Http::Send(request), std::move(callback))
        .StartOn(sdk::KorvaneIdComponent::Instance());
}

void LocalPeople::Get(const std::string& path, const std::string& token, Heard callback) {
    Ask({"GET", "graph" + path, {"Authorization: Token " + token}, ""}, std::move(callback));
}

void LocalPeople::Post(const std::string& path, const std::string& token, const Json& data,
                       Heard callback) {
    Ask({"POST", "graph" + path, {"Authorization: Token " + token}, data.Write()},
        std::move(callback));
}

// --- the window

void LocalPeople::AskWho(const std::string& service, Callback callback) {
    auto* file = engine::Assets::Get<engine::Template>("tools:scenes/WhoAreYou");
    if (!file) {
        callback(std::nullopt);
        return;
    }
    auto& window = file->Make().Need<LocalPeople>();
    window.title->SetText(sdk::LocalizationManager::Instance().GetText("Service." + service));
    window.service = service;
    window.answer = std::move(callback);
}

void LocalPeople::Choose(std::string name) {
    Object().Destroy();
    const Json who = Json::Object({{"service", service}, {"name", name}});
    Ask({"POST", "login", {}, who.Write()},
        [service = service, name, callback = answer](const Json& reply, const std::string& error) {
            if (!error.empty()) {
                callback(std::nullopt);
                return;
            }
            Json person = reply;
            person.Set("name", name);
            KnownPeople().Set(service, person.Write());
            callback(Remembered(service));
        });
}

void LocalPeople::Cancel() {
    Object().Destroy();
    answer(std::nullopt);
}

}  // namespace tools

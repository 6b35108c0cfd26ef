#pragma once

#include <functional>
#include <optional>
#include <string>

#include "engine/base/Json.h"
#include "engine/canvas/Label.h"
#include "engine/data/Fields.h"
#include "engine/net/Http.h"
#include "tools/social/ServicePage.h"

namespace tools {

// What the window of a sign-in service does on a phone: it asks who the player is. Here they choose
// a name, and this machine's server believes it. Scripts press the names.
class LocalPeople : public ServicePage {
    REFLECTED(ServicePage)

    struct Person {
        std::string id;
        std::string name;
        std::string token;
    };
    using Callback = std::function<void(std::optional<Person>)>;  // null: they have closed it

    static void AskWho(const std::string& service, Callback callback);

    // One who was there the last time; stays until Forget().
    static std::optional<Person> Remembered(const std::string& service);
    static void Forget(const std::string& service);

    // The server's answer to a path of the service, or null.
    using Heard = std::function<void(const engine::Json&, const std::string& error)>;
    static void Get(const std::string& path, const std::string& token, Heard callback);
    static void Post(const std::string& path, const std::string& token, const engine::Json& data,
                     Heard callback);
    static std::string AddressOf(const std::string& path);
    static void Ask(engine::HttpRequest request, Heard callback);  // its address is "games/scores"

    engine::Ref<engine::Label> title;

    void Choose(std::string name);
    void Cancel() override;

private:
    std::string service;
    Callback answer;
};

}  // namespace tools

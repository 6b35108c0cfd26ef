#include "engine/base/Format.h"
#include "engine/input/Input.h"
#include "engine/script/Script.h"
#include "mainscreen/account/KorvaneIdOverlayManager.h"
#include "sdk/account/KorvaneId.h"
#include "sdk/overlay/OverlayController.h"
#include "tools/account/Letters.h"

// The maker's account in scripts: what its windows do, without them.

namespace tools {

using engine::Script;
using engine::ScriptError;
using sdk::KorvaneId;

// Waits for the answer; a refusal ends the script with the server's words.
template <class T>
static T Ask(Script& script, const sdk::ServerRequestPtr<T>& request) {
    const auto answered = request->Send();
    script.StepUntil([&] { return !answered.IsPlaying(); }, "the server of accounts");
    if (answered.Result().IsError()) {
        const sdk::ServerOutcome& outcome = answered.Result();
        throw ScriptError(outcome.HasServerRecord() ? outcome.internalClientError.msg
                                                    : "nobody answers: " + outcome.errorText);
    }
    return answered.Result().data;
}

static sdk::KorvaneIdService& ServiceOfAccounts() {
    sdk::KorvaneIdService& service = KorvaneId::Service();
    if (!service.IsInitialized()) {
        throw ScriptError("there is no account yet");
    }
    return service;
}

// The game hears of it as when the windows close.
static void ChangeAccount(const std::function<void()>& change) {
    const auto game = std::make_shared<mainscreen::KorvaneIdOverlayManager>("Script", nullptr);
    change();
    game->OnOverlayClosed(true);
}

static const engine::ScriptCommand accountCommands[] = {
    {"sign-in EMAIL", "the player signs in to the maker's account by a code",
     [](Script& script, Script::Words words) {
         sdk::KorvaneIdService& service = ServiceOfAccounts();
         const std::string email = words.empty() ? "" : words[0].text;
         const auto asked =
             Ask(script, service.Server().Auth(email, "", service.GetAccount()->Token()));
         const auto user =
             Ask(script, service.Server().SubmitCode(asked.requestId, NewestCode(), false));
         ChangeAccount([&] { service.Overlay().SwitchAccount(user); });
     }},
    {"sign-out", "... and out of it",
     [](Script& script, Script::Words) {
         sdk::KorvaneIdService& service = ServiceOfAccounts();
         const auto guest = Ask(script, service.Server().LogOut(false));
         ChangeAccount([&] { service.Overlay().SignOut(guest); });
     }},
    {"type-code", "types the code that has come by e-mail", [](Script& script, Script::Words) {
         engine::Input::Type(engine::Format("{0:000000}", NewestCode()));
         script.Step();
     }}};

static const engine::ScriptValue accountValue("account", [] {
    const sdk::AccountPtr account = KorvaneId::CurrentAccount();
    return !account                  ? std::string("nobody")
           : account->IsRegistered() ? account->internalAccount->email
                                     : std::string("guest");
});

}  // namespace tools

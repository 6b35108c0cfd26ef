#include "sdk/account/ServiceTypes.h"
#include "sdk/requests/ErrorCodes.h"
#include "server/Command.h"
#include "server/account/SignIn.h"
#include "server/social/People.h"

namespace server {

using engine::Json;
using sdk::ErrorCodes;
using sdk::ServiceTypes;

// The service is asked whose token it is.
static ServiceIdentity DemandIdentity(Call& call, const char* service, const char* key,
                                      int refusal) {
    const auto identity = People(*call.book).WithToken(call.data[key].Text());
    if (!identity || identity->type != service) {
        throw Refusal(refusal, "the service doesn't know this token");
    }
    return *identity;
}

// Whoever has the service is signed in. When nobody has it, it may come along with the next sign-in
// by e-mail.
static Reply SignInBy(Call& call, const ServiceIdentity& identity) {
    Users users(*call.book);
    const std::optional<User> user = users.With(identity);
    if (!user) {
        return Json::Object({{"ltk", SignIn::KeepIdentity(*call.book, identity)}});
    }
    return users.Describe(*user, users.NewToken(*user));
}

static Reply LinkTo(Call& call, const ServiceIdentity& identity) {
    Users users(*call.book);
    const User user = users.Demand(call.data["tk"].Text());
    if (const auto owner = users.With(identity); owner && owner->id != user.id) {
        throw Refusal(ErrorCodes::ERROR_SERVICE_ACCOUNT_ALREADY_LINKED_TO_ANOTHER_USER,
                      "somebody else has linked this");
    }
    return users.Link(user, identity);
}

static ServiceIdentity OfFacebook(Call& call) {
    return DemandIdentity(call, ServiceTypes::SERVICE_TYPE_FACEBOOK, "fb",
                          ErrorCodes::ERROR_FACEBOOK_TOKEN_IS_NOT_VALID);
}
static ServiceIdentity OfGooglePlay(Call& call) {
    return DemandIdentity(call, ServiceTypes::SERVICE_TYPE_GOOGLE_PLAY, "code",
                          ErrorCodes::ERROR_GOOGLE_TOKEN_IS_NOT_VALID);
}

// The services that a desktop offers.
static const Command serviceCommands[] = {
    {"v1/facebook", Who::Account, [](Call& call) { return SignInBy(call, OfFacebook(call)); }},
    {"v1/googleplay", Who::Account, [](Call& call) { return SignInBy(call, OfGooglePlay(call)); }},
    {"v1/facebook-link", Who::Account, [](Call& call) { return LinkTo(call, OfFacebook(call)); }},
    {"v1/googleplay-link", Who::Account,
     [](Call& call) { return LinkTo(call, OfGooglePlay(call)); }},
    {"v1/service-unlink", Who::Account, [](Call& call) -> Reply {
         Users users(*call.book);
         users.Unlink(users.Demand(call.data["tk"].Text()), call.data["id"].Whole());
         return Json::Object();
     }}};

}  // namespace server

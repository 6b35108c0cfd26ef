#include "sdk/account/AccountRequests.h"

#include "sdk/requests/SparseRecord.h"

namespace sdk {

FIELDS(InitRequestData, FIELD_AS(applicationId, "app"), FIELD_AS(platformId, "p"),
       FIELD_AS(deviceId, "id"), FIELD_AS(advertisingId, "adid"), locale, FIELD_AS(token, "tk"),
       FIELD_AS(forceReturn, "f"))
static const OptionalFields initRequest(&InitRequestData::StaticType, {"adid", "locale", "tk"});

FIELDS(AuthRequestData, email, FIELD_AS(applicationId, "app"), FIELD_AS(platformId, "p"), locale,
       FIELD_AS(token, "tk"), FIELD_AS(linkToken, "ltk"))
static const OptionalFields authRequest(&AuthRequestData::StaticType, {"locale", "tk", "ltk"});

FIELDS(ResendCodeRequestData, FIELD_AS(requestId, "req"))

FIELDS(SubmitCodeRequestData, FIELD_AS(requestId, "req"), code,
       FIELD_AS(useTwoStepRegistration, "step"))
static const OptionalFields codeRequest(&SubmitCodeRequestData::StaticType, {"step"});

FIELDS(UserRequestData, FIELD_AS(token, "tk"), FIELD_AS(forceReturn, "f"))
FIELDS(ContinueRequestData, FIELD_AS(continueToken, "ctk"))
FIELDS(LinkFacebookRequestData, FIELD_AS(token, "tk"), FIELD_AS(facebookToken, "fb"))
FIELDS(LinkServiceRequestData, FIELD_AS(token, "tk"), code)
FIELDS(UnlinkServiceRequestData, FIELD_AS(token, "tk"), FIELD_AS(serviceId, "id"), type)

FIELDS(FacebookAuthRequestData, FIELD_AS(facebookToken, "fb"), FIELD_AS(applicationId, "app"),
       FIELD_AS(platformId, "p"), locale, FIELD_AS(token, "tk"),
       FIELD_AS(useTwoStepRegistration, "step"))
static const OptionalFields facebookRequest(&FacebookAuthRequestData::StaticType,
                                            {"locale", "step"});

FIELDS(ServiceAuthRequestData, code, FIELD_AS(applicationId, "app"), FIELD_AS(platformId, "p"),
       locale, FIELD_AS(token, "tk"), FIELD_AS(useTwoStepRegistration, "step"))
static const OptionalFields serviceRequest(&ServiceAuthRequestData::StaticType, {"locale", "step"});

FIELDS(GameCenterSignature, FIELD_AS(playerId, "id"), FIELD_AS(publicKey, "key"),
       FIELD_AS(signature, "sign"), salt, FIELD_AS(timestamp, "ts"))

FIELDS(LinkGameCenterRequestData, FIELD_AS(token, "tk"), FIELD_AS(displayName, "name"),
       FIELD_AS(teamPlayerSignature, "tid"), FIELD_AS(playerSignatureDeprecated, "pid"))
static const OptionalFields linkGameCenterRequest(&LinkGameCenterRequestData::StaticType, {"pid"});

FIELDS(GameCenterAuthRequestData, FIELD_AS(applicationId, "app"), FIELD_AS(platformId, "p"), locale,
       FIELD_AS(token, "tk"), FIELD_AS(displayName, "name"), FIELD_AS(teamPlayerSignature, "tid"),
       FIELD_AS(playerSignatureDeprecated, "pid"), FIELD_AS(useTwoStepRegistration, "step"))
static const OptionalFields gameCenterRequest(&GameCenterAuthRequestData::StaticType,
                                              {"locale", "pid", "step"});

FIELDS(LogOutRequestData, FIELD_AS(token, "tk"), FIELD_AS(logOutFromAllDevices, "all"),
       FIELD_AS(deviceId, "id"), FIELD_AS(advertisingId, "adid"), locale)
static const OptionalFields logOutRequest(&LogOutRequestData::StaticType,
                                          {"all", "adid", "locale"});

FIELDS(SharedAuthRequestData, FIELD_AS(applicationId, "app"), FIELD_AS(platformId, "p"),
       FIELD_AS(token, "tk"))
FIELDS(SaveSessionRequestData, FIELD_AS(token, "tk"), time, count)

}  // namespace sdk

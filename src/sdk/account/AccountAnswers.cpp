#include "sdk/account/AccountAnswers.h"

namespace sdk {

FIELDS(UserServiceData, id, type, FIELD_AS(userName, "name"), FIELD_AS(internalId, "iid"))
FIELDS(UserApplicationData, id, title, FIELD_AS(platformId, "platformID"),
       FIELD_AS(isRegistered, "on"), FIELD_AS(iconUrl, "ico"))
FIELDS(GuestUserResponseData, id, FIELD_AS(internalUserId, "uid"), FIELD_AS(token, "tk"),
       FIELD_AS(continueToken, "ctk"), FIELD_AS(createTimestamp, "cdate"),
       FIELD_AS(loginTimestamp, "ldate"), FIELD_AS(mediaSource, "ms"),
       FIELD_AS(mediaCampaign, "mc"), FIELD_AS(averageSessionTime, "ses"))
FIELDS(UserResponseData, FIELD_AS(applicationId, "app"), email, FIELD_AS(applications, "apps"),
       links, FIELD_AS(cached, "c"))
FIELDS(InitResponseData, FIELD_AS(isRegistered, "on"), FIELD_AS(countryCode, "geo"),
       FIELD_AS(followsSignOut, "out"))
FIELDS(ServiceAuthResponseData, FIELD_AS(linkToken, "ltk"))
FIELDS(LogOutResponseData, FIELD_AS(recoveryToken, "rtk"))
FIELDS(AuthResponseData, FIELD_AS(requestId, "req"), FIELD_AS(resendTime, "resend"))
FIELDS(SaveSessionResponseData, id, FIELD_AS(internalUserId, "uid"),
       FIELD_AS(averageSessionTime, "ses"))

}  // namespace sdk

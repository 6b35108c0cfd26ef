#include "account/LoginResponse.h"

namespace account {

FIELDS(LoginResponse::MaxLevelData, bmin, bmax, dep, ndep)
FIELDS(LoginResponse::VersionsData, ios, iosLeast, android, androidLeast, webgl, webglLeast)
FIELDS(LoginResponse::LoginData, id, token, session, user, reason, ab, abEvents, isNewUser, ip,
       gdpr, maxLevels, bh, versions)
FIELDS(LoginResponse, data)

}  // namespace account

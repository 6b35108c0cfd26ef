#include "sdk/account/Account.h"

#include <algorithm>

#include "sdk/requests/SparseRecord.h"

namespace sdk {

FIELDS(InternalAccount, id, FIELD_AS(internalUserId, "uid"), FIELD_AS(token, "tk"),
       FIELD_AS(isRegistered, "on"), email, FIELD_AS(applications, "apps"), links,
       FIELD_AS(createTimestamp, "cdate"), FIELD_AS(loginTimestamp, "ldate"),
       FIELD_AS(mediaSource, "ms"), FIELD_AS(mediaCampaign, "mc"),
       FIELD_AS(averageSessionTime, "ses"), FIELD_AS(cacheVersion, "cv"),
       FIELD_AS(followsSignOut, "out"))
static const OptionalFields storedAccount(&InternalAccount::StaticType,
                                          {"email", "apps", "links", "cdate", "ldate", "ms", "mc",
                                           "ses", "cv", "out"});

bool Account::IsServiceLinked(const std::string& serviceType, const std::string& internalId) const {
    return std::ranges::any_of(internalAccount->links, [&](const UserServiceData& link) {
        return link.type == serviceType && link.internalId == internalId;
    });
}

bool Account::IsAnyAccountLinked(const std::string& serviceType) const {
    return std::ranges::count(internalAccount->links, serviceType, &UserServiceData::type) > 0;
}

void Account::AddSerice(const UserServiceData& link) {
    if (!IsServiceLinked(link.type, link.internalId)) {
        RemoveService(link.id, link.type);
        internalAccount->links.push_back(link);
    }
}

void Account::RemoveService(const std::string& id, const std::string& serviceType) {
    std::erase_if(internalAccount->links, [&](const UserServiceData& link) {
        return link.id == id && link.type == serviceType;
    });
}

}  // namespace sdk

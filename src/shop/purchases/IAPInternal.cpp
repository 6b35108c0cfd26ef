#include "shop/purchases/IAPInternal.h"

#include "account/GameServer.h"
#include "core/util/DateTimeUtils.h"
#include "engine/base/Format.h"
#include "engine/base/Preferences.h"

namespace shop {

static std::string NameOf(const std::string& productKey) {
    return "txn." + productKey;
}

std::string IAPInternal::GenerateInternalId(const std::string& productKey) {
    std::string id = engine::Format("{0}.{1}.{2}.{3}", GetStoreId(), productKey,
                                    account::GameServer::Instance().GetActualId(),
                                    core::DateTimeUtils::GetCurrentTimeInMs());
    engine::Preferences::SetText(NameOf(productKey), id);
    engine::Preferences::FlushSoon();
    return id;
}

std::string IAPInternal::GetInternalId(const std::string& productKey) {
    std::string id = engine::Preferences::GetText(NameOf(productKey));
    return id.empty() ? GenerateInternalId(productKey) : id;
}

}  // namespace shop

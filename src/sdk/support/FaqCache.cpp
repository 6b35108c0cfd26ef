#include "sdk/support/FaqCache.h"

#include "engine/base/Preferences.h"
#include "sdk/kit/LocalizationManager.h"
#include "sdk/support/CacheUtility.h"
#include "sdk/support/SupportConstants.h"

namespace sdk {

FaqCache::FaqCache() : name("FAQ_" + LocalizationManager::Instance().LanguageCode) {}

std::filesystem::path FaqCache::FaqFileName() const {
    const std::filesystem::path folder = SupportConstants::SupportCacheFolder();
    return folder.empty() ? folder : folder / (name + ".byte");
}

int FaqCache::FaqVersion() const {
    return static_cast<int>(engine::Preferences::GetWhole(name));
}

std::optional<FaqCache::Topics> FaqCache::Read() const {
    return CacheUtility::LoadDataFromCache<Topics>(FaqFileName());
}

// The version goes last: without its file it would promise too much.
void FaqCache::Keep(const std::string& bytes, int version) const {
    if (CacheUtility::SaveDataToCache(bytes, FaqFileName())) {
        engine::Preferences::SetWhole(name, version);
        engine::Preferences::Flush();
    }
}

Promise<ServerResponse<FaqCache::Topics>> FaqCache::Load(const ISupportServer& server,
                                                         const Faq& faq) const {
    using Answer = ServerResponse<Topics>;
    Promise<Answer> loaded;
    const auto resolveWithKept = [cache = *this, loaded] {
        const std::optional<Topics> kept = cache.Read();
        if (kept) {
            Answer answer;
            answer.data = *kept;
            loaded.Resolve(answer);
        }
        return kept.has_value();
    };
    if (faq.isNeedCache && FaqVersion() >= faq.faqData.modified && resolveWithKept()) {
        return loaded;
    }
    server.LoadFaq(faq.faqData.url)->Send().Done([=, cache = *this](const Answer& answer) {
        if (answer.IsError() && faq.isNeedCache && resolveWithKept()) {
            return;
        }
        if (!answer.IsError() && faq.isNeedCache) {
            cache.Keep(answer.byteData, faq.faqData.modified);
        }
        loaded.Resolve(answer);
    });
    return loaded;
}

}  // namespace sdk

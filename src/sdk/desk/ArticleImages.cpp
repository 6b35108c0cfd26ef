#include "sdk/desk/ArticleImages.h"

#include <set>

#include "sdk/desk/Patience.h"
#include "sdk/support/CacheUtility.h"
#include "sdk/support/SupportConstants.h"

namespace sdk {

namespace {

// What is known while they come.
struct Loading {
    QuestionWindow::Images images;
    std::size_t left = 0;
    Promise<QuestionWindow::Images> promise;

    void CountDown() {
        if (--left == 0) {
            promise.Resolve(images);
        }
    }
};

}  // namespace

static std::set<std::string> AddressesIn(const Question& question) {
    std::set<std::string> addresses;
    for (const Article& article : question.article) {
        addresses.insert(article.images.begin(), article.images.end());
    }
    return addresses;
}

// An address that names no file isn't kept.
static std::filesystem::path FileFor(const std::string& address) {
    const std::filesystem::path folder = SupportConstants::SupportImageCacheFolder();
    const std::string name = CacheUtility::ConvertUrlToPath(address);
    return folder.empty() || name.empty() ? "" : folder / name;
}

Promise<QuestionWindow::Images> ArticleImages::Load(const Question& question,
                                                    const ISupportServer& server) {
    const auto loading = std::make_shared<Loading>();
    const std::set<std::string> addresses = AddressesIn(question);
    loading->left = addresses.size() + 1;
    for (const std::string& address : addresses) {
        const std::filesystem::path file = FileFor(address);
        if (const auto kept = CacheUtility::LoadSpriteFromCache(file)) {
            loading->images[address] = *kept;
            loading->CountDown();
            continue;
        }
        const LoadImageRequest request = server.LoadImage(address).Send();
        request.Done([loading, address, file](const LoadImageResponse& answer) {
            loading->images[address] = answer.texture;
            CacheUtility::SaveTextureToCache(file, answer.texture);
            loading->CountDown();
        });
        request.Rejected([loading] { loading->CountDown(); });
    }
    loading->CountDown();
    CallWhenPatienceEnds([loading] { loading->promise.Resolve(loading->images); });
    return loading->promise;
}

}  // namespace sdk

#include "sdk/requests/LoadImageRequest.h"

#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "engine/draw/PngSize.h"
#include "engine/net/Http.h"
#include "engine/scene/Routine.h"
#include "sdk/core/Md5Encryptor.h"
#include "sdk/requests/KorvaneIdComponent.h"

namespace sdk {

// Pictures are drawn from files, so it becomes one.
engine::ImageId KeepPicture(const std::string& url, const std::string& bytes) {
    const char* ending = bytes.starts_with('<') ? ".svg" : ".png";
    const std::filesystem::path file =
        engine::Preferences::Folder() / "pictures" / (Md5Encryptor::GetHash(url) + ending);
    engine::Files::Write(file, bytes);
    const engine::Vec2 size = engine::PngSize(bytes);
    return engine::ImageTable::Add(
        {.file = file, .size = size.x > 0 ? size : engine::Vec2{256, 256}});
}

static engine::Routine Load(std::string url, LoadImageRequest request) {
    const engine::HttpCall call = engine::Http::Send({.url = url, .timeout = 60});
    co_await call;
    if (call.Failure().empty() && !engine::Preferences::Folder().empty()) {
        request.Resolve({url, KeepPicture(url, call.Body())});
    } else {
        request.Reject();
    }
}

const LoadImageRequest& LoadImageRequest::Send() const {
    Load(_url, *this).StartOn(KorvaneIdComponent::Instance());
    return *this;
}

}  // namespace sdk

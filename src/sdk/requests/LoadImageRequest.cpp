#include "sdk/requests/LoadImageRequest.h"

#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "engine/draw/PngSize.h"
#include "engine/net/Http.h"
#include "engine/scene/Routine.h"
#include "sdk/core/Md5Encryptor.h"
#include "sdk/requests/KorvaneIdComponent.h"

namespace sdk {

const char* PictureEnding(const std::string& bytes) {
    const bool isPage = bytes.find("<html") != std::string::npos;
    return bytes.starts_with("\x89PNG")                         ? ".png"
           : bytes.starts_with("\xFF\xD8")                      ? ".jpg"
           : !isPage && bytes.find("<svg") != std::string::npos ? ".svg"
                                                                : nullptr;
}

// Pictures are drawn from files, so it becomes one.
engine::ImageId KeepPicture(const std::string& url, const std::string& bytes) {
    const std::filesystem::path folder = engine::Preferences::Folder();
    const char* ending = PictureEnding(bytes);
    if (folder.empty() || !ending) {
        return engine::WhiteImage;
    }
    const std::filesystem::path file = folder / "pictures" / (Md5Encryptor::GetHash(url) + ending);
    if (!engine::Files::Write(file, bytes)) {
        return engine::WhiteImage;
    }
    const engine::Vec2 size = engine::PngSize(bytes);
    return engine::ImageTable::Add(
        {.file = file, .size = size.x > 0 ? size : engine::Vec2{256, 256}});
}

static engine::Routine Load(std::string url, LoadImageRequest request) {
    const engine::HttpCall call = engine::Http::Send({.url = url, .timeout = 60});
    co_await call;
    const engine::ImageId picture =
        call.Failure().empty() ? KeepPicture(url, call.Body()) : engine::WhiteImage;
    if (picture != engine::WhiteImage) {
        request.Resolve({url, picture});
    } else {
        request.Reject();
    }
}

const LoadImageRequest& LoadImageRequest::Send() const {
    Load(_url, *this).StartOn(KorvaneIdComponent::Instance());
    return *this;
}

}  // namespace sdk

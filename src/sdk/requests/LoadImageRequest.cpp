#include "sdk/requests/LoadImageRequest.h"

#include "engine/base/Files.h"
#include "engine/base/Preferences.h"
#include "engine/draw/PngSize.h"
#include "engine/net/Http.h"
#include "engine/scene/Routine.h"
#include "sdk/core/Md5Encryptor.h"
#include "sdk/requests/KorvaneIdComponent.h"

namespace sdk {

// A small file can hold a picture that fills all memory.
static bool IsHuge(const std::string& bytes) {
    constexpr float MostPixels = 50'000'000;
    const engine::Vec2 size = PictureSize(bytes);
    return size.x * size.y > MostPixels;
}

const char* PictureEnding(const std::string& bytes) {
    const bool isPage = bytes.find("<html") != std::string::npos;
    return IsHuge(bytes)                                        ? nullptr
           : bytes.starts_with("\x89PNG")                       ? ".png"
           : bytes.starts_with("\xFF\xD8")                      ? ".jpg"
           : !isPage && bytes.find("<svg") != std::string::npos ? ".svg"
                                                                : nullptr;
}

// A JPEG is a row of segments, each with its kind and its length. One kind has the picture's size.
static engine::Vec2 JpegSize(std::string_view bytes) {
    const auto number = [&](std::size_t at) {
        return static_cast<unsigned char>(bytes[at]) << 8 |
               static_cast<unsigned char>(bytes[at + 1]);
    };
    for (std::size_t at = 2; at + 9 <= bytes.size() && bytes[at] == '\xFF';) {
        const auto kind = static_cast<unsigned char>(bytes[at + 1]);
        if (kind >= 0xC0 && kind <= 0xCF && kind != 0xC4 && kind != 0xC8 && kind != 0xCC) {
            return engine::Vec2(static_cast<float>(number(at + 7)),
                                static_cast<float>(number(at + 5)));
        }
        at += 2 + static_cast<std::size_t>(number(at + 2));
    }
    return {};
}

engine::Vec2 PictureSize(std::string_view bytes) {
    return bytes.starts_with("\xFF\xD8") ? JpegSize(bytes) : engine::PngSize(bytes);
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
    const engine::Vec2 size = PictureSize(bytes);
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

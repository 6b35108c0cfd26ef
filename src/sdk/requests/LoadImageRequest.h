#pragma once

#include <string>
#include <string_view>

#include "engine/draw/ImageTable.h"
#include "sdk/requests/Promise.h"

namespace sdk {

struct LoadImageResponse {
    std::string url;
    engine::ImageId texture = engine::WhiteImage;
};

// ".png", ".jpg" or ".svg", by what is in it. Null: it is no picture, or a huge one. Where a
// network wants to be signed in to, its page comes in place of one.
const char* PictureEnding(const std::string& bytes);
// Of a PNG or a JPEG, in pixels; nothing of anything else.
engine::Vec2 PictureSize(std::string_view bytes);

// Makes a picture of what a server sent. The WhiteImage when it is none, or can't be kept.
engine::ImageId KeepPicture(const std::string& url, const std::string& bytes);

// Loads a picture from the web. Without one it is rejected.
class LoadImageRequest : public Promise<LoadImageResponse> {
public:
    explicit LoadImageRequest(std::string url) : _url(std::move(url)) {}
    const LoadImageRequest& Send() const;

private:
    std::string _url;
};

}  // namespace sdk

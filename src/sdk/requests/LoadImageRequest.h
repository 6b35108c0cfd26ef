#pragma once

#include <string>

#include "engine/draw/ImageTable.h"
#include "sdk/requests/Promise.h"

namespace sdk {

struct LoadImageResponse {
    std::string url;
    engine::ImageId texture = engine::WhiteImage;
};

// Makes a picture of what a server sent: a PNG, a JPEG or an SVG.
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

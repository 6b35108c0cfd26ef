#pragma once

#include <string>

#include "engine/draw/ImageTable.h"
#include "sdk/requests/Promise.h"

namespace sdk {

struct LoadEmojiResponse {
    int code = 0;  // the HTTP status; 0 is no answer at all
    std::string url;
    engine::ImageId texture = engine::WhiteImage;

    bool HasTexture() const { return texture != engine::WhiteImage; }
};

// Loads the picture of an emoji. It is never rejected: the answer may have no texture.
class LoadEmojiRequest : public Promise<LoadEmojiResponse> {
public:
    explicit LoadEmojiRequest(std::string url) : _url(std::move(url)) {}
    const LoadEmojiRequest& Send() const;

private:
    std::string _url;
};

}  // namespace sdk

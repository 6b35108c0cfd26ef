#pragma once

#include <deque>

#include "game/ads/VideoNetwork.h"

namespace tools {

// Videos of this machine: there is always one, and it is two seconds of waiting. It can be told how
// the next ones go: "video dismissed" in a script, NextVideos in a test.
class LocalVideos : public game::VideoNetwork {
public:
    enum class Way {
        Watched,
        Dismissed,  // closed too early
        Failed,
        Silent  // nothing is shown, and nobody hears why
    };
    static inline std::deque<Way> NextVideos;
    static inline float Length = 2;  // in seconds
    static inline bool HasVideos = true;

    void Initialize(const std::string&, const std::string&) override {}
    bool IsReady(const std::string&) const override { return HasVideos; }
    void Cache(const std::string&) override {}
    void Show(const std::string& placement, Callback ended) override;
};

}  // namespace tools

#pragma once

#include <functional>
#include <memory>
#include <string>

namespace game {

// Who has videos to show, and pays for it: the other side of a provider. docs/phones.md tells what
// a build for phones has to bring.
class VideoNetwork {
public:
    enum class End { Watched, Dismissed, Failed };
    using Callback = std::function<void(const std::string& placement, End end)>;

    virtual ~VideoNetwork() = default;

    virtual void Initialize(const std::string& appKey, const std::string& userId) = 0;
    virtual bool IsReady(const std::string& placement) const = 0;
    virtual void Cache(const std::string& placement) = 0;
    // `ended` comes on a later step, once.
    virtual void Show(const std::string& placement, Callback ended) = 0;

    virtual void SetUserId(const std::string& /*userId*/) {}  // another one plays now
    virtual void ReportPurchase(const std::string& /*product*/, float /*price*/,
                                const std::string& /*currency*/) {}

    // By the name that a provider gives it: "Mediation" or "Traffic". Null where there is none.
    static VideoNetwork* Named(const std::string& name);
    static inline std::unique_ptr<VideoNetwork> (*Make)(const std::string& name) = nullptr;
};

}  // namespace game

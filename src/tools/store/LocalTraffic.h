#pragma once

#include "engine/base/Format.h"
#include "game/ads/VideoNetwork.h"
#include "tools/social/KitNotes.h"

namespace tools {

// A network without videos. What it is told of the player stands in "kits/traffic.txt".
class LocalTraffic : public game::VideoNetwork {
public:
    void Initialize(const std::string& appKey, const std::string& userId) override {
        Note("initialize {0}, user {1}", appKey, userId);
    }
    void SetUserId(const std::string& userId) override { Note("user {0}", userId); }
    void ReportPurchase(const std::string& product, float price,
                        const std::string& currency) override {
        Note("purchase {0} for {1} {2}", product, price, currency);
    }

    bool IsReady(const std::string&) const override { return false; }
    void Cache(const std::string&) override {}
    void Show(const std::string& placement, Callback ended) override {
        ended(placement, End::Failed);
    }

private:
    template <class... Values>
    static void Note(const char* line, const Values&... values) {
        KitNotes::Add("traffic", engine::Format(line, values...));
    }
};

}  // namespace tools

#include "engine/base/Format.h"
#include "statistics/attribution/AttributionKit.h"
#include "statistics/crashes/EngineServices.h"
#include "tools/social/KitNotes.h"

// Kits of phones that only listen: here a line for each call stands in "kits/attribution.txt" and
// "kits/engine.txt".

namespace tools {

using statistics::AttributionKit;
using statistics::EngineServices;

namespace {

class LocalAttribution : public AttributionKit {
public:
    void Initialize(const std::string& developerKey, const std::string& appId) override {
        Note("initialize {0} {1}", developerKey, appId);
    }
    void Start() override { Note("start"); }
    void SetCustomerUserId(const std::string& id) override { Note("user {0}", id); }
    void SendEvent(const std::string& name, const Parameters& parameters) override {
        std::string line = name;
        for (const auto& [key, value] : parameters) {
            line += engine::Format(" {0}={1}", key, value);
        }
        Note("{0}", line);
    }
    void SendPurchase(const Purchase& purchase) override {
        Note("purchase {0} from \"{1}\" for {2} {3}, order {4}, {5} coins", purchase.contentId,
             purchase.contentType, purchase.revenue, purchase.currency, purchase.orderId,
             purchase.quantity);
    }

private:
    template <class... Values>
    static void Note(const char* line, const Values&... values) {
        KitNotes::Add("attribution", engine::Format(line, values...));
    }
};

}  // namespace

static const bool areTheKits = [] {
    AttributionKit::Make = []() -> std::unique_ptr<AttributionKit> {
        return std::make_unique<LocalAttribution>();
    };
    EngineServices::SetUserMetadata = [](const std::string& key, const std::string& value) {
        KitNotes::Add("engine", key + " " + value);
    };
    EngineServices::LogEvent = [](const std::string& event) { KitNotes::Add("engine", event); };
    return true;
}();

}  // namespace tools

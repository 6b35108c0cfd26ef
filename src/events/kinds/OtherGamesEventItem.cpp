#include "events/kinds/OtherGamesEventItem.h"

#include "core/util/Constants.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/net/Http.h"
#include "engine/scene/Routine.h"
#include "events/icons/UIEventNotification.h"
#include "net/platform/AppUtils.h"
#include "shop/store/StoreLink.h"

namespace events {

FIELDS(OtherGamesEventItem, _androidLink, _iOSLink, _amazonLink, newsLink)
METHODS(OtherGamesEventItem, Redirect)

void OtherGamesEventItem::Redirect() const {
    net::AppUtils::OpenLinkInNewTab(shop::StoreLink(_androidLink, _iOSLink, _amazonLink));
}

// Whatever the document doesn't name keeps its link.
static void Replace(std::string& link, const engine::Json& games) {
    for (const engine::Json& game : games.GetItems()) {
        if (game["Name"].Text() == core::Constants::PRODUCT_NAME) {
            link = game["Link"].Text().empty() ? link : game["Link"].Text();
            return;
        }
    }
}

void OtherGamesEventItem::ReadLinks(const std::string& document) {
    const engine::Json links = engine::Json::Parse(document).value_or(engine::Json());
    Replace(_androidLink, links["Android"]);
    Replace(_iOSLink, links["IOs"]);
}

// A tap leads out of the game at once.
class OtherGamesNotification : public UIEventNotification {
    REFLECTED(UIEventNotification)

    void Init(EventItem& item) override {
        UIEventNotification::Init(item);
        _otherGamesEventItem = dynamic_cast<OtherGamesEventItem*>(&item);
        if (_otherGamesEventItem && !_otherGamesEventItem->newsLink.empty()) {
            FetchLinks().Start();
        }
    }

    void OnSelect() override {
        if (_otherGamesEventItem) {
            _otherGamesEventItem->Redirect();
        }
    }

private:
    engine::Routine FetchLinks() {
        const std::string address = _otherGamesEventItem->newsLink;
        engine::HttpCall call = engine::Http::Send({.url = address, .timeout = 60});
        co_await call;
        if (!call.Failure().empty()) {
            engine::Log::Error("The links to other games can't be read: {0}", call.Failure());
        } else if (_otherGamesEventItem) {
            _otherGamesEventItem->ReadLinks(call.Body());
        }
    }

    engine::Ref<OtherGamesEventItem> _otherGamesEventItem;
};

FIELDS(OtherGamesNotification)

}  // namespace events

#include "events/SpecialEventItem.h"
#include "net/platform/AppUtils.h"

namespace events {

// Leads to another game. Its icon calls Redirect.
class OtherGamesEventItem : public SpecialEventItem {
    REFLECTED(SpecialEventItem)

    std::string _androidLink;
    std::string _iOSLink;
    std::string _amazonLink;

    void Redirect() { net::AppUtils::OpenLinkInNewTab(_androidLink); }
};

FIELDS(OtherGamesEventItem, _androidLink, _iOSLink, _amazonLink)
METHODS(OtherGamesEventItem, Redirect)

}  // namespace events

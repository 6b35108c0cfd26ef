#pragma once

#include "events/SpecialEventItem.h"

namespace events {

// Leads to another game by the same makers, in the store that this one came from. Its icon is an
// OtherGamesNotification.
class OtherGamesEventItem : public SpecialEventItem {
    REFLECTED(SpecialEventItem)

    std::string _androidLink;
    std::string _iOSLink;
    std::string _amazonLink;
    std::string newsLink;  // a document that may name newer links; it may have none

    void Redirect() const;

    // What that document says: {"Android": [{"Name": "Velmora", "Link": "https://..."}], "IOs":
    // []}. Name is the game that the link is meant for.
    void ReadLinks(const std::string& document);
};

}  // namespace events

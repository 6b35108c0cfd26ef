#pragma once

#include <string>

#include "statistics/packs/BackofficeSender.h"
#include "statistics/packs/MobileBackofficeStorage.h"
#include "statistics/tracker/TrackerKinds.h"

namespace statistics {

// The records for the publisher's tracker. Each kind has packs and an address of its own.
class OstrelTrackerAnalytics {
public:
    OstrelTrackerAnalytics();

    // Testers find each record in one more file, and in the log what the tracker thinks of it.
    bool LogEnabled = false;

    void AddEvent(const RecordKind& kind, Record record);

    MobileBackofficeStorage& Storage() { return storage; }
    BackofficeSender& Sender() { return sender; }

private:
    MobileBackofficeStorage storage{"trackerOstrel"};
    BackofficeSender sender{storage};
};

}  // namespace statistics

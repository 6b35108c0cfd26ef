#include "events/EventReport.h"

#include "analytics/AnalyticsController.h"
#include "analytics/Handlers.h"
#include "events/EventItem.h"
#include "match3/levels/statistics/Match3AnalyiticsController.h"

namespace events {

analytics::DTOSpecialEvent EventReport::Of(const EventItem& event, const char* action) {
    analytics::DTOSpecialEvent report{.taskId = event.id, .taskActionId = action};
    if (const auto* level = match3::Match3AnalyiticsController::Instance()) {
        report.typeId = level->trackData.typeId;
        report.levelVer = level->trackData.levelVersion;
        report.levelVerDate = level->trackData.levelDate;
    }
    return report;
}

void EventReport::Send(const analytics::DTOSpecialEvent& report) {
    analytics::AnalyticsController::Call(&analytics::ISpecialEventHandler::SpecialEvent, report);
}

}  // namespace events

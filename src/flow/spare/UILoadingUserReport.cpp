/*
 * Answers a press of the report button by sending the log to the server and then preparing a mail
 * to the support address with details of the player's progress. The log goes up at most once in
 * the life of this component, while the mail is prepared at every press.
 */
#include "account/GameServer.h"
#include "core/localization/Language.h"
#include "core/log/LogManager.h"
#include "core/util/Constants.h"
#include "game/save/GlobalStorageController.h"
#include "game/save/ProgressData.h"
#include "net/platform/AppUtils.h"
#include "settings/ConstantsNetwork.h"
#include "settings/DeploymentSettings.h"

namespace flow {

// Lets a player whose game doesn't get beyond the loading screen write to the support desk.
class UILoadingUserReport : public engine::Component {
    REFLECTED(engine::Component)

    void OnReportIssueButtonClick(std::string subjectKey) {
        constexpr const char* Project = "Velmora";
        // Without a log manager the flag stays false, so a later press tries again. The mail
        // doesn't depend on the upload.
        if (core::LogManager* log = core::LogManager::Instance(); log && !uploaded) {
            log->UploadToServer(settings::ConstantsNetwork::GetBaseURL(),
                                account::GameServer::Instance().GetActualId());
            uploaded = true;
        }
        auto save = game::DeviceSaves().GetNewLocalSaves();
        // Only this first piece of the subject line is translated. The subjectKey goes in as it
        // is, both here and in the mail's text.
        std::string subject = core::Language::Get("SettingsWindow.ReportIssueMail.Subject",
                                                  core::Constants::LOCALIZATION_SHEET_COMMON);
        net::AppUtils::SendEmail(settings::DeploymentSettings::Get().supportEmail,
                                 engine::Format("{0} » {1} » {2}", subject, Project, subjectKey),
                                 net::AppUtils::GetReportIssueMail(
                                     save->progressData.Coins(), core::Match3Type::Default, "",
                                     save->progressData.Match3Level, Project, subjectKey));
    }

private:
    bool uploaded = false;
};

FIELDS(UILoadingUserReport)
METHODS(UILoadingUserReport, OnReportIssueButtonClick)

}  // namespace flow

#pragma once

#include <string>
#include <vector>

#include "core/util/MonoSingleton.h"

namespace ui {

class UINotification;

// What a badge counts. Files keep the numbers.
enum class UINotificationNames {
    MainJournal,  // all of the journal
    JournalMenu,  // its page of quests
    JournalNode,  // quests that can be begun
    BusinessMenu,
    BusinessNode,  // one stall, by its id
    AreasMenu,
    AreasNode,  // one area of animals, by its key
    PhotosMenu,
    PhotosNode
};

// Counts what waits for the player, and tells the badges on buttons, tabs and pages. Whatever leads
// to something counts it too: two stalls that are ready make a 2 on the journal's button.
//
//     badges->AddNotifier(UINotificationNames::BusinessNode, 1, "ice");
//
// Features count their own at GameStart::InitBadges, and clear it when it was seen.
class UINotificationController : public core::MonoSingleton<UINotificationController> {
    REFLECTED(core::MonoSingleton<UINotificationController>)

    void AddNotifier(UINotificationNames name, int value, const std::string& specialID = "");
    void RemoveNotifier(UINotificationNames name, const std::string& specialID = "");
    int Count(UINotificationNames name, const std::string& specialID = "") const;
    void Clear();

    void AddNotificationObject(UINotification& badge);
    void UpdateNotifications();

private:
    struct Notifier {
        UINotificationNames name;
        std::string specialID;
        int value = 0;

        bool Concerns(UINotificationNames other, const std::string& otherID) const;
    };

    std::vector<Notifier> _notificationsList;
    std::vector<engine::Ref<UINotification>> _objectsList;
};

}  // namespace ui

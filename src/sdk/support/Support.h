#pragma once

#include <memory>

#include "sdk/support/SupportService.h"

namespace sdk {

// The support desk, as the game asks for it: questions with their answers, and letters to the team.
struct Support {
    static SupportService& Service();
    static void OverrideService(std::unique_ptr<SupportService> service);

    static void InitFaq() { Service().InitFaq(); }
    static void ShowFaq() { Service().ShowFaq(); }
    static void ShowCreateTicket() { Service().ShowCreateTicket(); }
};

}  // namespace sdk

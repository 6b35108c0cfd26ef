#pragma once

#include <string>
#include <vector>

#include "core/types/BaseData.h"
#include "core/util/MonoSingleton.h"
#include "engine/base/Event.h"

namespace story {

// The letters that lie unopened, as the save keeps them.
class MailData : public core::BaseData {
    REFLECTED(core::BaseData)
    std::vector<std::string> mails;

    void Update() override;
    void Apply() override;
};

// Letters that the story has sent and that the player hasn't opened yet. What stands in them is
// told by Mails.asset.
class MailManager : public core::MonoSingleton<MailManager> {
    REFLECTED(core::MonoSingleton<MailManager>)

    std::vector<std::string> mails;  // their names, the oldest first; one may have come twice

    static inline engine::Event<> OnAddMail;  // also when a save was read
    static inline engine::Event<> OnRemoveMail;

    void AddMail(const std::string& name);
    void RemoveMail(const std::string& name);  // the oldest of that name
};

}  // namespace story

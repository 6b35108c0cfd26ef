#include "story/mail/Mails.h"

#include "core/util/Settings.h"
#include "engine/base/FindIn.h"
#include "story/mail/MailManager.h"

namespace story {

FIELDS(MailInfo, key, senderIconPath)
FIELDS(MailWithText, Text)
FIELDS(MailWithPhoto, photoPath)
FIELDS(MailWithRewards, giftsPack)
FIELDS(Mails, mails)

MailInfo* Mails::GetMail(const std::string& key) {
    auto* all = core::Settings::Find<Mails>();
    auto* found = all ? engine::FindIn(all->mails, key, &MailInfo::key) : nullptr;
    return found ? found->get() : nullptr;
}

engine::Meaning FindNamed(MailInfo*, std::string_view name, std::string_view) {
    const bool isKnown = Mails::GetMail(std::string(name)) != nullptr;
    return {std::string(name), isKnown ? "" : engine::Format("there is no letter \"{0}\"", name)};
}

// A newer game may have left letters that this one doesn't know. They wait for it.
MailInfo* Mails::GetOldestPending() {
    if (MailManager* manager = MailManager::Instance()) {
        for (const std::string& name : manager->mails) {
            if (MailInfo* mail = GetMail(name)) {
                return mail;
            }
        }
    }
    return nullptr;
}

void Mails::WhenRead() {
    for (std::unique_ptr<MailInfo>& mail : mails) {
        if (auto* present = dynamic_cast<MailWithRewards*>(mail.get())) {
            present->giftsPack.WhenRead();
        }
    }
}

}  // namespace story

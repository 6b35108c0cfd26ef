#include "story/mail/MailManager.h"

#include <algorithm>

#include "game/GameSteps.h"
#include "game/save/SavePart.h"

namespace story {

FIELDS(MailData, mails)
FIELDS(MailManager)

static const game::SavePart<MailData> mailData("mailData");

static const game::StartStep createMail(game::GameStart::CreateMail,
                                        [](game::Start) { MailManager::CreateInstance(true); });

void MailData::Update() {
    if (MailManager* manager = MailManager::Instance()) {
        mails = manager->mails;
    }
}

void MailData::Apply() {
    if (MailManager* manager = MailManager::Instance()) {
        manager->mails = mails;
        manager->OnAddMail();
    }
}

void MailManager::AddMail(const std::string& name) {
    mails.push_back(name);
    OnAddMail();
}

void MailManager::RemoveMail(const std::string& name) {
    auto mail = std::ranges::find(mails, name);
    if (mail != mails.end()) {
        mails.erase(mail);
        OnRemoveMail();
    }
}

}  // namespace story

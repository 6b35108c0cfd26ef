#include "story/graph/ActionNode.h"
#include "story/mail/MailManager.h"
#include "story/mail/Mails.h"

namespace story {

// A letter comes. It waits on the main screen until the player opens it.
class AddMailNode : public InstantNode {
    REFLECTED(InstantNode)

    MailName mailName;

    void Apply() override {
        if (MailManager* manager = MailManager::Instance()) {
            manager->AddMail(mailName);
        }
    }
};

// The same, as older scenes call it.
class ActionAddMailNode : public AddMailNode {
    REFLECTED(AddMailNode)
};

FIELDS(AddMailNode, mailName)
FIELDS(ActionAddMailNode)

}  // namespace story

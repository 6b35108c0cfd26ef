#include "core/localization/Language.h"
#include "engine/draw/PictureName.h"
#include "journal/quests/UIQuestNotification.h"
#include "journal/training/TrainingController.h"
#include "park/stalls/BuildManager.h"
#include "story/graph/ActionNode.h"
#include "story/quests/QuestSystem.h"

// Small notes that slide onto the main screen. Who skips the scene doesn't see them.

namespace journal {

// A text as it stands.
class AddNotificationNode : public story::InstantNode {
    REFLECTED(story::InstantNode)

    std::string Name;
    float duration = 1;
    Side animationType = Side::Left;  // from which it comes

    void Apply() override { ShowNotification(); }

protected:
    Skipped WhenSkipped() const override { return Skipped::Passes; }

    virtual void ShowNotification() {
        core::Language::KnowSpoken(Name);
        Show("", {Name, ""});
    }
    virtual const char* TypeName() const { return "Quest"; }

    void Show(const engine::PictureName& icon, const core::KeySheetPair& text) const {
        if (UIQuestNotification* notes = UIQuestNotification::Instance()) {
            notes->ShowNotification(TypeName(), icon, text, duration, animationType);
        }
    }
};

class AddQuestNotificationNode : public AddNotificationNode {
    REFLECTED(AddNotificationNode)

protected:
    void ShowNotification() override {
        if (const story::Quest* quest = story::QuestSystem::Instance()->GetQuestByName(Name)) {
            Show(quest->Icon(), {Name + ".Title", "Quests"});
        }
    }
};

class AddBusinessNotificationNode : public AddNotificationNode {
    REFLECTED(AddNotificationNode)

protected:
    void ShowNotification() override {
        const park::BuildManager* stalls = park::BuildManager::Instance();
        if (const park::BusinessItem* stall = stalls ? stalls->GetItemById(Name) : nullptr) {
            Show(stall->Avatar(), {Name + ".Title", "Business"});
        }
    }
    const char* TypeName() const override { return "Business"; }
};

class AddTrainingNotficationNode : public AddNotificationNode {
    REFLECTED(AddNotificationNode)

protected:
    void ShowNotification() override {
        const TrainingController* trainings = TrainingController::Instance();
        if (const TrainingItem* item = trainings ? trainings->GetTrainingItem(Name) : nullptr) {
            Show(item->notificationIcon, {Name + ".Key", "Training"});
        }
    }
    const char* TypeName() const override { return "Training"; }
};

NAMES(Side, Left, Right)
FIELDS(AddNotificationNode, Name, duration, animationType)
FIELDS(AddQuestNotificationNode)
FIELDS(AddBusinessNotificationNode)
FIELDS(AddTrainingNotficationNode)

}  // namespace journal

#pragma once

#include "mainscreen/mail/spare/UIBaseMailPopup.h"

namespace mainscreen {

// One thing out of a letter, and how much of it.
class UIRewardItem : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> textElement;

    void SetReward(const story::MailRewardBase& reward);
};

// A letter with several things in it, and a plus between two.
class UIMultiRewardPopup : public UIBaseMailPopup {
    REFLECTED(UIBaseMailPopup)

    engine::Ref<engine::SceneObject> layourGroup;
    engine::Refs<UIRewardItem> templates;  // objects that are called as the rewards want them
    engine::Ref<engine::SceneObject> plus;

    void SetMail(story::Mail& mail) override;

private:
    void Add(const story::MailRewardBase& reward);

    engine::Refs<engine::SceneObject> shown;
};

}  // namespace mainscreen

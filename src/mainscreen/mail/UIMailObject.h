#pragma once

#include <memory>

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "game/products/Product.h"
#include "game/products/UIBaseProduct.h"
#include "story/mail/Mails.h"

namespace mainscreen {

// What lies in the envelope. Each kind of letter has one, made anew for each letter.
class UIMailObject : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> letterText;
    engine::Ref<engine::Label> senderText;
    engine::Ref<engine::Image> senderImage;

    virtual void SetOrigin(story::MailInfo& mail);
    story::MailInfo* GetOrigin() const { return origin; }

    virtual void OnActionButtonClick() { CloseWindow(); }
    void CloseWindow() const;

private:
    engine::Ref<story::MailInfo> origin;
};

class UIMailWithText : public UIMailObject {
    REFLECTED(UIMailObject)

    engine::Ref<engine::Label> mainText;

    void SetOrigin(story::MailInfo& mail) override;
};

class UIMailWithPhoto : public UIMailObject {
    REFLECTED(UIMailObject)

    engine::Ref<engine::Image> mainImage;

    void SetOrigin(story::MailInfo& mail) override;
};

// Its gift is the player's when he thanks for it, and not before: a letter that is only closed
// waits on.
class UIMailWithRewards : public UIMailObject {
    REFLECTED(UIMailObject)

    engine::Ref<engine::SceneObject> layout;  // of what is given, with a plus between two
    engine::Ref<engine::Image> plus;

    void SetOrigin(story::MailInfo& mail) override;
    void OnActionButtonClick() override;

private:
    void Add(game::Product& product);

    std::vector<game::Product> products;
    std::vector<engine::Ref<game::UIBaseProduct>> gifts;  // one for each product; null if unseen
};

}  // namespace mainscreen

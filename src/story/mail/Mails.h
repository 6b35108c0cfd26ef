#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/graph/Node.h"
#include "engine/draw/PictureName.h"
#include "game/products/ProductsPack.h"

namespace story {

// A letter. Its words are texts of the sheet Mails: "mail_lamp.LetterText", and below them
// "mail_lamp.Sender".
class MailInfo : public core::Node {
    REFLECTED(core::Node)

    std::string key;                     // by which scenes send it
    engine::PictureName senderIconPath;  // the seal

    virtual std::string GetPrefab() const = 0;  // the part that shows it

    // Whether it was dealt with as soon as it was read.
    virtual bool IsDoneWhenClosed() const { return true; }
};

class MailWithText : public MailInfo {
    REFLECTED(MailInfo)

    std::string Text;  // of what stands below it, in the sheet Mails

    std::string GetPrefab() const override { return "ui_main:parts/MailWithText"; }
};

class MailWithPhoto : public MailInfo {
    REFLECTED(MailInfo)

    engine::PictureName photoPath;

    std::string GetPrefab() const override { return "ui_main:parts/MailWithPhoto"; }
};

class MailWithRewards : public MailInfo {
    REFLECTED(MailInfo)

    game::ProductsPack giftsPack;

    std::string GetPrefab() const override { return "ui_main:parts/MailWithRewards"; }
    bool IsDoneWhenClosed() const override { return false; }  // only when its gift was taken
};

// A letter by its key.
using MailName = engine::Name<MailInfo>;
engine::Meaning FindNamed(MailInfo*, std::string_view name, std::string_view saidBy);

// All letters that there are.
class Mails : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "story:Mails";

    std::vector<std::unique_ptr<MailInfo>> mails;

    static MailInfo* GetMail(const std::string& key);  // null when there is none
    // The one that waits longest for the player, or null.
    static MailInfo* GetOldestPending();

    void WhenRead() override;
};

}  // namespace story

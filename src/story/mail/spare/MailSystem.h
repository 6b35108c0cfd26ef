#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "core/types/BoosterType.h"
#include "engine/data/Xml.h"

namespace story {

// What lies in a letter of the list.
class MailRewardBase {
public:
    virtual ~MailRewardBase() = default;

    virtual void ReceiveReward() = 0;
    virtual std::string GetUIPrefabName() const = 0;   // what shows it
    virtual std::string GetUIText() const = 0;         // how much of it; one needs no number
    virtual bool ReadXml(const engine::Xml& xml) = 0;  // false, and said in the log, when it can't
};

class CoinsMailReward : public MailRewardBase {
public:
    int Coins = 0;

    void ReceiveReward() override;
    std::string GetUIPrefabName() const override { return "coins"; }
    std::string GetUIText() const override { return std::to_string(Coins); }
    bool ReadXml(const engine::Xml& xml) override;
};

class BoosterMailReward : public MailRewardBase {
public:
    int Amount = 0;
    core::BoosterType Type = core::BoosterType::Lightning;

    void ReceiveReward() override;
    std::string GetUIPrefabName() const override;
    std::string GetUIText() const override { return Amount < 2 ? "" : std::to_string(Amount); }
    bool ReadXml(const engine::Xml& xml) override;
};

// A letter that isn't sent by a scene but told by a list, mails.xml of the settings:
//
//     <mail name="thanks" titleTextKey="Thanks.Title" mailTextKey="Thanks" buttonTextKey="Take">
//       <reward type="coins"><coins>100</coins></reward>
//       <reward type="booster"><type>Hammer</type><amount>1</amount></reward>
//     </mail>
class Mail {
public:
    explicit Mail(std::string id) : Id(std::move(id)) {}

    std::string Id;
    std::string PrefabName;
    std::string IconName;
    std::string UISpriteName;
    std::string TitleTextKey;
    std::string MailTextKey;
    std::string ButtonTextKey;
    std::vector<std::unique_ptr<MailRewardBase>> Rewards;

    // False when a reward is of no known kind: those before it count.
    bool ReadXml(const engine::Xml& xml);
    void ReceiveAllRewards();
};

class MailSystem {
public:
    static constexpr const char* File = "settings:mails.xml";

    MailSystem() { Init(); }
    void Init();  // reads the list again

    Mail* GetMailById(const std::string& id);  // null when there is none

private:
    void Read(const engine::Xml& xml);

    std::map<std::string, std::unique_ptr<Mail>> _mails;
};

}  // namespace story

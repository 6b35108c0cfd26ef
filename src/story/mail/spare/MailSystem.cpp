#include "story/mail/spare/MailSystem.h"

#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/data/Content.h"
#include "engine/data/FieldText.h"
#include "game/Boosters.h"
#include "game/Purse.h"
#include "story/quests/QuestXml.h"

namespace story {

using engine::Log;
using engine::Xml;

static bool Refuse(const Xml& value) {
    Log::Error("{0} {1}", value.name, value.text);
    return false;
}

static bool ReadWhole(const Xml& value, int& number) {
    std::optional<int> read = engine::ParseNumber<int>(engine::Trim(value.text));
    number = read.value_or(0);
    return read || Refuse(value);
}

void CoinsMailReward::ReceiveReward() {
    game::Purse::Instance()->AddRewardCoins(Coins);
}

bool CoinsMailReward::ReadXml(const Xml& xml) {
    const Xml* coins = xml.FindChild("coins");
    return !coins || ReadWhole(*coins, Coins);
}

void BoosterMailReward::ReceiveReward() {
    game::Boosters::Instance()->AddBooster(Type, Amount);
}

std::string BoosterMailReward::GetUIPrefabName() const {
    return engine::NameOf(Type);
}

bool BoosterMailReward::ReadXml(const Xml& xml) {
    if (const Xml* type = xml.FindChild("type")) {
        const std::string name = engine::Trim(type->text);
        std::optional<core::BoosterType> known = engine::ValueNamed<core::BoosterType>(name);
        if (std::optional<int> number = engine::ParseNumber<int>(name); number && !known) {
            // Only one that has a name.
            const auto value = static_cast<core::BoosterType>(*number);
            known = engine::ValueNamed<core::BoosterType>(engine::NameOf(value));
        }
        if (!known) {
            return Refuse(*type);
        }
        Type = *known;
    }
    const Xml* amount = xml.FindChild("amount");
    return !amount || ReadWhole(*amount, Amount);
}

static std::unique_ptr<MailRewardBase> MakeReward(const std::string& type) {
    if (type == "coins") {
        return std::make_unique<CoinsMailReward>();
    }
    if (type == "booster") {
        return std::make_unique<BoosterMailReward>();
    }
    Log::Error("Unknown action type: {0}", type);
    return nullptr;
}

bool Mail::ReadXml(const Xml& xml) {
    PrefabName = xml.Attribute("prefabName");
    IconName = xml.Attribute("iconName");
    UISpriteName = xml.Attribute("uiSprite");
    TitleTextKey = xml.Attribute("titleTextKey");
    MailTextKey = xml.Attribute("mailTextKey");
    ButtonTextKey = xml.Attribute("buttonTextKey");
    Rewards.clear();
    bool isKnown = true;  // what follows an unknown kind isn't read
    QuestXml::Each("reward", xml, [&](const Xml& inner) {
        std::unique_ptr<MailRewardBase> reward =
            isKnown ? MakeReward(inner.Attribute("type")) : nullptr;
        isKnown = reward != nullptr;
        if (reward && reward->ReadXml(inner)) {
            Rewards.push_back(std::move(reward));
        }
    });
    return isKnown;
}

void Mail::ReceiveAllRewards() {
    for (std::unique_ptr<MailRewardBase>& reward : Rewards) {
        reward->ReceiveReward();
    }
}

void MailSystem::Init() {
    std::string error = "it is missing";
    std::optional<std::string> text = engine::Content::Read(File);
    std::optional<Xml> xml = text ? Xml::Parse(*text, error) : std::nullopt;
    if (xml) {
        Read(*xml);
    } else {
        Log::Error("Problem loading XML: {0}", error);
    }
}

void MailSystem::Read(const Xml& xml) {
    if (xml.name == "mail") {
        const std::string id = xml.Attribute("name");
        std::unique_ptr<Mail>& mail = _mails[id];
        if (!mail) {
            mail = std::make_unique<Mail>(id);
        }
        mail->ReadXml(xml);
        return;
    }
    for (const Xml& inner : xml.children) {
        Read(inner);
    }
}

Mail* MailSystem::GetMailById(const std::string& id) {
    auto mail = _mails.find(id);
    return mail == _mails.end() ? nullptr : mail->second.get();
}

}  // namespace story

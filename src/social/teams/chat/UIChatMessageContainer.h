#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"
#include "engine/scene/Template.h"

namespace social {

// How a kind of message looks.
struct UIChatMessageData {
    REFLECTED()
    std::string subject;  // one of ChatMessageTypes
    engine::Ref<engine::Template> otherPrefab;
    engine::Ref<engine::Template> ownPrefab;  // none: the player doesn't see their own
};

class UIChatMessageContainer : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "ui_main:TeamMessages";

    std::vector<UIChatMessageData> items;
};

}  // namespace social

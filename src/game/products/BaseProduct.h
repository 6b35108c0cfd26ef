#pragma once

#include <string>

#include "game/products/BaseProductsPack.h"

namespace game {

// So much of something that can be given to the player. Whoever gives it reports it afterwards:
//
//     product.Use();
//     product.Track(AnalyticsConstants::GS_PRODUCT_ACTION_RECEIVED_AS_REWARD);
class BaseProduct : public engine::Referable {
    REFLECTED()

    explicit BaseProduct(int count = 0) : m_Count(count) {}

    int Count() const { return m_Count; }
    void SetCount(int count) { m_Count = count; }

    // The pack that it lies in tells where it came from. Null for one that was made by itself.
    virtual BaseProductsPack* ParentProductsPack() const { return m_ParentProductsPack; }
    virtual void SetParentProductsPack(BaseProductsPack* pack) { m_ParentProductsPack = pack; }

    virtual void Use() = 0;
    virtual bool CanBeUsed() const = 0;

    virtual void Track(int productActionId) = 0;
    virtual void Track(int productActionId, const std::string& adsPlacement) = 0;
    virtual void Track(int productActionId, int coins) = 0;

protected:
    int m_Count;

private:
    engine::Ref<BaseProductsPack> m_ParentProductsPack;
};

}  // namespace game

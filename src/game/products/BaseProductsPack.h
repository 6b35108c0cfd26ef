#pragma once

#include <string>
#include <vector>

#include "engine/data/DataAsset.h"

namespace game {

class BaseProduct;

// What is given together. Its key is also what statistics take for the reason, its source id and
// type for the place. What has neither isn't reported.
class BaseProductsPack : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    virtual std::string Key() const { return m_Key; }
    virtual void SetKey(std::string key) { m_Key = std::move(key); }
    virtual std::string SourceId() const { return m_SourceId; }
    virtual void SetSourceId(std::string id) { m_SourceId = std::move(id); }
    virtual int SourceTypeId() const { return m_SourceTypeId; }
    virtual void SetSourceTypeId(int id) { m_SourceTypeId = id; }

    virtual std::vector<BaseProduct*> GetBaseProducts() { return {}; }
    virtual void Use() {}
    virtual void Track(int /*productActionId*/) {}
    virtual void Track(int /*productActionId*/, const std::string& /*adsPlacement*/) {}

private:
    std::string m_Key;
    std::string m_SourceId;
    int m_SourceTypeId = 0;
};

}  // namespace game

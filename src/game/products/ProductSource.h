#pragma once

#include <optional>
#include <string>

#include "assets/AssetBundleObject.h"
#include "core/localization/Language.h"

namespace game {

class Product;
class UIBaseProduct;

// One kind of thing that the game gives, and how it reaches the player: the files products/NAME.
class ProductSource : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    // By which saves and requests of friends know it.
    const std::string& Id() const { return m_Id; }
    // For statistics. The server names what it gives by the product's name.
    int ProductId() const { return m_ProductId; }
    const std::string& ProductName() const { return m_ProductName; }

    std::optional<std::string> Localization() const;  // what the player calls it

    virtual bool CanBeDone() const { return true; }
    virtual void TellWhyNot() const {}  // the player, in a window
    virtual void DoAction(int count) = 0;
    virtual UIBaseProduct* GetUI() const = 0;   // to copy; null: it has none
    virtual int GetProductBalance() const = 0;  // what the player has of it
    virtual const engine::Template* GetArt() const;

private:
    std::string m_Id;
    int m_ProductId = 0;
    std::string m_ProductName;
    core::KeySheetPair localization;
    assets::AssetBundleGameObject m_Art;
};

// --- what a source may say of itself beside that

// Its counts are seconds.
class IInfinityTimer {
public:
    virtual ~IInfinityTimer() = default;
};

// Statistics get something more about it.
class ISourceWithTrack {
public:
    virtual ~ISourceWithTrack() = default;
    virtual void Track(Product& product) = 0;
};

// While it can't be done it is nothing: no tooltip and no statistics tell of it.
class ITrackIfCanBeDone {
public:
    virtual ~ITrackIfCanBeDone() = default;
};

}  // namespace game

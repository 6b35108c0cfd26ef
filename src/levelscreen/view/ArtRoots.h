#pragma once

#include <vector>

#include "engine/draw/Renderer.h"
#include "match3/board/ArtRootComponent.h"

namespace levelscreen {

// For what has no pictures of its own.
class ArtRootDummy : public match3::ArtRootComponent {
    REFLECTED(match3::ArtRootComponent)

    const std::string& GetLayer() const override;
    void SetLayer(const std::string&) override {}
    int GetOrderLayer() const override { return 20; }
    void SetOrderLayer(int) override {}
    void Fade(engine::Colour, float, float) override {}
};

// Pictures of one sorting layer, the first one in front.
class ArtRootGroup : public match3::ArtRootComponent {
    REFLECTED(match3::ArtRootComponent)

    engine::Refs<engine::Renderer> renderers;

    // Throw for a group without pictures, or with pictures of several layers.
    const std::string& GetLayer() const override;
    void SetLayer(const std::string& layer) override;
    int GetOrderLayer() const override;
    void SetOrderLayer(int order) override;
    void Fade(engine::Colour to, float seconds, float delay) override;

    void WhenStarted() override;

private:
    void Check() const;

    bool _initialized = false;
};

// All its pictures lie side by side, at one order.
class ArtRootHorizontalGroup : public ArtRootGroup {
    REFLECTED(ArtRootGroup)
    void SetOrderLayer(int order) override;
};

// Several art roots as one; the first lies in front of the others.
class ArtRootComposite : public match3::ArtRootComponent {
    REFLECTED(match3::ArtRootComponent)

    engine::Refs<match3::ArtRootComponent> compositeList;

    const std::string& GetLayer() const override;
    void SetLayer(const std::string& layer) override;
    int GetOrderLayer() const override;
    void SetOrderLayer(int order) override;
    void Fade(engine::Colour to, float seconds, float delay) override;

private:
    std::string _defaultLayer;  // while it has none
    int _defaultOrderLayer = 0;
};

}  // namespace levelscreen

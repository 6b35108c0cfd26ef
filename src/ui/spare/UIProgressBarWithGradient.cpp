#include "ui/spare/GradientImage.h"
#include "ui/widgets/UIProgressBarWithCustomParts.h"

namespace ui {

// Changes its colour at its marks. The gradient tells the colours in their order: the first is that
// of the start, the next one that of the first mark.
class UIProgressBarWithGradient : public UIProgressBarWithCustomParts {
    REFLECTED(UIProgressBarWithCustomParts)
    engine::Ref<GradientImage> m_GradientImage;

    void CreatePart(int index, int value) override {
        UIProgressBarWithCustomParts::CreatePart(index, value);
        if (colours.empty()) {
            colours = m_GradientImage->gradient.colours;
        }
        std::size_t key = index + 1;
        if (key < colours.size()) {
            m_ColorKeys.resize(std::max(m_ColorKeys.size(), key + 1));
            m_ColorKeys[0] = colours[0];
            m_ColorKeys[key] = {PlaceOf(value), colours[key].colour};
        }
    }

    void SetData(int maxValue, int needValue, int oldValue, bool needAnimation, bool) override {
        UIProgressBar::SetData(maxValue, needValue, oldValue, needAnimation, false);
        if (!m_ColorKeys.empty()) {
            m_GradientImage->gradient.colours = m_ColorKeys;
        }
    }

private:
    std::vector<engine::GradientColour> colours;  // as the image was told them
    std::vector<engine::GradientColour> m_ColorKeys;
};

FIELDS(UIProgressBarWithGradient, m_GradientImage)

}  // namespace ui

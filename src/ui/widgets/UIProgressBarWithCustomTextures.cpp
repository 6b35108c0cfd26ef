#include "engine/draw/PictureName.h"
#include "ui/widgets/ComplexImage.h"
#include "ui/widgets/UIProgressBarWithCustomParts.h"

namespace ui {

// Has another picture up to each of its marks, and one of its own when it is full.
class UIProgressBarWithCustomTextures : public UIProgressBarWithCustomParts {
    REFLECTED(UIProgressBarWithCustomParts)
    engine::Ref<ComplexImage> m_ComplexImage;
    std::vector<engine::PictureName> _initialSprites;  // one for each mark
    SpritePart m_FullSpritePart;

    void CreatePart(int index, int value) override {
        UIProgressBarWithCustomParts::CreatePart(index, value);
        if (index < std::ssize(_initialSprites)) {
            m_SpriteParts.resize(std::max<std::size_t>(m_SpriteParts.size(), index + 1));
            m_SpriteParts[index] = {_initialSprites[index], PlaceOf(value)};
        }
    }

    void SetData(int maxValue, int needValue, int oldValue, bool needAnimation,
                 bool isFull) override {
        UIProgressBar::SetData(maxValue, needValue, oldValue, needAnimation, false);
        m_ComplexImage->sprites = isFull ? std::vector{m_FullSpritePart} : m_SpriteParts;
        if (m_Parts.size() > 1) {
            m_Parts.back()->m_Image->SetEnabled(false);
        }
    }

private:
    std::vector<SpritePart> m_SpriteParts;
};

FIELDS(UIProgressBarWithCustomTextures, m_ComplexImage, _initialSprites, m_FullSpritePart)

}  // namespace ui

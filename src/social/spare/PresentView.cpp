#include "social/spare/PresentView.h"

namespace social {

FIELDS(PresentView, targetLevel, tooltipPosition, button, image, presentAnimation, OnEnabled,
       OnDisabled, OnDefault)

}  // namespace social

/*
 * Places the open list so that the chosen row lies where the button was. The place is worked out
 * in screen pixels and then turned back into canvas units. A list that would leave the screen
 * moves by whole rows, so its rows stay in line with the button's place.
 */
#include "game/widgets/choice/CorvaneDropdownList.h"

#include "engine/math/Numbers.h"
#include "engine/ui/Canvas.h"
#include "game/core/ScreenUtility.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/choice/CorvaneDropdown.h"
#include "game/widgets/fit/FollowScreen.h"

float CorvaneDropdownList::ComputeViewportPositionY() const {
  const engine::Canvas& canvas = ScreenCanvas();
  const engine::RectTransform& screen = *canvas.RectTransform();
  // The distance from the lower edge of the screen in canvas units, times the scale, gives pixels.
  float place = (screen.ToLocal(Transform()->Position()).y - screen.Rect().Y) * canvas.Scale();
  float itemHeight = ItemHeight() * canvas.Scale() * MagnificationOf(*this);
  // With rows of 50 pixels, index 2 chosen and a place of 300 the top is at 400, which leaves room
  // for the two rows above the chosen one.
  float top = itemHeight * _corvaneDropdown->OriginValue() + place;
  return ComputeNewViewportPosY(top, itemHeight, top - itemHeight * OptionCount());
}

float CorvaneDropdownList::ComputeNewViewportPosY(float viewportTopPosY, float itemHeight, float viewportBottomPosY) {
  // Takes one row more than the length holds. On a screen 1000 high a top at 1100 is 100 over;
  // with rows of 50 that makes 2 + 1 rows, and the top comes down to 950.
  auto rowsFor = [itemHeight](float length) { return (engine::ToInt(length / itemHeight) + 1) * itemHeight; };
  if (viewportTopPosY > ScreenUtility::Height()) {
    return viewportTopPosY - rowsFor(viewportTopPosY - ScreenUtility::Height());
  }
  return viewportBottomPosY < 0 ? viewportTopPosY + rowsFor(-viewportBottomPosY) : viewportTopPosY;
}

void CorvaneDropdownList::SetViewportPosition() {
  const engine::Canvas& canvas = ScreenCanvas();
  const engine::RectTransform& screen = *canvas.RectTransform();
  engine::Vec3 place = screen.ToLocal(_viewportRectTransform->Position());
  // Undoes the conversion to pixels; the horizontal place stays as it was.
  place.y = ComputeViewportPositionY() / canvas.Scale() + screen.Rect().Y;
  _viewportRectTransform->SetPosition(screen.ToWorld(place));
}

int CorvaneDropdownList::OptionCount() const { return static_cast<int>(_corvaneDropdown->OptionList.size()); }

const std::string& CorvaneDropdownList::OptionText(int index) const {
  return _corvaneDropdown->OptionList[index].ItemText;
}

engine::Stream<> CorvaneDropdownList::ClicksOf(const ToggleButton& row) const { return row.OnClickAsObservable(); }

void CorvaneDropdownList::SetRowStates() {
  for (int i = 0; i < static_cast<int>(_rows.size()); i++) {
    if (i == _corvaneDropdown->OriginValue()) {
      _rows[i]->SetState(ToggleButtonState::Selected);
    } else if (_rows[i]->State() == ToggleButtonState::Selected) {
      // Only a row that was selected goes back to the default; any other state is left alone.
      _rows[i]->SetState(ToggleButtonState::Default);
    }
  }
}

REGISTER(CorvaneDropdownList);

/*
 * Collects the widgets below by kind, then initialises and shows them in that order as soon as the
 * object is created. Gauges and dropdown lists get a last touch afterwards, once every widget has
 * been shown.
 */
#include "game/framework/component/ShowOnStartInitializer.h"

#include "game/framework/popup/PopUp.h"
#include "game/widgets/button/SimpleElementContainer.h"
#include "game/widgets/button/StateButtonBase.h"
#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/button/ToggleElementContainer.h"
#include "game/widgets/choice/CorvaneDropdown.h"
#include "game/widgets/choice/CorvaneDropdownList.h"
#include "game/widgets/choice/NumericStepper.h"
#include "game/widgets/gauge/SimpleGauge.h"
#include "game/widgets/list/ScrollInitializer.h"

REGISTER(ShowOnStartInitializer);

namespace {

template <class T>
void Enter(std::vector<engine::Ref<CorvaneBehaviour>>& widgets, const engine::SceneObject& object) {
  for (auto& widget : object.GetBelow<T>()) widgets.push_back(widget);
}

}  // namespace

void ShowOnStartInitializer::OnCreate() {
  const engine::SceneObject& object = *SceneObject();
  std::vector<engine::Ref<CorvaneBehaviour>> widgets;  // all of them before the first one changes anything
  // The order of these calls is the order of set-up: all toggle containers come before the first
  // state button, and so on. A widget that matches two kinds is entered twice.
  Enter<ToggleElementContainer>(widgets, object);
  Enter<StateButtonBase>(widgets, object);
  Enter<CorvaneDropdown>(widgets, object);
  Enter<SimpleElementContainer>(widgets, object);
  Enter<ToggleButtonGroup>(widgets, object);
  Enter<NumericStepper>(widgets, object);
  Enter<PopUp>(widgets, object);
  Enter<ScrollInitializer>(widgets, object);
  auto gauges = object.GetBelow<SimpleGauge>();
  auto dropdownLists = object.GetBelow<CorvaneDropdownList>();
  // Gauges also stay in a list of their own, since the shared one knows them only as
  // CorvaneBehaviour and their values are set below.
  widgets.insert(widgets.end(), gauges.begin(), gauges.end());

  for (auto& widget : widgets) {
    widget->Initialization();
    widget->Show();
  }
  for (auto& gauge : gauges) {
    gauge->TotalValue.Set(1);
    gauge->NextValue.Set(1);
  }
  // Hidden last, so that a list which a widget opened while being shown does not stay open.
  for (auto& list : dropdownLists) list->Hide();
}

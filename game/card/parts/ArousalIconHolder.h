#pragma once
#include "game/card/fwd.h"

// A row of limit-break icons inside another component, which can fill one by one. A count above the highest is logged
// and changes nothing.
class ArousalIconHolder {
public:
  void SetArousalCount(int count);
  // The owner is the component that holds it.
  void SetArousalCountWithAnimation(engine::Component& owner, int count, engine::Callback callback = {});
  void HideIcons();

private:
  static engine::Routine SetWithAnimation(engine::Component& owner, ArousalIconHolder* self, int count,
                                          engine::Callback callback);
  // Whether the step is a gained one.
  bool Paint(int step, int count);

  std::vector<engine::Ref<engine::Image>> _iconList;
  std::vector<engine::Ref<engine::ClipPlayer>> _flashList;
  std::vector<engine::Color> _arousalIconColors;  // not gained, then each step
  engine::Run _animation;
  FIELDS(_iconList, _flashList, _arousalIconColors)
};

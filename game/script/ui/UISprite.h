#pragma once
#include "game/script/ui/UIElement.h"

namespace ScriptEngine {

// A flip-book: shows one of its elements at a time.
class UISprite : public UIElement {
public:
  void OnCreate() override { SetCurrent(_index); }

  int Index() const { return _index; }
  int Count() const { return static_cast<int>(TargetList.size()); }
  engine::Ref<UIElement> GetCurrent() const { return _index >= 0 && _index < Count() ? TargetList[_index] : nullptr; }
  // Kept within the list.
  void SetCurrent(int index);
  void SetCurrent(std::string_view id);
  // Both go round.
  void Next() { Turn(1); }
  void Prev() { Turn(Count() - 1); }

  std::vector<engine::Ref<UIElement>> TargetList;

private:
  void Turn(int pages);

  int _index = 0;
  FIELDS_ON(UIElement, AS(_targetList, TargetList), _index)
};

}  // namespace ScriptEngine

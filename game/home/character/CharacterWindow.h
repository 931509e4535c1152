#pragma once
#include "game/framework/window/WindowBase.h"

// The twelve, and behind each her profile and the rewards of the bond with her. Both screens live as long as the
// window.
class CharacterWindow : public WindowBase {
public:
  enum class CharacterScreenKind { First, Second };

  void OnInitialization() override;
  void OnShow() override;
  void Return() override;

  // From the list to her pages.
  void Next();
  void ChangeScreen(CharacterScreenKind kind);

private:
  void SetTransition();
  void SetReturnTransition();
  void ScreenTransition(const engine::Ref<ScreenBase>& from, const engine::Ref<ScreenBase>& to);

  CharacterScreenKind _currentScreen = CharacterScreenKind::First;
  std::string _transitionIn, _transitionOut;
  bool _isCovering = false;

  FIELDS_ON(WindowBase)
};

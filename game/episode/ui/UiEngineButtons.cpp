#include "game/episode/ui/EpisodeElement.h"
#include "game/script/ui/UIButtons.h"

// Buttons that work the engine from inside its template, for layouts that do without the window's own row.
namespace Corvane::EpisodeEngine {

using ScriptEngine::UIButton;
using ScriptEngine::UIToggleButton;

class UiAutoButton : public EpisodeElement<UIToggleButton> {
  void OnStart() override {
    AddListener(*this, [this](bool isAuto) { Engine().OnToggleAuto(isAuto); });
  }
  FIELDS_ON(UIToggleButton)
};
REGISTER(UiAutoButton);

class UiSoundButton : public EpisodeElement<UIToggleButton> {
  void OnStart() override {
    AddListener(*this, [this](bool isMute) { Engine().OnToggleMute(isMute); });
  }
  FIELDS_ON(UIToggleButton)
};
REGISTER(UiSoundButton);

class UiSkipButton : public EpisodeElement<UIButton> {
  void OnStart() override {
    AddListener(*this, [this] { Engine().OnSkip(); });
  }
  FIELDS_ON(UIButton)
};
REGISTER(UiSkipButton);

class UiMenuButton : public EpisodeElement<UIButton> {
  void OnStart() override {
    AddListener(*this, [this] { Engine().OpenMenuPopup(); });
  }
  FIELDS_ON(UIButton)
};
REGISTER(UiMenuButton);

// The backlog and the hiding of the interface are the window's: these two only mark their buttons.
class UiLogButton : public EpisodeElement<UIButton> {
  FIELDS_ON(UIButton)
};
REGISTER(UiLogButton);

class UiToggleUiButton : public EpisodeElement<UIToggleButton> {
  FIELDS_ON(UIToggleButton)
};
REGISTER(UiToggleUiButton);

}  // namespace Corvane::EpisodeEngine

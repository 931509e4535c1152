/*
 * Gives the episode's other code one place to reach its layers, covers, touch screen and windows.
 * The references are fields named to FIELDS_ON, and the getters follow them without a check, so a
 * part may be asked for only where the engine's template has it. Layers, covers and the touch
 * screen are held directly, whereas a window is looked up in its container at each call.
 */
#pragma once
#include "game/episode/managers/EpisodeManager.h"
#include "game/script/ui/UIButtons.h"
#include "game/script/ui/UIContainer.h"

namespace Corvane::EpisodeEngine {

// The layers, covers and windows of the engine's template.
class UiManager : public EpisodeManager {
public:
  // Relies on the references being set already; without a background layer it does nothing.
  void OnCreate() override;

  ScriptEngine::UIElement& BackgroundLayer() const { return *_backgroundLayer; }
  ScriptEngine::UIElement& MainLayer() const { return *_mainLayer; }
  ScriptEngine::UIElement& FrontLayer() const { return *_frontLayer; }
  ScriptEngine::UIElement& UiBackLayer() const { return *_uiBackLayer; }
  ScriptEngine::UIElement& UiLayer() const { return *_uiLayer; }
  ScriptEngine::UIElement& FaceImageLayer() const { return *_faceImageLayer; }

  UiTransitionImage& BackgroundCover() const { return *_backgroundCover; }
  UiTransitionImage& MainCover() const { return *_mainCover; }
  // A clear during a skip leaves this cover as it is, unlike the other three.
  UiTransitionImage& FrontCover() const { return *_frontCover; }
  UiTransitionImage& UiCover() const { return *_uiCover; }
  // Every tap of the episode arrives here.
  ScriptEngine::UITouchButton& TouchScreen() const { return *_touchScreen; }

  // The window getters are defined in the source file, which includes the full window types.
  UiMessageWindow& MessageWindow() const;
  UiDirectionWindow& DirectionWindow() const;
  UiTitleWindow& TitleWindow() const;
  UiSelectionWindow& SelectionWindow() const;

  // No window is open then, and nobody waits for a tap.
  void CloseForSkip();

protected:
  void OnClear() override;

private:
  engine::Ref<ScriptEngine::UIElement> _backgroundLayer, _mainLayer, _frontLayer, _uiBackLayer, _uiLayer,
      _faceImageLayer;
  engine::Ref<UiTransitionImage> _backgroundCover, _mainCover, _frontCover, _uiCover;
  engine::Ref<ScriptEngine::UITouchButton> _touchScreen;
  // The containers do not name their window's type; the getter picks it, so each container must
  // hold the window its getter asks for.
  engine::Ref<ScriptEngine::UIContainer> _messageWindowContainer, _directionWindowContainer, _titleWindowContainer,
      _selectionWindowContainer;
  // A new reference has to be added here as well as above.
  FIELDS_ON(EpisodeManager, _backgroundLayer, _mainLayer, _frontLayer, _uiBackLayer, _uiLayer, _faceImageLayer,
            _backgroundCover, _mainCover, _frontCover, _uiCover, _touchScreen, _messageWindowContainer,
            _directionWindowContainer, _titleWindowContainer, _selectionWindowContainer)
};

}  // namespace Corvane::EpisodeEngine

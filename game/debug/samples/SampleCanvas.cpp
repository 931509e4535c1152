#include "engine/render/Camera.h"
#include "game/framework/Common.h"
#include "game/framework/component/CanvasBase.h"
#include "game/framework/transition/FirstTransition.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowBase.h"

// The root of every sample. That of the framework has windows, and shows the first.
class SampleCanvas : public CanvasBase {
public:
  engine::Ref<engine::Camera> UiCamera;

  void OnInitialization() override {
    engine::KeepAcrossScenes(SceneObject());
    Common::Ui().FirstTransition().Disable();
    SetUiCamera(UiCamera);
  }
  void OnShow() override {
    if (!_windowHolder.empty()) WindowShelf.SetBook(_windowHolder.front())->Show();
  }

private:
  std::vector<engine::Ref<WindowBase>> _windowHolder;
  FIELDS_ON(CanvasBase, UiCamera, _windowHolder)
};
REGISTER(SampleCanvas);

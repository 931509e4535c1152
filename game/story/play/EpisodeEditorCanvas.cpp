#include "game/boot/LoginManager.h"
#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"

// The root of a scene in which episodes are played on their own, without title, login, header and menu. The game has
// no such scene.
class EpisodeEditorCanvas : public MainCanvas {
public:
  void OnInitialization() override {
    SetUp(Edges::Without);
    Common::Login().LoginCompleted();
  }
  FIELDS_ON(MainCanvas)
};
REGISTER(EpisodeEditorCanvas);

#include "game/framework/component/CanvasBase.h"

// An empty stage for trying parts of the episode player.
class DebugEpisodeCanvas : public CanvasBase {
public:
  void OnInitialization() override { SetIsReady(true); }
  FIELDS_ON(CanvasBase)
};
REGISTER(DebugEpisodeCanvas);

/*
 * Registers a word for the test player's roads that opens an episode by its name.
 */
#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "game/core/define/Transition.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/WindowManager.h"

namespace {

// episode NAME: from home into that script, which leads home again.
void OpenEpisode(engine::Player&, const std::string& name) {
  Common::Window().SetTransitionCode(Define::TransitionCode::Root::Home);
  // Must be set before the scene loads, as EpisodeWindow reads the name in a task of its
  // initialization.
  Common::Data().EpisodeName = name;
  Common::SceneTransition().LoadScene(Define::Scene::Episode);
}

const engine::RoadWords episodeWords{{"episode", OpenEpisode}};

}  // namespace

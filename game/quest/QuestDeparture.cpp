/*
 * Leaves the present scene for a battle or an episode. Both ways first note in the shared managers
 * what the next scene needs, then go through LeaveFor, which deletes the main camera and starts
 * the load with a common transition.
 */
#include "game/quest/QuestDeparture.h"

#include "game/core/define/Battle.h"
#include "game/core/define/Name.h"
#include "game/core/define/Transition.h"
#include "game/core/define/Window.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/toast/ToastManager.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/stage/CameraManager.h"

namespace QuestDeparture {

static void LeaveFor(const std::string& sceneName) {
  Common::Camera().DeleteCamera(Define::Name::Camera::Main);
  Common::SceneTransition()
      .SetTransition(Define::Transition::CenterOut, Define::Transition::CenterIn)
      .LoadScene(sceneName);
}

void LoadBattleScene(CorvaneServer::QuestKind questKind) {
  Common::Data().BattleKind = Define::Battle::BattleKind::Quest;
  Common::Toast().Playable = false;  // until the result has been shown
  // The battle kind goes to the transition as well as to the shared data, but the quest kind goes
  // to the transition alone.
  Common::SceneTransition().SetBattleKind(Define::Battle::BattleKind::Quest).SetQuestKind(questKind);
  LeaveFor(Define::Scene::Battle);
}

void LoadEpisodeScene(const std::string& episodeAssetName, const std::string& returnCode) {
  // The code is handed over now because it is meant for the scene after the episode.
  Common::Window().SetTransitionCode(returnCode);
  Common::Data().EpisodeName = episodeAssetName;
  LeaveFor(Define::Scene::Episode);
}

}  // namespace QuestDeparture

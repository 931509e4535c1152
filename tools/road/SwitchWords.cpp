#include <map>

#include "engine/testing/Player.h"
#include "engine/testing/Road.h"
#include "engine/testing/ScreenSearch.h"
#include "game/audio/SoundManager.h"
#include "game/data/MenuSoundPanel.h"
#include "game/episode/EpisodeEngine.h"
#include "game/episode/managers/MessageManager.h"
#include "game/framework/Common.h"
#include "game/framework/edge/GlobalMenu.h"
#include "game/home/menu/HomeMultiButton.h"
#include "game/story/play/EpisodePlayController.h"
#include "game/story/play/EpisodeScreen.h"
#include "game/story/play/EpisodeWindow.h"
#include "game/widgets/button/ToggleButton.h"

namespace {

using EpisodeEngine = Corvane::EpisodeEngine::EpisodeEngine;
using Setting = CorvaneServer::SettingResponse;

// The object that a field of the panel refers to.
engine::SceneObject& PartOf(engine::Component& panel, const std::string& field) {
  const engine::FieldInfo* info = panel.Class().Record().Find(field);
  auto* part = static_cast<const engine::detail::AnyRef*>(info->In(panel.Class().Start(&panel)));
  return *dynamic_cast<engine::Component&>(*part->Target()).SceneObject();
}

// By the field of each switch: whether what it stands for is on.
using Deeds = std::map<std::string, bool>;

Deeds DeedsOf(MenuSoundPanel&) {
  const Setting& setting = Common::Setting().SettingData;
  return {{"_masterButton", setting.SoundOn},
          {"_bgmButton", setting.BgmOn},
          {"_seButton", setting.SeOn},
          {"_voiceButton", setting.VoiceOn}};
}

Deeds DeedsOf(GlobalMenu& menu) {
  return {{"_menuToggleButton", PartOf(menu, "_menuPanel").IsActive()},
          {"_chatToggleButton", PartOf(menu, "_chatPanel").IsActive()}};
}

Deeds DeedsOf(HomeMultiButton& column) { return {{"_body", column.IsOpen()}}; }

Deeds DeedsOf(EpisodeScreen& screen) {
  EpisodeEngine& episode = engine::As<EpisodeWindow>(screen.RootWindow)->EpisodePlayController().EpisodeEngine();
  return {{"_autoToggleButton", episode.Message().IsAuto()},
          {"_soundToggleButton", Common::Sound().IsMute()},
          {"_menuToggleButton", PartOf(screen, "_logButton").IsActive()}};
}

template <class Panel>
std::string FindFaults() {
  std::string faults;
  for (auto& panel : engine::FindAll<Panel>()) {
    if (!panel->SceneObject()->IsActive()) continue;
    for (auto& [field, isOn] : DeedsOf(*panel)) {
      engine::SceneObject& button = PartOf(*panel, field);
      bool isInReach = button.IsActive() && engine::detail::FreePlace(button);  // others may wait for their return
      if (!isInReach || button.Get<ToggleButton>()->IsSelected() == isOn) continue;
      faults += field + " shows " + (isOn ? "off" : "on") + ", but it is " + (isOn ? "on" : "off") + "\n";
    }
  }
  return faults;
}

void SeeTrueSwitches(engine::Player&) {
  std::string faults = FindFaults<MenuSoundPanel>() + FindFaults<GlobalMenu>() + FindFaults<HomeMultiButton>() +
                       FindFaults<EpisodeScreen>();
  if (!faults.empty()) throw engine::PlayerFault(faults + engine::Player::DescribeScreen());
}

const engine::RoadWords switchWords{{"see true switches", SeeTrueSwitches}};

}  // namespace

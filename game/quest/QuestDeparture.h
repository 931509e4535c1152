#pragma once
#include "game/quest/fwd.h"

// The two ways out of a window once the server has initialised a stage.
namespace QuestDeparture {

void LoadBattleScene(CorvaneServer::QuestKind questKind);
// The main scene opens with the code when the episode has ended.
void LoadEpisodeScene(const std::string& episodeAssetName, const std::string& returnCode);

}  // namespace QuestDeparture

#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/home/fwd.h"
#include "game/home/selection/CharacterSelectionApi.h"
#include "game/net/records/Kinds.h"

// The campaign in which the player chooses a character, whose episode follows when the period is over.
class CharacterSelectionController : public ControllerBase {
public:
  void OnInitialization() override;

  void OnClickCharacterSelectionButton();
  // The callback comes only when the server has taken the choice.
  void SetCharacter(CorvaneServer::CharacterKind character, engine::Callback callback);

private:
  // Both leave their answers in the window's data.
  ApiCall<CorvaneServer::CharacterSelectionGetDataResponse> GetData();
  ApiCall<CorvaneServer::CharacterSelectionGetEpisodeResponse> GetEpisodeData();
  engine::Routine SelectCharacter();
  engine::Routine OfferEpisode();
  static void GoToEpisode(CorvaneServer::EpisodeStoryKind storyKind, const std::string& chapterId,
                          const CorvaneServer::EpisodeEpisodeResponse& episode);

  CharacterSelectionApi _api;
  engine::Ref<HomeWindow> _homeWindow;
  engine::Ref<HomeData> _homeData;
  engine::Run _flow;
  FIELDS_ON(ControllerBase)
};

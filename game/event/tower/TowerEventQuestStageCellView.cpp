/*
 * Draws one section of the tower: its walls, lights, floor buttons and the two episode buttons.
 * SetData stores the window first, since Top and the click handlers reach the event's data through
 * it, then wires the buttons once and redraws the cell from the section it was given.
 */
#include "game/event/tower/TowerEventQuestStageCellView.h"

#include "engine/ui/Image.h"
#include "game/event/tower/TowerEventData.h"
#include "game/event/tower/TowerEventWindow.h"
#include "game/event/tower/TowerStageButton.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Episodes.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(TowerEventQuestStageCellView);

void TowerEventQuestStageCellView::SetData(const TowerCellData& data) {
  _window = engine::As<TowerEventWindow>(data.RootWindow);
  InitializeButtons();
  const TowerEventData& tower = *_window->TowerEventData();
  bool isNormal = tower.CurrentDifficulty == CorvaneServer::QuestDifficultyKind::Normal;
  _towerImage->SetSprite(data.IsTowerTop ? tower.TowerTopSprite : tower.TowerBodySprite);
  _topImages->SetActive(data.IsTowerTop);
  _defaultImages->SetActive(!data.IsTowerTop);
  _bottomImages->SetActive(data.IsTowerBottom);
  for (auto& light : _towerBackLightImageList) light->SetColor(isNormal ? _normalBackLightColor : _hardBackLightColor);

  // Buttons and floors both run from the top, so a section of 4 floors fills the first four
  // buttons and hides the rest.
  for (size_t i = 0; auto& button : TowerButtons) {
    if (i < data.StageList.size()) button->SetData(*data.StageList[i], _window);
    button->SetVisible(i++ < data.StageList.size());
  }
  ShowEpisode(_opButton, isNormal && data.IsTowerBottom, *Top().OpeningEpisode);
  ShowEpisode(_edButton, isNormal && data.IsTowerTop, *Top().EndingEpisode);
  // The current floor passes the highest once the tower is cleared; until then the ending is
  // locked, and a click on it explains why.
  _edButton.Button->SetInteractable(Top().CurrentFloorNumber > Top().MaxFloorNumber);
}

void TowerEventQuestStageCellView::InitializeButtons() {
  // A cell can be filled repeatedly; without this check each SetData would add further handlers,
  // and one click would play an episode several times.
  if (_opButton.Button->Initialized) return;
  ComponentUiBase::InitializationUis({_opButton.Button, _edButton.Button});
  for (auto& button : TowerButtons) button->Initialization();
  // Top is read at the click, so a handler wired once still plays the episode of the latest
  // answer.
  _opButton.Button->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { _window->PlayEpisode(Top().OpeningEpisode->EpisodeAssetName, {}); });
  _edButton.Button->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    const auto& ending = Top().EndingEpisode;
    _window->PlayEpisode(ending->EpisodeAssetName, {"episode", Top().EpisodeChapterId, ending->EpisodeId, "ending"});
  });
  _edButton.Button->OnDisabledClickAsObservable().Subscribe(
      *this, [] { Common::PopUp().Info("最上階をクリアすると閲覧できます。").Show(); });
}

void TowerEventQuestStageCellView::ShowEpisode(const EpisodeButton& button, bool isShown,
                                               const CorvaneServer::EpisodeEpisodeResponse& episode) {
  button.Button->SetVisible(isShown && !episode.EpisodeAssetName.empty());
  button.NormalIcon->SetActive(!episode.HasRScene);
  button.RSceneIcon->SetActive(episode.HasRScene);
}

const CorvaneServer::TowerTopResponse& TowerEventQuestStageCellView::Top() const {
  return *_window->TowerEventData()->TopResponse.Value();
}

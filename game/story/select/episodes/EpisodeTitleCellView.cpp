/*
 * Draws one episode row from its record. SetData prepares the buttons and the reward cell, stores
 * the record, and then sets texts, icons and the unread, read or locked look, leaving lock, reward
 * and key price to helpers. The cell does not react to taps itself: EpisodeTitleScroller
 * subscribes through the two public slots after SetData.
 */
#include "game/story/select/episodes/EpisodeTitleCellView.h"

#include <algorithm>

#include "engine/text/TextGraphic.h"
#include "game/core/define/Mouko.h"
#include "game/net/records/Common.h"
#include "game/net/records/Episodes.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/item/ClientMoukoCell.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(EpisodeTitleCellView);

void EpisodeTitleCellView::SetData(const EpisodetitleCellData& data, int index) {
  SelectEpisodeButton->Initialization();
  ReleaseEpisodeButton->Initialization();
  _rewardCell->Initialization();
  // The position comes from the index argument; data.DataIndex is not used, and FillCell leaves it
  // at 0.
  CellData = {index, data.TitleResponse};
  const CorvaneServer::EpisodeEpisodeResponse& episode = *data.TitleResponse;
  SelectEpisodeButton->SetInteractable(episode.IsAvailable);
  _titleText->SetText(episode.Title);
  _numberText->SetText(episode.Number);
  _rIcon->SetActive(episode.HasRScene);
  _normalIcon->SetActive(!episode.HasRScene);
  // Without an icon name the default sprite is set, so an earlier picture does not stay.
  episode.IconAssetName.empty() ? _icon->SetSpriteDefault() : _icon->Load(episode.IconAssetName);
  for (auto& object : _unreadObjects) object->SetActive(episode.IsAvailable && !episode.IsRead);
  for (auto& object : _readObjects) object->SetActive(episode.IsAvailable && episode.IsRead);
  for (auto& object : _lockedObjects) object->SetActive(!episode.IsAvailable);
  ShowLock(episode.AvailableLevel);
  ShowReward(episode);
  ShowKeyPrice(*episode.RequiredReleaseKey);
}

// A tap tells the level of a bond or a dress, but not what opens an episode of an event.
void EpisodeTitleCellView::ShowLock(const std::string& opener) {
  // "12" counts as a level, so the row shows the locked word and its button the condition word.
  // Other text is shown itself, with the locked word on the button. An empty text also passes as a
  // level.
  bool isLevel = std::ranges::all_of(opener, [](char letter) { return letter >= '0' && letter <= '9'; });
  _openerText->SetText(isLevel ? _lockedWord : opener);
  _lockedButtonText->SetText(isLevel ? _conditionWord : _lockedWord);
}

void EpisodeTitleCellView::ShowReward(const CorvaneServer::EpisodeEpisodeResponse& episode) {
  bool hasReward = !episode.EpisodeReward->IconAssetName.empty();
  _rewardCell->SetVisible(hasReward);
  // The mark for a received reward needs both a reward and a read episode.
  _rewardGetIcon->SetActive(hasReward && episode.IsRead);
  if (!hasReward) return;
  _rewardCell->SetMouko(Define::ToMouko(episode.EpisodeReward));
  _rewardCell->SetDisableState(!episode.IsAvailable);
}

void EpisodeTitleCellView::ShowKeyPrice(const CorvaneServer::CommonItemResponse& price) {
  ReleaseEpisodeButton->SetVisible(!price.IconAssetName.empty());
  _keyIcon->Load(price.IconAssetName);
  _keyAmountText->SetText(std::to_string(price.Amount));
}

void EpisodeTitleCellView::DisposeOnClickObservable() {
  OnClickDisposable.Clear();
  OnClickReleaseButtonDisposable.Clear();
}

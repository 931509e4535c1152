/*
 * Ties the card grid to the details and the episodes through observed data. A new dress list
 * reloads the grid and picks a card; the pick arrives as SelectedDress, which shows the details
 * and asks for the episodes.
 */
#include "game/story/select/dress/EpisodeSelectDressPanel.h"

#include "game/net/records/Cards.h"
#include "game/story/select/dress/EpisodeCardDetailPanel.h"
#include "game/story/select/dress/EpisodeCardThumbnailGridScroller.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(EpisodeSelectDressPanel);

ComponentUiBase::Parts EpisodeSelectDressPanel::OwnParts() const { return {_grid, _detailPanel, _readAllButton}; }

void EpisodeSelectDressPanel::LoadGroups() {
  Controller().GetDressListResponse();
  Data().SelectedDress.Subscribe(*this, [this](const CardRecord& card) { ShowSelectedCard(card); });
  EpisodeSelectData::Answers(Data().DressList).Subscribe(*this, [this](const auto& list) { ShowCards(*list); });
  _readAllButton->SetInteractable(false);
  _readAllButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { ReadAll(); });
}

void EpisodeSelectDressPanel::ShowCards(const CorvaneServer::EpisodeGetCardListResponse& list) {
  _grid->Reload();
  // The choice needs the entries that Reload has just built.
  _grid->SelectDefaultCell();
  _readAllButton->SetInteractable(std::ranges::any_of(list.CardList, [](auto& card) { return card->HasUnread; }));
}

void EpisodeSelectDressPanel::ShowSelectedCard(const CardRecord& card) {
  bool hasCard = card->CardId > 0;
  _noDressObject->SetActive(!hasCard);
  _detailPanel->SetData(hasCard ? card : CardRecord());
  // The exchange stores the new id and yields the old one: going from card 12 to 15 asks for
  // episodes, choosing 15 again does not.
  if (hasCard && std::exchange(_currentCardId, card->CardId) != card->CardId) LoadEpisodes();
}

void EpisodeSelectDressPanel::LoadEpisodes() {
  // A failure forgets the id, so that selecting the same card again repeats the request.
  Controller()
      .GetTitleListResponse(std::to_string(_currentCardId), CorvaneServer::EpisodeStoryKind::Card)
      .OnFailed(*this, [this] { _currentCardId = 0; });
}

void EpisodeSelectDressPanel::ShowEpisodes(const CorvaneServer::EpisodeGetEpisodeListResponse& list) {
  _noEpisodeObject->SetActive(list.EpisodeList.empty());
  EpisodeSelectPanelBase::ShowEpisodes(list);
}

// The server answers in this order, so both lists know of the reading. The list of cards gives the button back.
void EpisodeSelectDressPanel::ReadAll() {
  _readAllButton->SetInteractable(false);
  Controller().ReadAllEpisode({CorvaneServer::EpisodeCategoryKind::Card});
  Controller().GetDressListResponse().OnFailed(*this, [this] { _readAllButton->SetInteractable(true); });
  // Called directly, because ShowSelectedCard skips a card whose id has not changed.
  LoadEpisodes();
}

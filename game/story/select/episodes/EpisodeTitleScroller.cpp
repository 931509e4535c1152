/*
 * Lists the episodes of one group and acts on taps. SetTitleData stores the answer, and FillCell
 * draws each row from it and wires its two buttons. An open episode starts its scene, a locked one
 * explains its condition, and the release button checks the keys before it asks for confirmation
 * and sends the request through the controller.
 */
#include "game/story/select/episodes/EpisodeTitleScroller.h"

#include "engine/files/DateTime.h"
#include "game/core/StringExtensions.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/Common.h"
#include "game/net/records/CommonResponse.h"
#include "game/quest/QuestDeparture.h"
#include "game/story/select/EpisodeSelectCode.h"
#include "game/story/select/EpisodeTexts.h"
#include "game/story/select/episodes/EpisodeTitleCellView.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(EpisodeTitleScroller);

void EpisodeTitleScroller::SetTitleData(const CorvaneServer::EpisodeGetEpisodeListResponse& list) {
  // The comparison must come before the assignment below, which overwrites the old kind and group.
  // A new answer for the same group, as after reading all, only reloads the rows; another group
  // goes through Refresh.
  bool isSameGroup = list.StoryKind == _list.StoryKind && list.ChapterId == _list.ChapterId;
  _list = list;
  isSameGroup ? Scroller->ReloadDataWithNoResize() : Refresh();
}

void EpisodeTitleScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  auto& view = static_cast<EpisodeTitleCellView&>(cell);
  // The handlers below capture this record by value, so they keep their episode when _list is
  // replaced.
  EpisodeRecord episode = _list.EpisodeList[dataIndex];
  view.SetData({.TitleResponse = episode}, dataIndex);
  // This takes every click and not just the enabled ones, since a locked row is disabled but still
  // has to explain itself.
  view.OnClickDisposable.Subscribe(view.SelectEpisodeButton->OnClickAsObservable(), *this,
                                   [=, this] { episode->IsAvailable ? Read(*episode) : ExplainLock(*episode); });
  view.OnClickReleaseButtonDisposable.Subscribe(view.ReleaseEpisodeButton->OnEnabledClickAsObservable(), *this,
                                                [=, this] { OfferRelease(*episode); });
}

void EpisodeTitleScroller::Read(const CorvaneServer::EpisodeEpisodeResponse& episode) const {
  // The way back carries the kind, group and episode, and whether the episode was still unread
  // when it was started.
  EpisodeSelectCode wayBack{_list.StoryKind, _list.ChapterId, episode.EpisodeId, !episode.IsRead};
  QuestDeparture::LoadEpisodeScene(episode.EpisodeAssetName, wayBack.ToText());
}

void EpisodeTitleScroller::ExplainLock(const CorvaneServer::EpisodeEpisodeResponse& episode) const {
  // A start time that can be parsed takes precedence over the condition text.
  std::optional<engine::DateTime> start = engine::DateTime::Parse(episode.KeyReleaseStartDateTime);
  Common::PopUp()
      .Info(start ? start->Format("yyyy/MM/dd HH:mm") + "\nより解放可能です" : GetPopupText(episode.AvailableLevel))
      .Show();
}

std::string EpisodeTitleScroller::GetPopupText(const std::string& level) const {
  namespace Key = Define::Episode::TextKey;
  switch (_list.StoryKind) {
    case CorvaneServer::EpisodeStoryKind::Story:
      return EpisodeText(Key::TitleChapterReleaseCondition);
    case CorvaneServer::EpisodeStoryKind::Kizuna:
      return StringExtensions::Replace(EpisodeText(Key::TitleKizunaReleaseCondition1), "{0}", level);
    case CorvaneServer::EpisodeStoryKind::Card:
      // The level takes the place of {0} in the text, as it does for Kizuna.
      return StringExtensions::Replace(EpisodeText(Key::TitleDressReleaseCondition), "{0}", level);
    default:
      return EpisodeConditionText;
  }
}

void EpisodeTitleScroller::OfferRelease(const CorvaneServer::EpisodeEpisodeResponse& episode) {
  const auto& keys = Common::Data().User().EpisodeReleaseKey.Value()->ReleaseKey;
  // No key record counts as too few. An equal amount is enough: 3 keys pay a price of 3, 2 do not.
  if (!keys.Has() || keys->Amount < episode.RequiredReleaseKey->Amount) {
    return Common::PopUp().Info("エピソードキーが不足しています").SetHeader("エピソードキー不足").Show();
  }
  // Kind and ids are copied now, because _list may hold another group by the time the player
  // confirms.
  auto release = [this, kind = _list.StoryKind, groupId = _list.ChapterId, episodeId = episode.EpisodeId] {
    Controller().ReleaseEpisode(kind, groupId, episodeId);
  };
  Common::PopUp().Select("エピソードキーを使って\nエピソードを解放しますか?", {*this, release}).Show();
}

/*
 * Lists the event's episodes and plays the one that is tapped. SetTitleData keeps a copy and
 * refreshes, FillCell ties a row to its episode, and a tap goes through Play, which tells closed,
 * read and unread episodes apart.
 */
#include "game/event/nymph/NymphEventEpisodeTitleScroller.h"

#include "game/event/nymph/NymphEventData.h"
#include "game/event/nymph/NymphEventWindow.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Episodes.h"
#include "game/story/select/EpisodeTexts.h"
#include "game/story/select/episodes/EpisodeTitleCellView.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(NymphEventEpisodeTitleScroller);

void NymphEventEpisodeTitleScroller::SetTitleData(
    const std::vector<engine::Rec<CorvaneServer::EpisodeEpisodeResponse>>& episodes) {
  _episodes = episodes;
  Refresh();
}

void NymphEventEpisodeTitleScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  auto& row = dynamic_cast<EpisodeTitleCellView&>(cell);
  row.SetData({dataIndex, _episodes[dataIndex]}, dataIndex);
  row.ReleaseEpisodeButton->Hide();  // keys are spent in the story window
  // The handler captures the record and not the index, so it keeps its episode even if _episodes
  // is replaced meanwhile.
  row.OnClickDisposable.Subscribe(row.SelectEpisodeButton->OnClickAsObservable(), row,
                                  [this, episode = _episodes[dataIndex]] { Play(*episode); });
}

// Only an unread one is reported on the way back.
void NymphEventEpisodeTitleScroller::Play(const CorvaneServer::EpisodeEpisodeResponse& episode) const {
  // Checked first, so a closed episode explains itself and does not play, read or not.
  if (!episode.IsAvailable) return Common::PopUp().Info(EpisodeConditionText).Show();
  if (episode.IsRead) return Window().PlayEpisode(episode.EpisodeAssetName, {"episode"});
  // The chapter id comes from the window's data and must be set there before an unread episode is
  // tapped.
  Window().PlayEpisode(episode.EpisodeAssetName,
                       {"episode", Window().NymphEventData()->EpisodeChapterId, episode.EpisodeId});
}

#pragma once
#include "engine/ui/ListView.h"
#include "game/story/select/fwd.h"
#include "game/widgets/fwd.h"

struct EpisodetitleCellData {
  int DataIndex = 0;
  EpisodeRecord TitleResponse;
};

// The row of one episode. Its list listens to the buttons; that of a locked episode is disabled but tells its taps.
class EpisodeTitleCellView : public engine::ListCell {
public:
  engine::Ref<SimpleButton> SelectEpisodeButton;   // the whole row
  engine::Ref<SimpleButton> ReleaseEpisodeButton;  // there only with a price in keys
  EpisodetitleCellData CellData;
  engine::SubscriptionSlot OnClickDisposable, OnClickReleaseButtonDisposable;

  void SetData(const EpisodetitleCellData& data, int index);
  void DisposeOnClickObservable();

private:
  void ShowLock(const std::string& opener);
  void ShowReward(const CorvaneServer::EpisodeEpisodeResponse& episode);
  void ShowKeyPrice(const CorvaneServer::CommonItemResponse& price);

  engine::Ref<engine::TextGraphic> _titleText, _numberText, _keyAmountText, _openerText, _lockedButtonText;
  engine::Ref<engine::SceneObject> _rIcon, _normalIcon, _rewardGetIcon;
  engine::Ref<ClientMoukoCell> _rewardCell;
  engine::Ref<ImageLoader> _icon, _keyIcon;
  std::string _lockedWord, _conditionWord;
  std::vector<engine::Ref<engine::SceneObject>> _unreadObjects, _readObjects, _lockedObjects;  // one list shows
  FIELDS_ON(ListCell, SelectEpisodeButton, ReleaseEpisodeButton, _titleText, _numberText, _keyAmountText, _openerText,
            _lockedButtonText, _rIcon, _normalIcon, _rewardGetIcon, _rewardCell, _icon, _keyIcon, _lockedWord,
            _conditionWord, _unreadObjects, _readObjects, _lockedObjects)
};

#pragma once
#include "game/net/records/fwd.h"
#include "game/widgets/button/ToggleButtonElement.h"

// A chapter, character or banner in its selector.
template <class TRecord>
struct EpisodeGroupCellData {
  engine::Rec<TRecord> Response;
  bool IsSelected = false;

  // A code may select one that is locked.
  ToggleButtonState ToggleState(bool isAvailable) const {
    if (IsSelected) return ToggleButtonState::Selected;
    return isAvailable ? ToggleButtonState::Default : ToggleButtonState::DefaultDisabled;
  }
};

using EpisodeChapterCellData = EpisodeGroupCellData<CorvaneServer::EpisodeChapterResponse>;
using EpisodeKizunaCellData = EpisodeGroupCellData<CorvaneServer::EpisodeCharacterResponse>;
using EpisodeBannerCellData = EpisodeGroupCellData<CorvaneServer::EpisodeBannerResponse>;

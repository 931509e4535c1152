/*
 * Puts the count into its sentence and returns the popup itself, so that calls can be chained.
 */
#include "game/story/select/EpisodeReadAllRewardPopup.h"

#include "engine/text/TextGraphic.h"

REGISTER(EpisodeReadAllRewardPopup);

EpisodeReadAllRewardPopup& EpisodeReadAllRewardPopup::SetReadEpisodeNum(int count) {
  _readCountText->SetText(std::to_string(count) + " 個のエピソードを既読にしました");
  return *this;
}

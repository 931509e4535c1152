/*
 * Clears the choices and lists, with Set for a reset and with Edit where listeners must not hear
 * of it.
 */
#include "game/story/select/EpisodeSelectData.h"

REGISTER(EpisodeSelectData);

// CategoryKindList stays, as the first screen empties it on closing. SelectedStoryKind and
// SelectedGroupId stay too: a new code sets them before the old list screen closes.
void EpisodeSelectData::ResetData() {
  SelectedChapterId.Set("");
  SelectedKizunaId.Set(0);
  SelectedDress.Set({});
  SelectedEvent.Set({});
  ChapterList.Set({});
  KizunaList.Set({});
  DressList.Set({});
  EventList.Set({});
  TitleList.Set({});
}

void EpisodeSelectData::ForgetChoice() {
  SelectedChapterId.Edit() = "";
  SelectedKizunaId.Edit() = 0;
  SelectedDress.Edit() = {};
  SelectedEvent.Edit() = {};
}

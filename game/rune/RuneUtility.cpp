/*
 * Finds, watches and edits runes in whatever list the surrounding window holds. SelectingRune and
 * Change read the list directly, so its first answer must have arrived before they are called.
 */
#include "game/rune/RuneUtility.h"

#include "game/card/core/ICardWindow.h"
#include "game/net/records/Cards.h"
#include "game/rune/IRuneListData.h"
#include "game/rune/RuneWindowBase.h"

namespace RuneUtility {

bool IsWorn(const RuneRecord& rune) { return rune->EquippedCard->UserCardId != 0; }

RuneRecord SelectingRune(const IRuneListData& data) {
  for (const RuneRecord& rune : data.RuneList.Value()->UserRuneList) {
    if (rune->UserRuneId == data.SelectingUserRuneId.Value()) return rune;
  }
  // Reached for the ids 0 and -1 as well, since they stand for no rune in the list.
  return {};
}

engine::Stream<RuneRecord> WatchSelectingRune(const engine::Ref<IRuneListData>& data) {
  auto current = [data](const auto&) { return SelectingRune(*data); };
  return engine::Merge(data->SelectingUserRuneId.Select(current), data->RuneList.Changes().Select(current));
}

void Change(IRuneListData& data, int userRuneId,
            const std::function<void(CorvaneServer::RuneUserRuneResponse&)>& change) {
  for (RuneRecord rune : data.RuneList.Value()->UserRuneList) {
    if (rune->UserRuneId == userRuneId) change(rune.Edit());
  }
  // The list set is the one already held, so the set is forced to let its watchers see the edit.
  data.RuneList.SetForced(data.RuneList.Value());
}

engine::Ref<IRuneListData> ListData(const engine::Ref<WindowBase>& window) {
  if (auto runes = engine::As<RuneWindowBase>(window)) return runes->RuneListData();
  auto cards = engine::As<ICardWindow>(window);
  return cards ? cards->RuneListData() : nullptr;
}

}  // namespace RuneUtility

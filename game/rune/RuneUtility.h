#pragma once
#include "game/rune/fwd.h"

namespace RuneUtility {

bool IsWorn(const RuneRecord& rune);
// Absent for a rune that the list does not hold.
RuneRecord SelectingRune(const IRuneListData& data);
// That rune now, and again whenever the selection or the list changes.
engine::Stream<RuneRecord> WatchSelectingRune(const engine::Ref<IRuneListData>& data);

// What a call has made of one rune. The new list comes later, if at all.
void Change(IRuneListData& data, int userRuneId,
            const std::function<void(CorvaneServer::RuneUserRuneResponse&)>& change);

// Of the window that a part stands in. None in one that lists no runes.
engine::Ref<IRuneListData> ListData(const engine::Ref<WindowBase>& window);

}  // namespace RuneUtility

#pragma once
#include "game/core/define/Event.h"
#include "game/framework/component/DataBase.h"
#include "game/net/records/Common.h"
#include "game/net/records/Events.h"

using RuneFragmentRecord = engine::Rec<CorvaneServer::RuneEventRuneFragmentItemResponse>;

// The answers, and which fragments lie in the generator's slots. A slot holds a copy whose amount is what it takes.
class RuneEventData : public DataBase {
public:
  static constexpr int Unreachable = 99999999;  // no amount is enough

  engine::Rx<engine::Rec<CorvaneServer::RuneEventTopResponse>> TopResponse;
  engine::Rx<engine::Rec<CorvaneServer::RuneEventGetRuneGenerateInfoResponse>> GenerateInfoResponse;
  engine::Rx<engine::Rec<CorvaneServer::RuneEventChapterResponse>> CurrentChapter;
  engine::Rx<RuneFragmentRecord> SelectingMainFragment;  // absent while the slot is empty
  engine::Rx<std::vector<RuneFragmentRecord>> SelectingSubFragmentList;
  engine::Rx<engine::Rec<CorvaneServer::RuneEventGenerateRuneResponse>> GenerateRuneResponse;
  engine::Rx<bool> IsUseStrongDrug;
  std::string ChapterId;  // that a code has asked for, or the last one chosen
  std::string QuestId;
  Define::RuneEvent::DirectionState DirectionState{};
  bool IsPlayingGenerateAnimation = false;  // until the result is closed

  // Into the main slot, else into the next sub slot.
  void SetSelectedFragment(const RuneFragmentRecord& fragment);
  // One that moves up takes the amount of its new slot, and leaves too if the player has not that many.
  void RemoveSelectedSubFragment(int removeSlotIndex);
  void ResetSelectedFragment();
  // How many the player must own to place it now.
  int GetSelectableAmount(const RuneFragmentRecord& fragment) const;
  // How many of its kind the slots take.
  int GetCurrentSelectedFragmentAmount(const RuneFragmentRecord& fragment) const;
  int SubSlotAmount(size_t index) const;
  bool HasGenerateResultData() const { return !GenerateRuneResponse.Value()->Rune->MoukoId.empty(); }
  void ClearGenerateResult() { GenerateRuneResponse.Set({}); }

  FIELDS_ON(DataBase)
};

/*
 * Keeps the rules for placing fragments in the generator: one main slot first, then two sub slots,
 * with a kind in no more than one of them. GetSelectableAmount gives the price of the next free
 * slot, and SetSelectedFragment checks it against the stock before placing a copy. Prices and
 * stock both come from GenerateInfoResponse, so that must be there first.
 */
#include "game/event/rune/RuneEventData.h"

#include "game/core/GenericUtility.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Card.h"

REGISTER(RuneEventData);

namespace {

RuneFragmentRecord FragmentInSlot(const RuneFragmentRecord& fragment, int amount) {
  // The amount is overwritten with the slot's price, so it is done on a copy; the original goes on
  // telling how many the player owns.
  RuneFragmentRecord copy = GenericUtility::DeepCopy(fragment);
  copy.Edit().RuneFragment.Edit().Amount = amount;
  return copy;
}

const std::string& FragmentKindOf(const RuneFragmentRecord& fragment) { return fragment->EffectKind; }

}  // namespace

int RuneEventData::SubSlotAmount(size_t index) const {
  const auto& amounts = GenerateInfoResponse.Value()->ItemConsumeAmount;
  // With two subs placed the next index is 2, whose price no stock can reach, so a third is
  // refused.
  return index == 0 ? amounts->Sub1EffectAmount : index == 1 ? amounts->Sub2EffectAmount : Unreachable;
}

int RuneEventData::GetSelectableAmount(const RuneFragmentRecord& fragment) const {
  if (!GenerateInfoResponse.Value().Has()) return Unreachable;
  if (SelectingMainFragment.Value().Has()) return SubSlotAmount(SelectingSubFragmentList.Value().size());
  // The element kind cannot be the main fragment; it can be placed once the main slot is filled.
  if (fragment->EffectKind == Define::Card::RuneEffectString::Element) return Unreachable;
  return GenerateInfoResponse.Value()->ItemConsumeAmount->MainEffectAmount;
}

int RuneEventData::GetCurrentSelectedFragmentAmount(const RuneFragmentRecord& fragment) const {
  const RuneFragmentRecord& main = SelectingMainFragment.Value();
  if (main->EffectKind == fragment->EffectKind) return main->RuneFragment->Amount;
  const std::vector<RuneFragmentRecord>& subs = SelectingSubFragmentList.Value();
  auto placed = std::ranges::find(subs, fragment->EffectKind, FragmentKindOf);
  return placed == subs.end() ? 0 : (*placed)->RuneFragment->Amount;
}

void RuneEventData::SetSelectedFragment(const RuneFragmentRecord& fragment) {
  int amount = GetSelectableAmount(fragment);
  // Too small a stock and a kind that is already placed are both refused, and the slots stay
  // unchanged.
  if (fragment->RuneFragment->Amount < amount || GetCurrentSelectedFragmentAmount(fragment) != 0) {
    return LogUtility::LogError("かけらが不正に選択されています。");
  }
  if (!SelectingMainFragment.Value().Has()) return SelectingMainFragment.SetForced(FragmentInSlot(fragment, amount));
  std::vector<RuneFragmentRecord> subs = SelectingSubFragmentList.Value();
  subs.push_back(FragmentInSlot(fragment, amount));
  SelectingSubFragmentList.SetForced(subs);
}

void RuneEventData::RemoveSelectedSubFragment(int removeSlotIndex) {
  const std::vector<RuneFragmentRecord>& before = SelectingSubFragmentList.Value();
  if (removeSlotIndex >= std::ssize(before)) return;
  const std::vector<RuneFragmentRecord>& owned = GenerateInfoResponse.Value()->ItemInfo->RuneFragmentList;
  std::vector<RuneFragmentRecord> subs;
  for (int index = 0; const RuneFragmentRecord& sub : before) {
    if (index++ == removeSlotIndex) continue;
    auto stock = std::ranges::find(owned, sub->EffectKind, FragmentKindOf);
    // The price follows the new position. With A and B placed and A removed, B is checked against
    // the first sub slot: if that takes 20 and the player owns 15, B leaves too. The stock has to
    // be looked up, as the slot's copy knows only its old price.
    int amount = SubSlotAmount(subs.size());
    if (stock != owned.end() && (*stock)->RuneFragment->Amount >= amount) subs.push_back(FragmentInSlot(sub, amount));
  }
  SelectingSubFragmentList.SetForced(subs);
}

void RuneEventData::ResetSelectedFragment() {
  // Subs go before the main, so observers don't meet subs without a main fragment.
  SelectingSubFragmentList.SetForced({});
  SelectingMainFragment.SetForced({});
  IsUseStrongDrug.Set(false);
}

/*
 * Keeps the skills whose element is chosen, and signals each change of a toggle so that the list
 * is filtered again.
 */
#include "game/card/filter/SkillElementFilter.h"

#include "game/card/filter/FilterChoice.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Kinds.h"

REGISTER(SkillElementFilter);

void SkillElementFilter::OnInitialization() {
  for (auto& holder : ToggleHolders) {
    holder.Body->Initialization();
    holder.Body->OnStateChangedAsObservable().Subscribe(*this, [this] { _filterChanged.Next(); });
  }
}

UnitSkillCellDataList SkillElementFilter::Execute(const UnitSkillCellDataList& data) {
  FilterChoice<CorvaneServer::ElementKind> elements;
  for (auto& holder : ToggleHolders) elements.Add(holder.Body, holder.Element);
  // The caller's list stays whole; the copy is shortened and the remaining cells keep their order.
  UnitSkillCellDataList result = data;
  std::erase_if(result, [&](const auto& cell) { return !elements.Allows(cell->UserSkill->Element); });
  return result;
}

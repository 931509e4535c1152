/*
 * Filters with one toggle each: the base handles the toggle, and a subclass says in Keeps which
 * cards stay while it filters.
 */
#include "game/card/filter/ToggleFilters.h"

#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(ProtectedFilter);
REGISTER(Level1Filter);
REGISTER(UsingInUnitFilter);

CardFilterBase::Condition ToggleFilterBase::CurrentCondition() const {
  bool isOff = Toggle->State() == ToggleButtonState::Default;
  // The toggle's state is copied, but Keeps is called through this, so the filter must outlive the
  // condition.
  return [=, this](const CorvaneServer::CardUserCardResponse& card) { return isOff || Keeps(card); };
}

bool ProtectedFilter::Keeps(const CorvaneServer::CardUserCardResponse& card) const { return card.IsProtected; }

bool Level1Filter::Keeps(const CorvaneServer::CardUserCardResponse& card) const { return card.Lv->Lv != 1; }

bool UsingInUnitFilter::Keeps(const CorvaneServer::CardUserCardResponse& card) const { return !card.InUnit; }

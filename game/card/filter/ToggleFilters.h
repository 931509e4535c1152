#pragma once
#include "game/card/filter/CardFilterBase.h"

// One condition with one toggle. It filters in every state but the plain one, so also while it is disabled.
class ToggleFilterBase : public CardFilterBase {
public:
  engine::Ref<ToggleButton> Toggle;

  void OnInitialization() override { Watch(Toggle); }

protected:
  virtual bool Keeps(const CorvaneServer::CardUserCardResponse& card) const = 0;
  Condition CurrentCondition() const override;

  FIELDS_ON(CardFilterBase, Toggle)
};

class ProtectedFilter : public ToggleFilterBase {
  bool Keeps(const CorvaneServer::CardUserCardResponse& card) const override;
  FIELDS_ON(ToggleFilterBase)
};

// Drops the cards at level 1.
class Level1Filter : public ToggleFilterBase {
  bool Keeps(const CorvaneServer::CardUserCardResponse& card) const override;
  FIELDS_ON(ToggleFilterBase)
};

// Drops the cards that are in a unit.
class UsingInUnitFilter : public ToggleFilterBase {
  bool Keeps(const CorvaneServer::CardUserCardResponse& card) const override;
  FIELDS_ON(ToggleFilterBase)
};

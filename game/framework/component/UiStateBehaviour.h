#pragma once
#include "game/framework/component/UiStateBase.h"

// Also leads to states that can be reached from several places and lead back to where they were entered from.
class UiStateBehaviour : public UiStateBase {
public:
  std::vector<StateLinkData> SubStateLinks;

  void OnStateAwake() override;
  void OnStateBegin() override;
  virtual void GotoLinkSubState(int id);
  FIELDS_ON(UiStateBase, SubStateLinks)
};

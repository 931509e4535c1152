/*
 * Declares the link from the help server calls to HelpData: the methods return nothing, so callers
 * watch the data for the answer.
 */
#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/services/help/HelpApi.h"

class HelpData;

class HelpController : public ControllerBase {
public:
  void OnInitialization() override;
  void GetCategoryList();
  void GetItemList(const std::string& categoryId);

private:
  HelpApi _helpApi;
  engine::Ref<HelpData> _helpData;
  engine::SubscriptionSlot _itemListCall;
  FIELDS_ON(ControllerBase)
};

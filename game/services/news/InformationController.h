/*
 * Stands between the news views and the server: the popup asks it for the list and the unread
 * counts, the scroller for the chosen article. Lists and articles return through InformationData,
 * not through the methods.
 */
#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/services/news/InformationApi.h"
#include "game/services/news/SubContentsApi.h"

class InformationData;

class InformationController : public ControllerBase {
public:
  void OnInitialization() override;
  void GetInformationList();
  void GetInformationDescriptionById(int id);
  ApiCall<CorvaneServer::SubContentsGetSubContentsUnreadCountResponse> GetSubContentsUnreadCount();
  void ReadSubContents(const std::string& tab);

private:
  InformationApi _informationApi;
  SubContentsApi _subContentsApi;
  engine::Ref<InformationData> _informationData;
  /* Holds the subscription of the article request. */
  engine::SubscriptionSlot _descriptionCall;
  FIELDS_ON(ControllerBase)
};

/*
 * Fetches news for the window and passes on what was read. Lists and articles are written into the
 * shared InformationData, whose subscribers show them, while the unread counts go straight back to
 * the caller.
 */
#include "game/services/news/InformationController.h"

#include "game/core/define/Api.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowBase.h"
#include "game/services/news/InformationData.h"

REGISTER(InformationController);

// Must run before a list or article is requested, since both callbacks write through this
// reference.
void InformationController::OnInitialization() { _informationData = RootWindow->GetData<InformationData>(); }

void InformationController::GetInformationList() {
  _informationApi.GetInformationList({Common::Data().ServerEnvironmentKind()})
      .Subscribe(*this, [this](const auto& list) { _informationData->InformationList.Set(list); });
}

void InformationController::GetInformationDescriptionById(int id) {
  // Article requests share this one slot; the list request has none.
  _descriptionCall.Subscribe(_informationApi.GetDescriptionById({id, Define::Api::InformationAction::PlatformKind}),
                             *this, [this](const auto& article) { _informationData->DescriptionById.Set(article); });
}

ApiCall<CorvaneServer::SubContentsGetSubContentsUnreadCountResponse>
InformationController::GetSubContentsUnreadCount() {
  return _subContentsApi.GetSubContentsUnreadCount();
}

// The returned call is dropped, so nothing here waits for an answer.
void InformationController::ReadSubContents(const std::string& tab) { _subContentsApi.ReadSubContents({tab}); }

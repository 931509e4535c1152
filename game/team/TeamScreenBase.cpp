/*
 * Gives the team screens their common edge and background, and holds back readiness until the
 * background and the screen's own streams have reported.
 */
#include "game/team/TeamScreenBase.h"

#include "engine/stream/Sources.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/net/records/Errors.h"
#include "game/stage/picture/BackgroundImageLoader.h"

void TeamScreenBase::OnShow() {
  Common::MainCanvas().Edge()->SetMenu(true).SetTitle(Title()).HideInformationButton().SetHeader({}).Show();
}

void TeamScreenBase::BecomeReadyAfter(std::vector<engine::Stream<bool>> reports) {
  _background->Initialization();
  _background->Show();
  reports.push_back(_background->LoadAsObservable(Define::Window::WindowKind::Team));
  // Cut to its first value, a stream that goes on, such as TeamData::Arrivals, can be waited for
  // too. Whether that value is true or false makes no difference.
  for (auto& report : reports) report = report.First();
  engine::WhenAll(reports).Subscribe(*this, [this] { SetIsReady(true); });
}

AnyApiCall::RefusalCallback TeamScreenBase::OnOpeningError() {
  return {*this, [this](const CorvaneServer::ErrorResponse& error) {
            // Ready comes first, since the message would otherwise lie beneath the loading window.
            SetIsReady(true);
            Window()->OnError()(error);
          }};
}

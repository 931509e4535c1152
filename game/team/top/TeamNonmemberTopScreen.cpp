/*
 * Shows the start page for a player without a team: a background, the buttons, and the window edge
 * with menu, title and guide button. The team data is read once at initialisation, without a
 * subscription.
 */
#include "game/team/top/TeamNonmemberTopScreen.h"

#include "game/boot/AnalyticsUtility.h"
#include "game/core/define/Analytics.h"
#include "game/core/define/Path.h"
#include "game/core/define/Team.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"
#include "game/net/records/Teams.h"
#include "game/team/TeamData.h"
#include "game/team/top/TeamNonmemberTopButtonPanel.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(TeamNonmemberTopScreen);

void TeamNonmemberTopScreen::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_teamNonmemberTopButtonPanel, _backgroundMask});
  BecomeReadyAfter();
  _backgroundMask->Load(Define::Team::AssetName::TeamNonmemberBg);
  // TeamResponse must already hold a value here, because it is dereferenced at once.
  SetData(*Window()->TeamData()->TeamResponse.Value());
}

void TeamNonmemberTopScreen::OnShow() {
  ShowUis({_teamNonmemberTopButtonPanel, _backgroundMask});
  // The edge is set up here in full; unlike TeamMemberTopScreen, this method does not call
  // TeamScreenBase::OnShow.
  Common::MainCanvas()
      .Edge()
      ->SetMenu(true)
      .SetTitle(Title())
      .SetInformationButton(Define::GuidePass::Team)
      .SetHeader({})
      .Show();
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Trigger::TeamTop);
}

void TeamNonmemberTopScreen::SetData(const CorvaneServer::TeamResponse& response) {
  _teamNonmemberTopButtonPanel->SetData(response);
}

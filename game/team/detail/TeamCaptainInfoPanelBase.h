/*
 * Declares a card that other panels can build on: the layout supplies the pictures and texts, and
 * SetData fills them in one go.
 */
#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// A declaration is enough here, as the header only holds a reference; the source file includes the
// class.
class TeamIdPanel;

// The card of a team's captain.
class TeamCaptainInfoPanelBase : public SimplePanel {
public:
  void OnInitialization() override;
  void SetData(const engine::Rec<CorvaneServer::UserProfileResponse>& captain);

private:
  engine::Ref<ImageLoader> _captainIcon, _sabbathRankIcon;
  engine::Ref<engine::TextGraphic> _captainLevelText, _captainNameText, _akaText, _sabbathScoreText;
  engine::Ref<TeamIdPanel> _captainIdPanel;
  FIELDS_ON(SimplePanel, _captainIcon, _sabbathRankIcon, _captainLevelText, _captainNameText, _akaText,
            _sabbathScoreText, _captainIdPanel)
};

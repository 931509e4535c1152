#pragma once
#include "game/event/box/BoxGachaEventPart.h"
#include "game/framework/popup/PopUp.h"
#include "game/widgets/fwd.h"

// What a draw has brought, uncovered one by one; more than ten things are summed up. It cannot be left before that
// has ended, so its layout's cancel kind is None.
class BoxGachaEventGachaResultPopup : public BoxGachaEventPart<PopUp> {
public:
  void OnInitialization() override;
  void OnShow() override;
  void SetData(const CorvaneServer::BoxGachaEventExecuteGachaResponse& result);
  // Right after Show.
  engine::Routine PlayGachaOpenSequence();

private:
  void ShowDrawAgain(int remainCount);
  int AgainCount() const;
  void Leave();

  engine::Ref<SimpleButton> _executeButton, _currentLineupButton;
  engine::Ref<ClientMoukoListPanel> _resultMoukoListPanel;
  engine::Ref<engine::TextGraphic> _lineupNameText, _executeText, _costText;
  engine::Ref<ImageLoader> _costIcon;
  engine::Ref<engine::SceneObject> _resetBadgeObject, _drawOneBoxInfo;
  engine::Ref<GraphicAlphaFader> _blackFade;
  float _blackFadeAlpha = 0.6f;
  std::vector<int> _resetTargetItemIndexList;  // these flash larger
  bool _canReset = false, _isLeaving = false;

  FIELDS_ON(PopUp, _executeButton, _currentLineupButton, _resultMoukoListPanel, _lineupNameText, _executeText,
            _costText, _costIcon, _resetBadgeObject, _drawOneBoxInfo, _blackFade, _blackFadeAlpha)
};

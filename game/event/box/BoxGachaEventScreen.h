#pragma once
#include "game/event/box/BoxGachaEventPart.h"
#include "game/framework/transition/TransitionScreenBase.h"
#include "game/widgets/fwd.h"

class BoxGachaEventItemGachaPanel;
class BoxGachaEventNavigationPanel;
class BoxGachaEventQuestListScrollerPanel;
class CommonMessagePanel;

// The top screen: the character, and beside her one of three panels, which slides in when it is wanted and its answer
// has come. Ready when she stands.
class BoxGachaEventScreen : public BoxGachaEventPart<TransitionScreenBase> {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;
  void OnClose() override { OnHide(); }
  // Leaves for the opening or the ending when one is due.
  void SetData(const engine::Rec<CorvaneServer::BoxGachaEventTopResponse>& data);

private:
  using PanelKind = Define::BoxGachaEvent::PanelKind;

  void SubscribeAnswers();
  void ShowScene(const CorvaneServer::BoxGachaEventTopResponse& top);
  // Its answer has come.
  void ShowPanel(PanelKind kind);
  // Never in the middle of a slide, but at its end.
  engine::Routine SlidePanels();
  engine::Ref<TransitionFadePanelBase> PanelOf(PanelKind kind) const;

  engine::Ref<ImageLoader> _bgImage;  // unseen: the 3D scene shows its picture
  engine::Ref<BoxGachaEventNavigationPanel> _boxGachaEventNavigationPanel;
  engine::Ref<BoxGachaEventQuestListScrollerPanel> _questListPanel, _bossListPanel;
  engine::Ref<BoxGachaEventItemGachaPanel> _gachaPanel;
  engine::Ref<CommonMessagePanel> _messagePanel;
  engine::Ref<OutGame3dController> _scene;
  PanelKind _displayedPanelKind = PanelKind::None;
  PanelKind _filledPanelKind = PanelKind::None;  // the wanted one, once its answer has come
  bool _isChangingPanel = false;

  FIELDS_ON(TransitionScreenBase, _bgImage, _boxGachaEventNavigationPanel, _questListPanel, _bossListPanel, _gachaPanel,
            _messagePanel)
};

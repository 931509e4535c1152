#pragma once
#include "engine/stream/Routine.h"
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"
#include "game/widgets/item/ClientMouko.h"

// Things that were won: covered cells that are revealed one after another.
class ClientMoukoListPanel : public SimplePanel {
public:
  using SimplePanel::Close;
  using SimplePanel::Hide;
  using SimplePanel::Show;
  // Uncovers all.
  void Show() override;
  void Hide() override;
  void Close() override;

  void SetMoukoList(const std::vector<ClientMouko>& moukoList);
  const std::vector<engine::Ref<ClientMoukoCell>>& Cells() const { return _moukoCellList; }
  void SetDisableAmountText(bool isDisable);
  void ShowWithSecret();
  // The accents flash larger and are left more time. Only the first ten come one by one.
  engine::Routine PlayOpenAnimation(std::vector<int> accentItemIndexList);
  void PlayFlashAnimation(const engine::Ref<engine::Transform>& target, bool isAppeal);

  void MoveTop();
  void MoveBottom();
  void SetEnabledWheelScroll(bool isEnabled);

private:
  engine::Ref<ClientMoukoCell> _moukoCellTemplate;
  engine::Ref<engine::Transform> _contentRoot;
  engine::Ref<engine::ScrollView> _scrollRect;
  int _showOpenAnimationCount = 10;
  std::vector<engine::Ref<ClientMoukoCell>> _moukoCellList;
  FIELDS_ON(SimplePanel, _moukoCellTemplate, _contentRoot, _scrollRect, _showOpenAnimationCount)
};

std::vector<ClientMouko> ToMoukoList(const std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>& items);

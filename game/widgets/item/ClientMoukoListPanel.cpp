/*
 * Keeps a list of item cells and reveals them. SetMoukoList builds the cells, all covered; then
 * Show uncovers them together, ShowWithSecret shows them without lifting the covers, or
 * PlayOpenAnimation uncovers them one after another with flashes. Hide and Close both close the
 * cells, so SetMoukoList has to come again before the next showing.
 */
#include "game/widgets/item/ClientMoukoListPanel.h"

#include "engine/ui/ScrollView.h"
#include "game/audio/EffectManager.h"
#include "game/audio/SoundManager.h"
#include "game/core/define/Mouko.h"
#include "game/core/define/Name.h"
#include "game/core/define/Sound.h"
#include "game/core/define/Ui.h"
#include "game/framework/Common.h"
#include "game/widgets/item/ClientMoukoCell.h"

static constexpr const char* Flash = Define::Name::Animation::MiddleFlash;

void ClientMoukoListPanel::SetMoukoList(const std::vector<ClientMouko>& moukoList) {
  // The member is emptied before the first Close, so nothing that runs during it can reach these
  // cells through the list.
  for (auto& cell : std::exchange(_moukoCellList, {})) cell->Close();
  for (auto& mouko : moukoList) {
    auto cell = AddCorvaneBehaviour(_moukoCellTemplate, _contentRoot);
    _moukoCellList.push_back(cell);
    cell->SetMouko(mouko);
    cell->SetSecret(true);
  }
  Common::Effect().Preload(Flash, static_cast<int>(moukoList.size()), /*isForceLocal=*/true, /*usePool=*/true);
}

void ClientMoukoListPanel::SetDisableAmountText(bool isDisable) {
  for (auto& cell : _moukoCellList) cell->SetDisableAmountText(isDisable);
}

void ClientMoukoListPanel::Show() {
  for (auto& cell : _moukoCellList) cell->SetSecret(false).Show();
  SimplePanel::Show();
}

void ClientMoukoListPanel::ShowWithSecret() {
  for (auto& cell : _moukoCellList) cell->Show();
}

void ClientMoukoListPanel::Hide() {
  for (auto& cell : std::exchange(_moukoCellList, {})) cell->Close();
  SimplePanel::Hide();
}

void ClientMoukoListPanel::Close() {
  for (auto& cell : std::exchange(_moukoCellList, {})) cell->Close();
  SimplePanel::Close();
}

engine::Routine ClientMoukoListPanel::PlayOpenAnimation(std::vector<int> accentItemIndexList) {
  // A copy, since the panel can replace or empty its list during the waits below. The indices come
  // by value for a like reason: a reference could outlive the caller's vector.
  auto cells = _moukoCellList;
  for (int i = 0; i < static_cast<int>(cells.size()); i++) {
    if (!cells[i]) continue;  // closed meanwhile
    cells[i]->SetSecret(false).Show();
    // Cells beyond the count appear without flash or wait, so they add nothing to the time of the
    // opening.
    if (i >= _showOpenAnimationCount) continue;
    bool isAppeal = std::find(accentItemIndexList.begin(), accentItemIndexList.end(), i) != accentItemIndexList.end();
    PlayFlashAnimation(cells[i]->Transform(), isAppeal);
    // Three flashing cells with the second accented take 0.05 + 0.5 + 0.05 seconds, then 0.1 more
    // below: 0.7 in all.
    co_await engine::Seconds(isAppeal ? 0.5f : 0.05f);
  }
  co_await engine::Seconds(0.1f);
}

void ClientMoukoListPanel::PlayFlashAnimation(const engine::Ref<engine::Transform>& target, bool isAppeal) {
  using namespace Define::Animation::CommonUi;
  float scale = isAppeal ? LargeScale : SmallScale;
  Common::Effect()
      .SetParent(target)
      .SetLocalPosition({0, 0, EffectPositionZ})
      .SetLocalScale({scale, scale, scale})
      .Play(Flash, false);
  Common::Sound().PlaySe(Define::Se::Animation::CommonFlash);
}

void ClientMoukoListPanel::MoveTop() {
  // The position runs from 1 at the top to 0 at the bottom.
  if (_scrollRect) _scrollRect->SetVerticalPosition(1);
}

void ClientMoukoListPanel::MoveBottom() {
  if (_scrollRect) _scrollRect->SetVerticalPosition(0);
}

void ClientMoukoListPanel::SetEnabledWheelScroll(bool isEnabled) {
  if (_scrollRect) _scrollRect->SetWheelSensitivity(isEnabled ? Define::Scroll::ScrollSensitivity : 0);
}

// Keeps the order and any duplicates, so an item's index is also that of its cell in
// PlayOpenAnimation.
std::vector<ClientMouko> ToMoukoList(const std::vector<engine::Rec<CorvaneServer::CommonItemResponse>>& items) {
  std::vector<ClientMouko> moukoList;
  for (auto& item : items) moukoList.push_back(Define::ToMouko(item));
  return moukoList;
}

REGISTER(ClientMoukoListPanel);

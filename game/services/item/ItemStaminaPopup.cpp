/*
 * Shows one of the two staminas with the items that recover it, and animates a gain.
 * SetStaminaKind picks the texts and the header, and must come before the popup is shown, as
 * OnShow reads the kind. UpdateStamina then either sets the number at once or starts ShowGain.
 * _gain holds the running animation, and each kind's LastValue the value handled last.
 */
#include "game/services/item/ItemStaminaPopup.h"

#include "engine/app/Time.h"
#include "engine/text/TextGraphic.h"
#include "game/core/define/Basics.h"
#include "game/data/UserStaminaData.h"
#include "game/services/item/ItemStaminaGauge.h"
#include "game/services/item/ItemStaminaScroller.h"
#include "game/widgets/gauge/PointCounter.h"

REGISTER(ItemStaminaPopup);

namespace {

constexpr const char* QuestHeader = "Qスタミナ回復";
constexpr const char* PvpHeader = "Sスタミナ回復";

// Seconds. The colour returns when the gain has risen.
constexpr float CountTime = 0.5f;
// The gain appears after 0.3 s and rises until about 0.8 s. The count, over at 0.5 s, ends first,
// and its colour stays until the rise is done.
constexpr float RiseDelay = 0.3f;
constexpr float RiseTime = 0.5f;
constexpr float RiseFrom = 20;
constexpr float RiseHeight = 10;

}  // namespace

void ItemStaminaPopup::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_itemScroller, _staminaGauge});
  _questStaminaText.CurrentText->Initialization();
  _pvpStaminaText.CurrentText->Initialization();
}

void ItemStaminaPopup::OnShow() {
  _itemScroller->Show();
  // Forced, so that a change made while the popup was away is not animated.
  UpdateStamina(true);
}

void ItemStaminaPopup::OnHide() { _itemScroller->Hide(); }

ItemStaminaPopup& ItemStaminaPopup::SetStaminaKind(ItemData::StaminaKind kind) {
  _kind = kind;
  _questStaminaText.Body->SetActive(kind == ItemData::StaminaKind::Quest);
  _pvpStaminaText.Body->SetActive(kind == ItemData::StaminaKind::Pvp);
  _headerText->SetText(kind == ItemData::StaminaKind::Quest ? QuestHeader : PvpHeader);
  return *this;
}

ItemStaminaPopup::StaminaText& ItemStaminaPopup::TextOf(ItemData::StaminaKind kind) {
  return kind == ItemData::StaminaKind::Quest ? _questStaminaText : _pvpStaminaText;
}

void ItemStaminaPopup::UpdateStamina(bool isForce) {
  const UserStaminaData& stamina = ItemData::StaminaOf(_kind);
  StaminaText& text = TextOf(_kind);
  int current = stamina.CurrentStamina.Value();
  text.MaxText->SetText(Define::Slash + std::to_string(stamina.MaxStamina.Value()));
  // Stopped before Rest, or the old routine would go on moving the gain and would reset the text
  // in the middle of a new count.
  _gain.Stop();
  Rest(text);
  if (isForce || current == text.LastValue) {
    text.CurrentText->CountingValue.Set(current);
  } else {
    _gain = engine::Start(*this, ShowGain(_kind, current));
  }
  text.LastValue = current;
}

void ItemStaminaPopup::Rest(StaminaText& text) {
  text.CurrentText->Skip();
  text.CurrentText->Text()->SetColor(text.DefaultTextColor);
  text.UpCountText->SceneObject()->SetActive(false);
}

engine::Routine ItemStaminaPopup::ShowGain(ItemData::StaminaKind kind, int current) {
  StaminaText& text = TextOf(kind);
  // Rest has already skipped any earlier count, so this is the value that count was heading for:
  // from 30 to 50 the gain reads +20.
  int shown = text.CurrentText->CountingValue.Value();
  text.CurrentText->StartCount(shown, current, CountTime);
  text.CurrentText->Text()->SetColor(text.ActiveTextColor);
  text.UpCountText->SetText("+" + std::to_string(current - shown));
  co_await engine::Seconds(RiseDelay);

  engine::RectTransform& gain = *text.UpCountText->RectTransform();
  text.UpCountText->SceneObject()->SetActive(true);
  for (float elapsed = 0; elapsed < RiseTime; elapsed += engine::Time::Delta()) {
    // Goes from 20 to 30 and briefly passes 30 on the way, as this easing overshoots its end.
    float y = RiseFrom + EasingUtility::EaseOutBack(0, RiseHeight, elapsed / RiseTime);
    gain.SetAnchoredPosition({gain.AnchoredPosition().x, y});
    co_await engine::NextFrame();
  }
  Rest(text);
}

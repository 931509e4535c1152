/*
 * Fills and animates what hangs over one unit. SetHudKind selects a set of parts through
 * _partsIndex, and the gauges, images and canvas are then reached through that set. SetHud selects
 * the set first, then fills it from the pawn and looks up the element setting that the blinks
 * depend on. A blink is a chain of tweens on one subscription, each swing starting the next until
 * StopBlink. Pointer events on the unit's area leave through subjects that carry the unit id,
 * wired by TargetButtonInitialization and renewed by ClearSubscribe.
 */
#include "game/battle/hud/unit/BattleUnitHudComponent.h"

#include "engine/math/Numbers.h"
#include "engine/text/RichText.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "game/battle/hud/HudTween.h"
#include "game/battle/hud/marks/UiFollower.h"
#include "game/battle/hud/select/SkillTargetUnitButton.h"
#include "game/battle/hud/unit/BattleDeltaGauge.h"
#include "game/widgets/fit/FollowScreen.h"
#include "game/widgets/gauge/SimpleGauge.h"

REGISTER(BattleUnitHudComponent);

void BattleUnitHudComponent::OnInitialization() {
  // The gauges of all kinds are readied, since SetHudKind may switch to another set later.
  for (const HudParts& parts : _hudParts) {
    InitializationUis({parts.HpGauge, parts.ActionGauge});
    parts.ActionGauge->StopAt(0);
  }
  // Has to be kept before the first FitUnitName, which overwrites the font size.
  _nameFontSize = _unitNameText->FontSize();
  SetHudKind(UnitHudKind::Default).SetAlive(true).HideUnitName();
}

void BattleUnitHudComponent::OnShow() {
  SetAlive(true);
  ShowUis({HpGauge(), ActionGauge()});
}

void BattleUnitHudComponent::OnHide() { Base()->SceneObject()->SetActive(false); }

void BattleUnitHudComponent::OnClose() {
  _blinkDisposable.Dispose();
  ClearSubscribe();
}

int BattleUnitHudComponent::SortingOrder() const { return Canvas()->Order(); }

bool BattleUnitHudComponent::ShowsName() const {
  return Base()->SceneObject()->IsActive() && _unitName->SceneObject()->IsActive();
}

engine::Rect BattleUnitHudComponent::Area() const {
  // The limits start inverted, so the first corner replaces both. If no part counts, the result
  // keeps a width and height of -2000000.
  engine::Vec2 low{1e6f, 1e6f}, high = low * -1;
  for (const auto& part : {Base(), LayoutParent(), _unitName, _bossRibbon}) {
    engine::Rect rect = part->Rect();
    // A part that is flat or switched off takes up no room.
    if (rect.Height <= 0 || !part->SceneObject()->IsActive()) continue;
    for (engine::Vec2 corner : {rect.Min(), rect.Max()}) {
      // Measured in the space of this HUD's parent, so areas of HUDs under the same parent can be
      // compared.
      engine::Vec2 place = Transform()->Parent()->ToLocal(part->ToWorld({corner.x, corner.y, 0})).XY();
      low = {std::min(low.x, place.x), std::min(low.y, place.y)};
      high = {std::max(high.x, place.x), std::max(high.y, place.y)};
    }
  }
  return {low.x, low.y, high.x - low.x, high.y - low.y};
}

BattleUnitHudComponent& BattleUnitHudComponent::SetHudKind(UnitHudKind kind) {
  // The kind has to be among _hudParts: otherwise the index equals the size, and at() in UiParts
  // throws.
  _partsIndex = std::ranges::find(_hudParts, kind, &HudParts::HudKind) - _hudParts.begin();
  for (const HudParts& parts : _hudParts) parts.BaseRectTransform->SceneObject()->SetActive(parts.HudKind == kind);
  // Each kind has its own base, so the follower is given the new one after every switch.
  _follower->SetBody(Base());
  return *this;
}

BattleUnitHudComponent& BattleUnitHudComponent::SetHud(const BattlePawn& pawnData, UnitHudKind hudKind) {
  // Comes first, because the element image and gauge below are those of the selected kind.
  SetHudKind(hudKind);
  auto setting = std::ranges::find(_elementSettings, pawnData->Element, &ElementSetting::Kind);
  // An element without a setting leaves this empty; the image then keeps its sprite, and
  // StartBlink does nothing.
  _defaultSetting = setting == _elementSettings.end() ? std::nullopt : std::optional(*setting);
  if (_defaultSetting && _defaultSetting->Sprite) {
    UiParts().ElementImage->SetSprite(_defaultSetting->Sprite);
    UiParts().ElementImage->UseNativeSize();
  }
  // Needs the new _defaultSetting, since it also paints the element image in its resting colour.
  StopBlink();
  if (!pawnData->IsAlly() && _rivalBarSprite) HpGauge()->MainGauge()->Image()->SetSprite(_rivalBarSprite);
  _unitNameText->SetText(pawnData->UnitName);
  FitUnitName();
  // A boss's name hangs on the root instead of _base, which is why SetAlive hides it separately.
  _unitName->SetParent(hudKind == UnitHudKind::Boss ? RectTransform() : _base, false);
  return *this;
}

BattleUnitHudComponent& BattleUnitHudComponent::SetAlive(bool alive) {
  Base()->SceneObject()->SetActive(alive);
  if (!alive && HudKind() == UnitHudKind::Boss) HideUnitName();
  return *this;
}

// A tall window is narrow for the width of the canvas, and all small in it.
void BattleUnitHudComponent::FitUnitName() {
  constexpr engine::Vec2 room{130, 40};
  const std::string& name = _unitNameText->Text();
  // Back to the laid-out size before measuring, or growth would pile up: at 1.5, a size of 20
  // would become 30 and then 45.
  _unitNameText->SetFontSize(_nameFontSize);
  const float growth = GrowthInTallWindow(_unitNameText->PreferredSize(name), room);
  _unitNameText->SetFontSize(engine::ToInt(static_cast<float>(_nameFontSize) * growth));
  // Measured again, as the frame has to fit the enlarged text.
  _unitName->SetSize(_unitNameText->PreferredSize(name) + engine::Vec2{_unitNamePadding, _unitNamePadding});
}

BattleUnitHudComponent& BattleUnitHudComponent::ShowUnitName() {
  // Fitted at each show, as the shape of the window may have changed since SetHud.
  FitUnitName();
  _unitName->SceneObject()->SetActive(Base()->SceneObject()->IsActiveSelf());  // a boss's would outlast its body
  return *this;
}

BattleUnitHudComponent& BattleUnitHudComponent::HideUnitName() {
  _unitName->SceneObject()->SetActive(false);
  return *this;
}

BattleUnitHudComponent& BattleUnitHudComponent::SetLayerOrder(int sortingOrder) {
  Canvas()->SetOwnOrder(true);
  Canvas()->SetOrder(sortingOrder);
  return *this;
}

BattleUnitHudComponent& BattleUnitHudComponent::ImmediateEmptyApGauge() {
  ActionGauge()->StopAt(0);
  return *this;
}

BattleUnitHudComponent& BattleUnitHudComponent::StartBlink(RelativeKind relativeKind) {
  StopBlink();
  // Both swings read _defaultSetting, so without it none starts and Blink() stays None.
  if (!_defaultSetting) return *this;
  _relativeKind = relativeKind;
  if (relativeKind == RelativeKind::Advantage) PlayAdvantageBlink(true);
  if (relativeKind == RelativeKind::Unfavorable) PlayUnfavorableBlink(true);
  return *this;
}

BattleUnitHudComponent& BattleUnitHudComponent::StopBlink() {
  // The tween ends before the colours are restored, or its next step would paint over them.
  _blinkDisposable.Dispose();
  _relativeKind = RelativeKind::None;
  if (_defaultSetting) UiParts().ElementImage->SetColor(_defaultSetting->Color);
  SetBackColor(_elementBGdefaultColor);
  return *this;
}

// Background and element image swap two colours in opposite directions. At share 0 of the first
// swing the background has the element's colour and the image the inverted one; at share 1 it is
// the reverse, which is where the next swing begins.
void BattleUnitHudComponent::PlayAdvantageBlink(bool blinkOn) {
  auto setting =
      std::ranges::find(_advantageBlinkColorSettings, _defaultSetting->Kind, &AdvantageBlinkColorSetting::Kind);
  // An element without an inverted colour does not blink, though Blink() still tells Advantage.
  if (setting == _advantageBlinkColorSettings.end()) return;
  engine::Color from = _defaultSetting->Color, to = setting->InvertColor;
  if (!blinkOn) std::swap(from, to);
  auto paint = [=, this](float share) {
    SetBackColor(Lerp(from, to, share));
    UiParts().ElementImage->SetColor(Lerp(to, from, share));
  };
  _blinkDisposable = HudTween{_advantageBlinkDuration, _advantageBlinkEasingKind}.Play(
      *this, paint, [=, this] { PlayAdvantageBlink(!blinkOn); });
}

// Only the alpha of the element image swings, from the maximum to the minimum and back; from 1 to
// 0, a share of 0.25 gives 0.75.
void BattleUnitHudComponent::PlayUnfavorableBlink(bool blinkOn) {
  float from = _unfavorableAlphaMax, to = _unfavorableAlphaMin;
  if (!blinkOn) std::swap(from, to);
  auto paint = [=, this](float share) {
    UiParts().ElementImage->SetColor(_defaultSetting->Color.WithAlpha(std::lerp(from, to, share)));
  };
  _blinkDisposable = HudTween{_unfavorableBlinkDuration, _unfavorableBlinkEasingKind}.Play(
      *this, paint, [=, this] { PlayUnfavorableBlink(!blinkOn); });
}

void BattleUnitHudComponent::SetBackColor(engine::Color color) {
  UiParts().BodyBGimage->SetColor(color);
  UiParts().ElementBGimage->SetColor(color);
}

void BattleUnitHudComponent::TargetButtonInitialization() {
  if (!_skillTargetUnitButton) return;
  // Keeps a repeated call from subscribing twice. It also renews the subjects, so listeners have
  // to subscribe after this call.
  ClearSubscribe();
  ::SkillTargetUnitButton& button = *_skillTargetUnitButton;
  button.SetParentAndRoot(*this);
  button.Initialization();
  button.Hide();
  // UnitId is read when the event comes, so it may be set after the wiring.
  _targetButtonDisposable.Add(button.OnClickAsObservable().Subscribe(*this, [this] { OnTargetClick.Next(UnitId); }));
  _targetButtonDisposable.Add(
      button.OnPointerEnterAsObservable().Subscribe(*this, [this] { OnTargetEnter.Next(UnitId); }));
  _targetButtonDisposable.Add(
      button.OnPointerExitAsObservable().Subscribe(*this, [this] { OnTargetExit.Next(UnitId); }));
}

BattleUnitHudComponent& BattleUnitHudComponent::ClearSubscribe() {
  _targetButtonDisposable.Clear();
  for (engine::Subject<int>* subject : {&OnTargetClick, &OnTargetEnter, &OnTargetExit}) {
    // A disposed subject is replaced by a fresh one, so that the HUD can be wired and listened to
    // again.
    subject->Dispose();
    *subject = {};
  }
  return *this;
}

/*
 * Shows one skill of a battle row and turns a press and release on it into PointerClick. SetData
 * must come first, as the drawing and the checks of the kind read the skill it stores; it redraws
 * the name, level, recast fill and kind. The press handlers ask CanCast before anything else,
 * light the outline and raise the canvas, while the lasting outline follows IsSelecting, which the
 * panel sets in answer to the click. Rise and sink share one subscription, and the shine has its
 * own.
 */
#include "game/battle/hud/select/BattleSkillSelectButton.h"

#include "engine/math/Numbers.h"
#include "engine/text/LineBreak.h"
#include "engine/text/RichText.h"
#include "engine/text/Utf16.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/hud/HudTween.h"
#include "game/battle/hud/select/BattleSkillToolTip.h"
#include "game/card/parts/ArousalIcon.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/core/define/Card.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(BattleSkillSelectButton);

using CorvaneServer::SkillKind;

namespace {

// The range runs on to the long vowel mark ー, so that スター counts as one word.
bool IsKatakana(char32_t sign) { return sign >= U'ァ' && sign <= U'ー'; }

// Near its middle, and rather between two words: しずくの, チェックリスト.
std::string InTwoLines(const std::string& name) {
  constexpr float wordEnd = 3;  // is worth as many signs of difference
  struct {
    size_t Place = 0;
    float Fault = std::numeric_limits<float>::infinity();
  } best;
  const float middle = engine::Utf16Length(name) / 2.0f;
  size_t place = 0;
  char32_t before = engine::detail::NextSign(name, place);
  for (float length = 1; place < name.size(); length++) {
    size_t here = place;
    char32_t after = engine::detail::NextSign(name, place);
    bool isWordEnd = before == U'の' || IsKatakana(before) != IsKatakana(after);
    // A break costs its distance from the middle, and 3 more inside a word. しずくのつるぎ has 7 signs
    // and its middle at 3.5: after の the cost is 0.5, one sign earlier 0.5 + 3, so の ends the
    // first line if a break is allowed there.
    float fault = std::abs(length - middle) + (isWordEnd ? 0 : wordEnd);
    // On a tie the earlier place stays, for only a smaller cost replaces it.
    if (fault < best.Fault && engine::detail::CanBreakBetween(before, after)) best = {here, fault};
    before = after;
  }
  // A break comes after the first sign at the earliest, so place 0 means that none was found.
  return best.Place == 0 ? name : name.substr(0, best.Place) + "\n" + name.substr(best.Place);
}

}  // namespace

void BattleSkillSelectButton::OnInitialization() {
  SetParentAndRootAndInitializationUis(*this, {_toolTip, _arousalIcon});
  IsSelecting.Subscribe(*this, [this](bool isSelecting) { SetOutline(isSelecting); });
}

void BattleSkillSelectButton::OnClose() {
  AnimDisposable.Dispose();
  BgEffectAnimDisposable.Dispose();
  _arousalIcon->Close();
}

bool BattleSkillSelectButton::IsPassive() const {
  return _skillData->SkillInfo.SkillKind == SkillKind::Passive || _skillData->SkillInfo.SkillKind == SkillKind::Arousal;
}

bool BattleSkillSelectButton::IsActiveArousal() const {
  const BattleStatus::ActiveSkill& info = _skillData->SkillInfo;
  return info.SkillKind == SkillKind::Arousal && !info.IsDisabled && !info.HasNoEffect;
}

bool BattleSkillSelectButton::CanCast() const {
  // _skillData is tested first because IsPassive reads through it.
  return _skillData && _skillData->RecastTurn <= 0 && !IsPassive() && !_skillData->IsFullMask.Value();
}

BattleSkillSelectButton& BattleSkillSelectButton::SetData(const Skill& skillData, engine::Vec2 defaultPosition) {
  _skillData = skillData;
  _defaultPosition = defaultPosition;
  // The seal of the skill before must no longer draw on this button.
  _maskDisposable.Clear();
  IsSelecting.SetForced(false);
  _canvas->SetOrder(_defaultOrder);
  Container->SetActive(skillData != nullptr);
  if (!skillData) return *this;

  const BattleStatus::ActiveSkill& info = skillData->SkillInfo;
  _skillIcon->Load(info.IconAssetName);
  _skillNameText->SetText(info.Name);
  // The width can only be measured once the text is set, so a name that is too wide is set a
  // second time.
  if (_skillNameText->PreferredWidth() > _skillNameText->RectTransform()->Rect().Width)
    _skillNameText->SetText(InTwoLines(info.Name));
  _skillLevelText->SetText("LV" + std::to_string(info.SkillLevel));
  if (_toolTip) _toolTip->SetData(*skillData);
  DrawRecast();
  DrawKind();
  return *this;
}

void BattleSkillSelectButton::DrawRecast() {
  int left = _skillData->RecastTurn, whole = _skillData->SkillInfo.MaxRecastTurn;
  _recastTurnText->SetText(left > 0 ? std::to_string(left) : "");
  // 3 turns left of 4 fill 0.75; the cast keeps the division from dropping the fraction. A skill
  // without cool-down gives 0 instead of a division by zero.
  _fillMask->SetFill(whole > 0 ? engine::Clamp(static_cast<float>(left) / whole, 0, 1) : 0);
}

void BattleSkillSelectButton::DrawKind() {
  const BattleStatus::ActiveSkill& info = _skillData->SkillInfo;
  bool shines = info.SkillKind == SkillKind::Passive || IsActiveArousal();
  if (BgEffectRect) BgEffectRect->SceneObject()->SetActive(shines);
  if (shines) PlayBgEffectAnimation();
  _passiveObject->SetActive(IsPassive());
  _arousalObject->SetActive(info.SkillKind == SkillKind::Arousal);
  _arousalIcon->SetVisible(info.SkillKind == SkillKind::Arousal);
  // The other kinds follow IsFullMask, so that a seal set by the panel shows on the button.
  if (info.SkillKind != SkillKind::Arousal) {
    _maskDisposable.Subscribe(_skillData->IsFullMask, *this, [this](bool isSealed) { SetFullMask(isSealed); });
    return;
  }
  // No status effect seals or frees it.
  _arousalIcon->SetArousalCount(std::clamp(info.SkillLevel - 1, 0, Define::Card::ArousalMax));
  // Without a subscription the drawn mask stays as set here even when the panel's ApplyNormal
  // clears IsFullMask, and IsPassive still keeps the skill from being cast.
  _skillData->IsFullMask.Set(!IsActiveArousal());
  SetFullMask(!IsActiveArousal());
}

// True means sealed: it shows the full mask and hides the fill.
void BattleSkillSelectButton::SetFullMask(bool isAvailable) {
  _fullMask->SceneObject()->SetActive(isAvailable);
  _fillMask->SceneObject()->SetActive(!isAvailable);
}

void BattleSkillSelectButton::SetOutline(bool isLit) {
  _bgImage->SetColor(
      _outlineActiveColor.WithAlpha(isLit ? Define::Battle::Const::MaxAlpha : Define::Battle::Const::MinAlpha));
}

void BattleSkillSelectButton::PlayAnimation(float delay, bool isShow) {
  float sunk = AnimStartPositionY - CorvaneTransformUtility::SafeAreaBottom();
  // share runs from 0 to 1 both ways; hiding turns it round, so 0.25 of a hide stands at 0.75 of
  // the rise.
  auto place = [=, this](float share) {
    float risen = isShow ? share : 1 - share;
    float scale = std::lerp(AnimStartScale, AnimEndScale, risen);
    Transform()->SetLocalScale({scale, scale, 1});
    RectTransform()->SetAnchoredPosition({_defaultPosition.x, std::lerp(sunk, AnimEndPositionY, risen)});
  };
  // The button takes its starting pose now, so that it does not linger in the old one during the
  // delay.
  place(0);
  // AnimDisposable holds first the delay and then the tween, so one Dispose stops whichever is
  // under way. place is copied, since it is called after this method has returned.
  auto start = [=, this] { AnimDisposable = HudTween{AnimDuration, AnimEasingKind}.Play(*this, place); };
  AnimDisposable.Dispose();
  AnimDisposable = BattleUtility::DelayAction(std::max(delay, 0.0f), start, *this, false);
}

float BattleSkillSelectButton::PlayShowAnimation(int sequenceNumber) {
  PlayAnimation(AnimStartDelay * sequenceNumber, true);
  return AnimStartDelay * sequenceNumber;
}

// Returns the wait alone; the panel adds AnimationDuration to learn when the button has sunk.
float BattleSkillSelectButton::PlayHideAnimation(int sequenceNumber) {
  PlayAnimation(AnimStartDelay * sequenceNumber, false);
  return AnimStartDelay * sequenceNumber;
}

// Each run starts the next from its end callback, until OnClose disposes of the subscription. The
// Dispose up front keeps two runs from moving the same rect.
void BattleSkillSelectButton::PlayBgEffectAnimation() {
  BgEffectAnimDisposable.Dispose();
  if (!BgEffectRect) return;
  auto move = [this](float share) {
    BgEffectRect->SetAnchoredPosition(BgEffectStartPosition * (1 - share) + BgEffectEndPosition * share);
  };
  move(0);
  BgEffectAnimDisposable =
      HudTween{BgEffectDuration, BgEffectEasingKind}.Play(*this, move, [this] { PlayBgEffectAnimation(); });
}

bool BattleSkillSelectButton::IsPressedUnder(const engine::PointerEvent* eventData) const {
  // Only a hit on a direct child of this button counts.
  return IsPointerInnerDown() && eventData && eventData->Hit && eventData->Hit->Transform()->Parent() == Transform();
}

void BattleSkillSelectButton::OnPointerDown(const engine::PointerEvent* eventData) {
  if (!CanCast() || !Interactable() || !IsPrimary(eventData)) return;
  SetOutline(true);
  _canvas->SetOrder(_hoverOrder);
  SetMousePointer(PointerStatus::PointerInnerDown);
}

void BattleSkillSelectButton::OnDrag(const engine::PointerEvent* eventData) {
  if (!CanCast() || !Interactable()) return;
  // A selected button stays lit and in front wherever the finger goes.
  bool isLit = IsPressedUnder(eventData) || IsSelecting.Value();
  SetOutline(isLit);
  _canvas->SetOrder(isLit ? _hoverOrder : _defaultOrder);
}

void BattleSkillSelectButton::OnPointerUp(const engine::PointerEvent* eventData) {
  if (!CanCast() || !Interactable() || !IsPrimary(eventData)) return;
  if (!IsPressedUnder(eventData)) return OnDrag(eventData);  // it may have moved away from under the finger
  SetMousePointer(PointerStatus::PointerOuter);
  PlayClickSe();
  // The click comes from the release, as OnPointerClick is empty. The outline is left to the
  // panel, which answers by setting IsSelecting; a second tap thus puts it out.
  PointerClick.Next(*this);
  if (_toolTip) _toolTip->ForceHide();
  _canvas->SetOrder(_defaultOrder);
}

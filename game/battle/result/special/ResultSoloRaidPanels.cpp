/*
 * Plays the two result panels of a solo raid. The first counts up the damage, stamps a best
 * record, counts the bells and marks a beaten boss. The second lays the victory rewards into
 * slots, opens a newly won slot with its own effect and then uncovers the rewards in turn. In
 * both, SetData prepares what PlaySequence animates, and helper routines are awaited so that their
 * steps stay in order.
 */
#include "engine/ui/Image.h"
#include "game/audio/SoundManager.h"
#include "game/battle/result/frame/BattleResultPanelBase.h"
#include "game/core/define/Basics.h"
#include "game/core/define/Name.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/net/records/Common.h"
#include "game/widgets/picture/ImageLoader.h"

// The damage, whether it is a record, and the bells for it.
class ResultSoloRaidRewardPanel : public BattleResultPanelBase {
  void SetData() override { _bellImageLoader->Load(Define::Name::IconAssetName::Bell); }

  engine::Routine PlaySequence() override {
    auto raid = Response().SoloRaidBattleResult;
    co_await FirstAnimation();
    EnableClick = true;
    // The count and the wait after the drum roll both last 0.8 seconds, so the record stamp or the
    // glow comes when the final number stands.
    PlayCountUpAnimation(*_textDamageResult, 0, raid->TotalDamage, 0.8f);
    PlayDrumRoll();
    co_await WaitForSecondsByTimeRate(0.8f);
    if (raid->IsBestRecord) co_await PlayBestRecord();
    PlayGlowFadeAnimation(*_textDamageResult, 0.2f, 0, 1, raid->IsBestRecord ? _faceColorRed : _faceColorYellow);
    co_await WaitForSecondsByTimeRate(0.3f);
    // The move takes 0.2 seconds but the wait is half of that, so the bells begin to appear while
    // the damage is still sliding away.
    PlayMove(0.2f, {-190, 0}, *_textDamageResult);
    co_await WaitForSecondsByTimeRate(0.1f);
    co_await PlayBells(raid->TotalDamageReward->Amount);
    if (raid->HasBeatedBoss) co_await PlayBossBreak();
    co_await ClickWait();
    co_await FinishAnimation();
  }

  // Returns as soon as the stamp has started, without waiting out its 0.3 seconds, so the red glow
  // in PlaySequence falls together with it.
  engine::Routine PlayBestRecord() {
    _animator->SetActive(true);
    Common::Sound().PlaySe(Define::Se::Animation::CommonFlash);
    Common::Sound().PlaySe(Define::Se::Battle::SoloRaid::ResultBestRecord);
    co_await WaitForSecondsByTimeRate(0.2f);
    Stamp(*_textBest);
  }

  // Shows the bell block, counts up the amount and lets it settle. The count takes 0.75 seconds of
  // the one second waited, which leaves the full number standing for a quarter second before it
  // swells.
  engine::Routine PlayBells(int bells) {
    ShowWithFlash(_getBellTransform, [this] { _getBellTransform->SceneObject()->SetActive(true); });
    co_await WaitForSecondsByTimeRate(0.1f);
    PlayCountUpAnimation(*_textGetBell, 0, bells, 0.75f, Define::Cross);
    PlayDrumRoll();
    co_await WaitForSecondsByTimeRate(1);
    // The number jumps to 1.2 at once, is held there for 0.1 seconds under the glow and then
    // shrinks back. The scale animation below has to start from the same 1.2, or the number would
    // jump.
    _textGetBell->Transform()->SetLocalScale({1.2f, 1.2f, 1});
    PlayGlowFadeAnimation(*_textGetBell, 0.2f, 1, 0, _faceColorYellow);
    co_await WaitForSecondsByTimeRate(0.1f);
    PlayScaleAnimation(*_textGetBell, 0.1f, 1.2f, 1);
    co_await WaitForSecondsByTimeRate(0.3f);
  }

  // The sound comes 0.2 seconds into the 0.3 second stamp, close to the moment the mark lands, and
  // the colour fade starts with it. The closing second keeps the mark on screen before
  // PlaySequence goes on to wait for a tap.
  engine::Routine PlayBossBreak() {
    Stamp(*_bossBreakRectTransform);
    co_await WaitForSecondsByTimeRate(0.2f);
    Common::Sound().PlaySe(Define::Se::Battle::SoloRaid::ResultBreakBoss);
    PlayColorFadeAnimation(*_textBossBreak, 0.2f, engine::Color::White(), _faceColorYellow);
    co_await WaitForSecondsByTimeRate(0.1f);
    PlayOutlineColorFadeAnimation(*_textBossBreak, 0.2f, _textBossBreak->OutlineColor(), 0, 1.5f, true);
    co_await WaitForSecondsByTimeRate(1);
  }

  // Drops a mark onto the screen: it shrinks from three times its size to normal while fading in.
  // It is activated first, since an inactive object would not be drawn during the animation.
  void Stamp(Target mark) {
    mark.SceneObject()->SetActive(true);
    PlayScaleFadeAnimation(mark, 0.3f, 3, 1, 0, 1, EasingKind::EaseOutBack);
  }

  engine::Ref<ImageLoader> _bellImageLoader;
  engine::Ref<engine::RichText> _textDamageResult, _textGetBell, _textBossBreak;
  engine::Ref<engine::Transform> _getBellTransform;
  engine::Ref<engine::CanvasGroup> _textBest, _bossBreakRectTransform;
  engine::Ref<engine::SceneObject> _animator;  // plays when it becomes active
  engine::Color _faceColorYellow, _faceColorRed;
  FIELDS_ON(BattleResultPanelBase, _bellImageLoader, _textDamageResult, _textGetBell, _textBossBreak, _getBellTransform,
            _textBest, _bossBreakRectTransform, _animator, _faceColorYellow, _faceColorRed)
};
REGISTER(ResultSoloRaidRewardPanel);

// A reward slot that a level of the boss opens.
class ResultBonusSlot : public engine::Component {
public:
  engine::Ref<engine::Image> EffectImage, LockedImage;
  engine::Ref<engine::TextGraphic> LockedLabel;
  engine::Ref<engine::SceneObject> UnlockEffect;  // plays when it becomes active
  // Set by the panel's SetData and not listed in FIELDS. It stays empty when there is no reward
  // for the slot, and PlaySequence passes over such slots.
  engine::Ref<ClientMoukoCell> Mouko;

  // Switches the lock picture and its label; the reward cell has to be shown or hidden separately.
  void SetLocked(bool isLocked) {
    LockedImage->SetEnabled(isLocked);
    LockedLabel->SetEnabled(isLocked);
  }
  static constexpr bool IsRectangular = true;
  FIELDS(EffectImage, LockedImage, LockedLabel, UnlockEffect)
};
REGISTER(ResultBonusSlot);

class ResultSoloRaidBonusRewardPanel : public BattleResultPanelBase {
  void SetData() override {
    const auto& raid = *Response().SoloRaidBattleResult;
    const Items& rewards = Response().QuestBattleResult->VictoryRewardList;
    _bossLevelText->SetText(Stage().StageName);
    for (size_t i = 0; i < _unlockedCells.size(); i++) {
      ResultBonusSlot& slot = *_unlockedCells[i];
      // The list of levels and the list of rewards may each be shorter than the slots, so both are
      // checked on their own. A slot without a reward still gets its level text, but no cell, and
      // its lock is left untouched.
      if (i < raid.SlotReleaseBossLevelList.size()) {
        slot.LockedLabel->SetText("ボスレベル\n" + std::to_string(raid.SlotReleaseBossLevelList[i]->BossLevel) +
                                  "で解放");
      }
      if (i >= rewards.size()) continue;
      slot.Mouko = AddCoveredCell(_moukoCellTemplate, slot, rewards[i]);
      // The newly opened slot is the one holding the last reward. With three rewards and a new
      // slot, slots 0 and 1 are unlocked at once, while slot 2 becomes _newSlot and keeps its
      // lock, its cell hidden until Unlock. The assignment has to come before the test below,
      // which is false for the earlier slots because _newSlot is still empty.
      if (raid.IsNewSlotOpened && i + 1 == rewards.size()) _newSlot = slot;
      _newSlot ? slot.Mouko->Hide() : slot.SetLocked(false);
    }
  }

  engine::Routine PlaySequence() override {
    // The qualified name runs the inherited sequence; a plain call would enter this override
    // again.
    co_await TransitionFadePanelBase::PlaySequence();
    EnableClick = true;
    _rewardText->SetText(Caption);
    co_await PlayTransitionConteiners();
    co_await WaitForSecondsByTimeRate(0.3f);
    LeaveOnScreen(*_bossLevelText);
    if (_newSlot) co_await Unlock(*_newSlot);
    // This includes the new slot, whose cell Unlock has shown but not uncovered. Its turn comes in
    // slot order like the others.
    for (const auto& slot : _unlockedCells) {
      if (!slot->Mouko) continue;
      Uncover(*slot->Mouko);
      co_await WaitForSecondsByTimeRate(0.05f);
    }
    co_await ClickWait();
    co_await FinishAnimation();
  }

  // No tap shortens it.
  engine::Routine Unlock(ResultBonusSlot& slot) {
    // The lock grows to double size while fading out, and the effect starts halfway through. The
    // four waits of this routine add up to one second.
    PlayScaleFadeAnimation(*slot.LockedImage, 0.2f, 1, 2, 1, 0);
    slot.LockedLabel->SetEnabled(false);
    co_await engine::Seconds(0.1f);
    slot.UnlockEffect->SetActive(true);
    Common::Sound().PlaySe(Define::Se::Battle::SoloRaid::ResultBonusUnlock);
    co_await engine::Seconds(0.3f);
    slot.EffectImage->SceneObject()->SetActive(true);
    PlayScaleFadeAnimation(*slot.EffectImage, 0.5f, 1.6f, 0.4f, 0.8f, 0, EasingKind::EaseInBack);
    slot.Mouko->Show();
    // The scale stays at 1 on both ends, so this is a plain fade-in, and the wait after it is just
    // as long.
    PlayScaleFadeAnimation(*slot.Mouko, 0.3f, 1, 1, 0, 1);
    co_await engine::Seconds(0.3f);
    // The effect plays on becoming active, so it has to be switched off again before it could play
    // another time.
    slot.UnlockEffect->SetActive(false);
    slot.EffectImage->SceneObject()->SetActive(false);
    slot.SetLocked(false);
    co_await engine::Seconds(0.3f);
  }

  engine::Ref<ClientMoukoCell> _moukoCellTemplate;
  engine::Ref<engine::TextGraphic> _rewardText, _bossLevelText;
  std::vector<engine::Ref<ResultBonusSlot>> _unlockedCells;
  // Empty unless SetData found a newly opened slot; PlaySequence skips Unlock in that case.
  engine::Ref<ResultBonusSlot> _newSlot;
  FIELDS_ON(BattleResultPanelBase, _moukoCellTemplate, _rewardText, _bossLevelText, _unlockedCells)
};
REGISTER(ResultSoloRaidBonusRewardPanel);

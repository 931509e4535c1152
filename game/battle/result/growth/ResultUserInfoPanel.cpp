/*
 * Presents the growth of the player and of the characters' bonds after a battle.
 * ResultUserInfoPanel splits the response among its parts in SetData and then plays them in turn:
 * the player's gauge, a level-up panel if a level was gained, and the row of characters. That row
 * runs its phases one after another, first the entrances, then the gauges, the rewards and the
 * newly released episodes. SetData must come before PlaySequence, because it creates the panels
 * and cells that the sequences walk through.
 */
#include "engine/ui/Image.h"
#include "game/audio/SoundManager.h"
#include "game/battle/result/frame/BattleResultPanelBase.h"
#include "game/battle/result/growth/ResultLevelGauge.h"
#include "game/core/ObservableUtility.h"
#include "game/core/define/Mouko.h"
#include "game/core/define/Sound.h"
#include "game/core/define/Ui.h"
#include "game/framework/Common.h"
#include "game/framework/component/ScalingFadePanelBase.h"
#include "game/story/release/EpisodeReleaseManager.h"
#include "game/widgets/item/CommonFlash.h"
#include "game/widgets/picture/CanvasAlphaFader.h"

// Announces a level-up of the player. The stamina part is switched off when the maximum did not
// rise, so no "0" is shown.
class ResultUserLvupPanel : public ScalingFadePanelBase {
public:
  void SetData(int upAmount) {
    InitializationUis({*this, _alphaFade});
    _staminaUpText->SetText(std::to_string(upAmount));
    _plusStaminaContainer->SetActive(upAmount != 0);
  }
  engine::Routine PlaySequence() override {
    ShowUis({*this, _alphaFade});
    co_await FirstAnimation();
    Common::Sound().PlaySe(Define::Se::UI::LevelUp);
    _alphaFade->SetFadeEnabled(true, 1);
  }

private:
  engine::Ref<engine::TextGraphic> _staminaUpText;
  engine::Ref<engine::SceneObject> _plusStaminaContainer;
  engine::Ref<CanvasAlphaFader> _alphaFade;
  FIELDS_ON(ScalingFadePanelBase, _staminaUpText, _plusStaminaContainer, _alphaFade)
};
REGISTER(ResultUserLvupPanel);

// One character's bond, and what its new levels bring.
class ResultCharacterInfoPanel : public TransitionFadePanelBase {
public:
  void SetData(const CorvaneServer::BattleKizunaLvUpResponse& bond) {
    // The bond serves as the gauge's record too: the template reads its levels and experience
    // shares by field name.
    _gauge->SetData(bond.CharacterThumbnailAssetName, bond);
    _nameText->SetText(bond.CharacterName);
    for (const auto& item : bond.RewardList) {
      auto cell = _moukoCellList.emplace_back(AddCorvaneBehaviour(_moukoCellTemplate, _rewardUpRoot));
      cell->SetMouko(Define::ToMouko(item));
      // Cells are made hidden, and PlayRewardSequence brings them out one by one.
      cell->Hide();
    }
  }
  engine::Routine PlayExpGaugeUp() {
    _gauge->SetExpGaugeAnimation();
    // Waits 0.2 seconds for each level gained, so 3 levels hold the sequence for 0.6 seconds and
    // none for no time. The wait is not tied to the gauge's own end, so the bar may still be
    // moving when the next character starts.
    co_await engine::Seconds(0.2f * _gauge->LevelsGained());
  }
  engine::Routine PlayRewardSequence() {
    constexpr float seconds = 0.05f;
    for (const auto& cell : _moukoCellList) {
      engine::Ref<engine::Image> icon = cell->ThumbnailImageLoader()->Image();
      // Holds its own reference to the image, because the stopwatch keeps calling it after this
      // pass of the loop has moved on.
      auto appear = [icon](float elapsed) {
        icon->SetColor({1, 1, 1, EasingUtility::EaseOutQuad(0, 1, elapsed / seconds)});
      };
      // Makes the icon transparent before the cell is shown, or it would flash up at full strength
      // for a moment.
      appear(0);
      cell->Show();
      // The closing call sets the end value exactly, since the last tick need not fall on 0.05
      // seconds.
      ObservableUtility::StopWatch(seconds).Subscribe(*cell, appear, {}, [appear] { appear(seconds); });
      co_await engine::Seconds(seconds);
      CommonFlash::PlayMiddle(*this, cell->Transform());
    }
  }

private:
  engine::Ref<ResultLevelGauge> _gauge;
  engine::Ref<engine::TextGraphic> _nameText;
  engine::Ref<ClientMoukoCell> _moukoCellTemplate;
  engine::Ref<engine::Transform> _rewardUpRoot;
  std::vector<engine::Ref<ClientMoukoCell>> _moukoCellList;
  FIELDS_ON(TransitionFadePanelBase, _gauge, _nameText, _moukoCellTemplate, _rewardUpRoot)
};
REGISTER(ResultCharacterInfoPanel);

class ResultCharactersPanel : public TransitionFadePanelBase {
public:
  void SetData(const std::vector<engine::Rec<CorvaneServer::BattleKizunaLvUpResponse>>& bonds) {
    constexpr float screen = Define::Ui::CorvaneWidth, gap = 112, y = -24;
    Initialization();
    for (const auto& bond : bonds) {
      auto panel = AddCorvaneBehaviour(_characterTemplate, Transform());
      float pitch = panel->RectTransform()->Size().x + gap;
      // Centres the row on the screen. The list's size is the index of the current panel: for
      // three panels the offsets are -1, 0 and 1 pitch, for two -0.5 and 0.5. The panel must
      // therefore be appended after this line.
      float x = screen / 2 + pitch * (_characterPanels.size() - (bonds.size() - 1) / 2.0f);
      // The three places lie one screen width apart: off to the right, at rest, and off to the
      // left.
      panel->SetPosition({x + screen, y}, {x, y}, {x - screen, y});
      panel->SetData(*bond);
      _characterPanels.push_back(panel);
    }
    Hide();
  }

  engine::Routine PlaySequence() override {
    Show();
    co_await FirstAnimation();
    for (const auto& panel : _characterPanels) {
      panel->Show();
      co_await panel->PlaySequence();
      co_await engine::Seconds(0.01f);
    }
    // Separate loops keep the phases apart: no gauge starts before every character has entered,
    // and no reward appears before the last gauge's wait is over.
    for (const auto& panel : _characterPanels) co_await panel->PlayExpGaugeUp();
    for (const auto& panel : _characterPanels) co_await panel->PlayRewardSequence();
    // Asks again after each release has finished, so several are played one after another; with
    // none waiting the loop is not entered.
    for (EpisodeReleaseManager& releases = Common::EpisodeRelease(); releases.HaveKizunaContents();) {
      releases.Play();
      co_await releases.IsFinishedAsObservable();
    }
  }

private:
  engine::Ref<ResultCharacterInfoPanel> _characterTemplate;
  std::vector<engine::Ref<ResultCharacterInfoPanel>> _characterPanels;
  FIELDS_ON(TransitionFadePanelBase, _characterTemplate)
};
REGISTER(ResultCharactersPanel);

// How the player and the bonds have grown.
class ResultUserInfoPanel : public BattleResultPanelBase {
  void SetData() override {
    const auto& player = *Response().UserLvUp;
    _characterPanel->SetData(Response().KizunaLvUpList);
    _gauge->SetData(player.IconAssetName, player);
    _userNameText->SetText(player.UserName);
    _lvupPanel->SetData(player.IncreaseQuestMaxStamina);
  }

  engine::Routine PlaySequence() override {
    co_await FirstAnimation();
    _gauge->SetExpGaugeAnimation();
    // Clicks are enabled before the long part, not just at the wait near the end. The gauge
    // started above is not awaited and runs alongside what follows.
    EnableClick = true;
    // Without a gained level neither the flash nor the panel plays, and the characters follow
    // directly.
    if (_gauge->LevelsGained() != 0) {
      CommonFlash::PlayLarge(*this, _lvupPanel->Transform());
      co_await _lvupPanel->PlaySequence();
    }
    co_await _characterPanel->PlaySequence();
    co_await WaitForClick();
    co_await FinishAnimation();
  }

  engine::Ref<ResultLevelGauge> _gauge;
  engine::Ref<engine::TextGraphic> _userNameText;
  engine::Ref<ResultUserLvupPanel> _lvupPanel;
  engine::Ref<ResultCharactersPanel> _characterPanel;
  FIELDS_ON(BattleResultPanelBase, _gauge, _userNameText, _lvupPanel, _characterPanel)
};
REGISTER(ResultUserInfoPanel);

/*
 * Runs the script's fades and screen transitions. Fade commands gather layer, colour, rule texture
 * and strength into one look for the effect manager; the rule is registered in PreExecute because
 * Look() fetches it from the resources later. Transition commands drive the game-wide
 * TransitionManager instead: an out sets keep, and an in met while skipping clears what was kept.
 * Where the script has to wait, the command sets ExecutionRoutine.
 */
#include "engine/render/Texture.h"
#include "game/episode/commands/EpisodeCommand.h"
#include "game/episode/managers/EpisodeEffectManager.h"
#include "game/episode/managers/ResourceManager.h"
#include "game/framework/Common.h"
#include "game/framework/transition/TransitionManager.h"

namespace Corvane::EpisodeEngine {
namespace {

struct CoverCommand : EpisodeCommand {
  EnumParameter<FadeTarget> Layer = Optional("Layer", "対象のレイヤー", "Main");
  ColorParameter Color = Optional("Color", "フェードする色(16進数カラーコード)", "#000000");
  StringParameter Rule = Optional("Rule", "トランジションの定義画像(省略で通常のフェード)");
  BoolParameter Reverse = Optional("Reverse", "トランジションを反転させるかどうか", "false");
  FloatParameter Strength = Optional("Strength", "トランジションの強度", "4");
  FloatParameter Time = Optional("Time", "フェードする時間(秒)", "1");

  void PreExecute() override {
    RuleId = Rule.GetValue();
    if (!RuleId.empty()) Engine().Resource().Register(RuleId);
  }
  EpisodeEffectManager::CoverLook Look() const {
    // A rule that was registered but yields no texture ends up like no rule at all: the look
    // carries a null texture and strength 0, whatever Strength says.
    auto rule = RuleId.empty() ? nullptr : Engine().Resource().GetAsset<engine::Texture>(RuleId);
    return {Layer.GetValue(FadeTarget::Main), Color.GetValue(engine::Color::Black()), rule, Reverse.GetValue(),
            rule ? Strength.GetValue(4) : 0};
  }

  std::string RuleId;
};

struct AwaitedCoverCommand : CoverCommand {
  BoolParameter Wait = Optional("Wait", "フェードの終了を待機するかどうか", "true");

  // Starts the fade and returns its tween, which may be null; then there is nothing to wait for.
  virtual ScriptEngine::TweenPtr Start(float seconds) = 0;
  void Execute() override {
    // Start is called while skipping too, with 0 seconds, so that the layer still gets the state
    // later commands build on.
    ScriptEngine::TweenPtr fade = Start(SecondsOf(Time, 1));
    // With Wait=false the tween is started but no routine is set, so the script does not wait for
    // it.
    if (fade && !Engine().IsSkip && Wait.GetValue(true)) ExecutionRoutine = Engine().WaitFor(fade);
  }
};

struct FadeCommand : AwaitedCoverCommand {
  FloatParameter From = Optional("From", "開始値(0.0〜1.0)", "0");
  FloatParameter To = Optional("To", "終了値(0.0〜1.0)", "0");

  ScriptEngine::TweenPtr Start(float seconds) override {
    return Engine().Effect().Fade(Look(), From.GetValue(), To.GetValue(), seconds);
  }
};

struct FadeInCommand : AwaitedCoverCommand {
  ScriptEngine::TweenPtr Start(float seconds) override { return Engine().Effect().FadeIn(Look(), seconds); }
};

struct FadeOutCommand : AwaitedCoverCommand {
  ScriptEngine::TweenPtr Start(float seconds) override { return Engine().Effect().FadeOut(Look(), seconds); }
};

struct FadeOutReserveCommand : CoverCommand {
  FloatParameter ReserveTime = Required("ReserveTime", "フェードアウト開始までの時間");

  void Execute() override {
    // The look is built now, not when the reserved fade begins, so the rule texture is fetched at
    // this point.
    if (!Engine().IsSkip) Engine().Effect().ReserveFadeOut(ReserveTime.GetValue(), Look(), Time.GetValue(1));
  }
};

// The game's own changes of screens.
struct ScreenTransitionCommand : EpisodeCommand {
  StringParameter Transition = Required("Transition", "トランジションタイプ");
  ColorParameter Color = Optional("Color", "トランジションする色(16進数カラーコード)");
  FloatParameter Time = Optional("Time", "トランジションする時間(秒)", "1");

  void PreExecute() override { Seconds = Time.GetValue(1); }
  // Without a colour of the script the transition has its own.
  TransitionManager& Colored() const {
    // Black is reached only when the script gives a colour that does not parse.
    if (Color.HasValue()) Common::Transition().SetColor(Color.GetValue(engine::Color::Black()));
    return Common::Transition();
  }
  static engine::Routine WaitForEnd(EpisodeEngine&) {
    // Asks for the transition anew at each check and uses nothing of the command, so the routine
    // does not depend on the command object.
    co_await engine::While([] { return Common::Transition().IsRunning(); });
  }

  float Seconds = 1;
};

struct TransitionInCommand : ScreenTransitionCommand {
  void Execute() override {
    if (Engine().IsSkip) {
      // An out met while skipping does nothing, so something is kept here only if it was set
      // before, for example by an out that ran before the skip began.
      if (Common::Transition().IsKept()) Common::Transition().Clear();
      return;
    }
    Colored().In(Transition.GetValue(), Seconds);
    ExecutionRoutine = WaitForEnd(Engine());
  }
};

struct TransitionOutCommand : ScreenTransitionCommand {
  void Execute() override {
    if (Engine().IsSkip) return;
    // Colour, mute and keep are set before Out starts the transition.
    Colored().Mute(true).SetKeep(true).Out(Transition.GetValue(), Seconds);
    ExecutionRoutine = WaitForEnd(Engine());
  }
};

const EpisodeCommands fadeCommands({
    CommandInfo::Of<FadeCommand>("effect", "fade", "画面のフェード"),
    CommandInfo::Of<FadeInCommand>("effect", "fadein", "画面のフェードイン"),
    CommandInfo::Of<FadeOutCommand>("effect", "fadeout", "画面のフェードアウト"),
    CommandInfo::Of<FadeOutReserveCommand>("effect", "fadeoutreserve", "画面のフェードアウト予約"),
    CommandInfo::Of<TransitionInCommand>("transition", "transitionin", "トランジションイン"),
    CommandInfo::Of<TransitionOutCommand>("transition", "transitionout", "トランジションアウト"),
});

}  // namespace

}  // namespace Corvane::EpisodeEngine

/*
 * Script commands that put a post-processing profile on one of three cameras, fade its weight or
 * switch it off. ProfileCommand fixes the order for those that set one: load the profile, find the
 * controller, set the profile, then call Start, where the derived commands apply their own
 * parameters. The fade and the stop work on whatever the controller holds at that time.
 */
#include "engine/app/Time.h"
#include "engine/files/Resources.h"
#include "game/episode/camera/PostProcessManager.h"
#include "game/episode/commands/EpisodeCommand.h"
#include "game/episode/managers/ResourceManager.h"
#include "game/framework/component/Hold.h"

namespace Corvane::EpisodeEngine {

REGISTER(PostProcessManager);

namespace {

struct PostProcessCommand : EpisodeCommand {
  EnumParameter<PostProcessManager::CameraType> CameraType = Required("CameraType", "対象のカメラ");

  // May be empty, so the callers test it before use.
  engine::Ref<PostProcessController> Controller() const {
    return Engine().PostProcess().GetPostProcess(CameraType.GetValue());
  }
};

struct ProfileCommand : PostProcessCommand {
  // "grain" becomes "CameraEffect/postprocess_grain". PostProcessProfileCommand leaves the name
  // out, because it overrides Path and never reads BuiltIn.
  explicit ProfileCommand(const std::string& builtIn = "") : BuiltIn("CameraEffect/postprocess_" + builtIn) {}

  virtual std::string Path() const { return BuiltIn; }
  virtual void Start(PostProcessController& controller) = 0;
  void Execute() override {
    auto profile = engine::Resources::Load<engine::PostProfile>(Path());
    auto controller = Controller();
    // Both are tested before anything is set, so a missing profile leaves the camera with the one
    // it had.
    if (!profile || !controller) return;
    controller->SetProfile(profile);
    // Comes after SetProfile, so that Start works on the new profile and not on the one before.
    Start(*controller);
  }

  std::string BuiltIn;
};

struct WeightedCommand : ProfileCommand {
  using ProfileCommand::ProfileCommand;

  FloatParameter Weight = Optional("Weight", "初期影響度", "1");

  void Start(PostProcessController& controller) override {
    // Set before the controller is activated, so that the effect does not appear with an earlier
    // weight.
    controller.SetWeight(Weight.GetValue(1));
    controller.SetActive(true);
  }
};

struct PostProcessProfileCommand : WeightedCommand {
  StringParameter ProfilePath = Required("ProfilePath", "プロファイルのパス(拡張子含まず)");

  std::string Path() const override { return ProfilePath.GetValue(); }
};

struct PostProcessLutCommand : WeightedCommand {
  PostProcessLutCommand() : WeightedCommand("lut") {}

  StringParameter LutTextureName = Required("LutTextureName", "Lutテクスチャの名前");

  // Registers the texture ahead of time under the name by which Start fetches it.
  void PreExecute() override { Engine().Resource().Register(LutTextureName.GetValue()); }
  void Start(PostProcessController& controller) override {
    // Without a colour grading the texture is left out, but weight and activation still follow.
    if (auto grading = controller.ColorGrading())
      grading->SetLut(Engine().Resource().GetAsset<engine::Texture>(LutTextureName.GetValue()));
    // Called last, so that the texture is in place when the effect is switched on.
    WeightedCommand::Start(controller);
  }
};

struct PostProcessBrightnessCommand : ProfileCommand {
  PostProcessBrightnessCommand() : ProfileCommand("brightness") {}

  FloatParameter Max = Required("Max", "最大値"), Min = Optional("Min", "最小値", "0");
  FloatParameter Time = Optional("Time", "時間間隔", "1");
  BoolParameter EveryMin = Optional("EveryMin", "毎回最小値まで値を変化させるかどうか", "false");

  // Sets neither weight nor activity itself and leaves the whole animation to the controller.
  void Start(PostProcessController& controller) override {
    controller.PlayBrightnessAnimation(Min.GetValue(), Max.GetValue(), Time.GetValue(1), EveryMin.GetValue());
  }
};

// By the real time, and also while the engine skips.
struct PostProcessFadeCommand : PostProcessCommand {
  FloatParameter From = Optional("From", "開始値(0.0〜1.0)", "0"), To = Optional("To", "終了値(0.0〜1.0)", "1");
  FloatParameter Time = Optional("Time", "フェードする時間(秒)", "1");

  void Execute() override {
    // The parameters are read here and passed as values, so the routine does not need the command.
    // Without a controller no routine is set and the script goes on at once.
    if (auto controller = Controller())
      ExecutionRoutine = Fade(Engine(), *controller, From.GetValue(), To.GetValue(1), Time.GetValue(1));
  }
  static engine::Routine Fade(EpisodeEngine& episode, PostProcessController& controller, float from, float to,
                              float seconds) {
    // Writes the final weight when the fade is left, also when it is cut short. The loop cannot do
    // so, as it ends before the ratio reaches 1: with frames of 0.4 seconds and a Time of 1 it
    // sets 0, 0.4 and 0.8 of the way.
    Hold fading = episode.OnLeaving([&controller, to] { controller.SetWeight(to); });
    // A Time of 0 skips the loop, so there is no division by zero and the end value is set at
    // once.
    for (float elapsed = 0; elapsed < seconds; elapsed += engine::Time::UnscaledDelta()) {
      controller.SetWeight(std::lerp(from, to, elapsed / seconds));
      co_await engine::NextFrame();
    }
  }
};

struct PostProcessStopCommand : PostProcessCommand {
  void Execute() override {
    // Only switches the controller off; profile and weight are not reset here.
    if (auto controller = Controller()) controller->SetActive(false);
  }
};

// Grain and vignette share WeightedCommand and differ in the name of the built-in profile, so
// Called tells them apart.
const EpisodeCommands postProcessCommands({
    CommandInfo::Of<PostProcessBrightnessCommand>("postprocess", "postprocessbrightness", "輝度のアニメーション"),
    CommandInfo::Of<PostProcessFadeCommand>("postprocess", "postprocessfade", "ポストプロセスをフェード"),
    CommandInfo::Of<WeightedCommand>("postprocess", "postprocessgrain", "グレインを適応", "grain")
        .Called("PostProcessGrainCommand"),
    CommandInfo::Of<PostProcessLutCommand>("postprocess", "postprocesslut", "Lutテクスチャを適応"),
    CommandInfo::Of<PostProcessProfileCommand>("postprocess", "postprocessprofile", "任意のポストプロセスを適応"),
    CommandInfo::Of<PostProcessStopCommand>("postprocess", "postprocessstop", "ポストプロセスを停止"),
    CommandInfo::Of<WeightedCommand>("postprocess", "postprocessvignette", "ヴィネットを適応", "vignette")
        .Called("PostProcessVignetteCommand"),
});

}  // namespace

}  // namespace Corvane::EpisodeEngine

/*
 * Script commands that place, move and shake the cameras. They read parameters, fill in defaults
 * and leave the work to the CameraManager; only the white flash of a single shake is drawn from
 * here, on the cover of the Ui. CameraChangeCommand gathers its parameters into a View, and the
 * moving commands inherit that, so they differ from it only in how the cameras get there. While
 * the engine skips, a move becomes an immediate change and the single shake is left out.
 */
#include "game/episode/camera/CameraManager.h"
#include "game/episode/commands/EpisodeCommand.h"
#include "game/episode/managers/UiManager.h"
#include "game/episode/ui/UiTransitionImage.h"
#include "game/script/tween/Tween.h"

namespace Corvane::EpisodeEngine {
namespace {

// Places the 3D camera freely, apart from the View that the other commands share; only the Fov
// becomes part of that View.
struct Camera3DSettingCommand : EpisodeCommand {
  FloatParameter X = Optional("X", "x座標値"), Y = Optional("Y", "y座標値"), Z = Optional("Z", "z座標値");
  FloatParameter Rx = Optional("Rx", "x軸の角度"), Ry = Optional("Ry", "y軸の角度"), Rz = Optional("Rz", "z軸の角度");
  FloatParameter Fov = Optional("Fov", "3DカメラのFOV比率", "1");

  void Execute() override {
    Engine().Camera().Change3DCamera({X.GetValue(), Y.GetValue(), Z.GetValue()},
                                     {Rx.GetValue(), Ry.GetValue(), Rz.GetValue()}, Fov.GetValue(1));
  }
};

struct CameraChangeCommand : EpisodeCommand {
  FloatParameter Scale = Optional("Scale", "2Dカメラのサイズ", "1");
  FloatParameter Scale3D = Optional("Scale3D", "3Dカメラのサイズ", "2Dカメラのサイズ");
  FloatParameter PosX = Optional("PosX", "x座標", "0"), PosY = Optional("PosY", "y座標", "0");
  FloatParameter Rot = Optional("Rot", "ローテーション", "0");
  FloatParameter Fov = Optional("Fov", "3DカメラのFOV比率", "1");

  // The view is complete: what a script omits goes to its default and does not keep the current
  // value. Scale3D follows Scale, so Scale 2 alone gives 2 for both, while Scale 2 with Scale3D
  // 1.5 gives 2 and 1.5.
  CameraManager::View Target() const {
    float scale = Scale.GetValue(1);
    return {scale, Scale3D.GetValue(scale), {PosX.GetValue(), PosY.GetValue()}, Rot.GetValue(), Fov.GetValue(1)};
  }
  void Execute() override { Engine().Camera().ChangeCamera(Target()); }
};

struct CameraMoveCommand : CameraChangeCommand {
  // The flag decides only whether a script must state the duration; Execute reads it the same way
  // for both.
  explicit CameraMoveCommand(bool needsDuration = false)
      : Duration(needsDuration ? Required("Duration", "時間") : Optional("Duration", "時間", "1")) {}

  FloatParameter Duration;
  EnumParameter<EaseType> Ease = Optional("EaseType", "イージング", "QuartInOut");

  // The tween is not awaited and ExecutionRoutine stays unset, so the script goes on while the
  // cameras move. An override that wants to hold the script sets the routine.
  virtual void Move(float duration, EaseType ease) { Engine().Camera().MoveCameras(duration, Target(), ease); }
  void Execute() override {
    // A skip goes straight to the targets, without a tween and without holding the script, also
    // for the derived command.
    Engine().IsSkip ? CameraChangeCommand::Execute() : Move(Duration.GetValue(1), Ease.GetValue(EaseType::QuartInOut));
  }
};

struct CameraMoveClickCommand : CameraMoveCommand {
  CameraMoveClickCommand() : CameraMoveCommand(true) {}

  BoolParameter EnableClick = Optional("EnableClick", "クリックを受け付けるかどうか", "true");

  void Move(float duration, EaseType ease) override {
    CameraManager& camera = Engine().Camera();
    // Both branches hold the script until the move has ended. They differ in whether a tap may end
    // it early, which puts the cameras at their targets.
    ExecutionRoutine = EnableClick.GetValue(true) ? camera.MoveCamerasClick(duration, Target(), ease)
                                                  : Engine().WaitFor(camera.MoveCameras(duration, Target(), ease));
  }
};

struct CameraShakeCommand : EpisodeCommand {
  FloatParameter Depth = Optional("Depth", "x軸の揺れ幅", "10"),
                 DepthY = Optional("DepthY", "y軸揺れ幅", "x軸の揺れ幅");
  FloatParameter SpeedX = Optional("SpeedX", "x軸の揺れるスピード", "0.01");
  FloatParameter SpeedY = Optional("SpeedY", "y軸の揺れるスピード", "0.0142");

  void Execute() override {
    // DepthY falls back on the depth in use, not on 10: Depth 5 alone sways by 5 on both axes.
    float depth = Depth.GetValue(10);
    Engine().Camera().SetShakeCamera(depth, DepthY.GetValue(depth), SpeedX.GetValue(0.01f), SpeedY.GetValue(0.0142f));
  }
};

struct CameraShakeOnceCommand : EpisodeCommand {
  FloatParameter Strength = Optional("Strength", "揺れの強度", "10"), Count = Optional("Count", "揺れる回数", "2");
  BoolParameter Flash = Optional("Flash", "フラッシュするかどうか", "true");
  FloatParameter Delay = Optional("Delay", "揺らす前の遅延時間", "0");

  void Execute() override {
    // A single shake ends where it began, so leaving it out changes nothing for the commands that
    // follow.
    if (Engine().IsSkip) return;
    Engine().Camera().ShakeCameras(Strength.GetValue(10), WholeOf(Count, 2), Delay.GetValue());
    UiTransitionImage& cover = Engine().Ui().UiCover();
    // Stays empty when no flash is wanted. The serial below then has only its delay to run.
    std::vector<ScriptEngine::TweenPtr> flash;
    if (Flash.GetValue(true)) {
      cover.SetColor(engine::Color::White());
      cover.ResetTransition();
      auto show = [&cover](float ratio) { cover.UpdateTransition(ratio); };
      // Falls from 0.7 to 0 in 0.18 seconds. CubicIn starts slowly: at half the time an eighth of
      // the way is done and the ratio is still about 0.61.
      flash.push_back(Engine().Tween().To<float>(0.7f, 0, 0.18f, {cover, show})->Ease("CubicIn"));
    }
    // Waits for the same Delay as the jolts of ShakeCameras, so that flash and shake begin
    // together. The reset in OnStop clears the cover also when the flash is cut short.
    Engine()
        .Tween()
        .Serial(flash)
        ->Delay(Delay.GetValue())
        ->OnStop({cover, [&cover] { cover.ResetTransition(); }})
        ->Play();
  }
};

// Jolts the cameras in a new random direction at each interval, and goes on until it is stopped.
// It runs independently of the sway that camerashake starts.
struct CameraStartShakePermanentCommand : EpisodeCommand {
  FloatParameter StrengthX = Optional("StrengthX", "揺れの強度", "3");
  FloatParameter Interval = Optional("Interval", "インターバル時間", "0.02");

  void Execute() override {
    Engine().Camera().StartShakeCamerasPermanent(StrengthX.GetValue(3), Interval.GetValue(0.02f));
  }
};

// Ends only the sway; jolts begun by camerastartshakepermanent need their own stop command.
struct CameraStopShakeCommand : EpisodeCommand {
  void Execute() override { Engine().Camera().StopShakeCamera(); }
};

struct CameraStopShakePermanentCommand : EpisodeCommand {
  void Execute() override { Engine().Camera().StopShakeCamerasPermanent(); }
};

// CameraMoveCommand is made without an argument here, so its Duration is optional, while the click
// variant requires one.
const EpisodeCommands cameraCommands({
    CommandInfo::Of<Camera3DSettingCommand>("scripting", "3dcamera", "3Dカメラの注視点を切り替える"),
    CommandInfo::Of<CameraChangeCommand>("camera", "camerachange", "カメラの注視点を切り替える"),
    CommandInfo::Of<CameraMoveCommand>("camera", "cameramove", "カメラを動かす"),
    CommandInfo::Of<CameraMoveClickCommand>("camera", "cameramoveclick", "カメラを動かす（クリックでスキップ）"),
    CommandInfo::Of<CameraShakeCommand>("camera", "camerashake", "カメラの手振れ開始"),
    CommandInfo::Of<CameraShakeOnceCommand>("camera", "camerashakeonce", "カメラを揺らす"),
    CommandInfo::Of<CameraStartShakePermanentCommand>("camera", "camerastartshakepermanent", "カメラ揺れ開始"),
    CommandInfo::Of<CameraStopShakeCommand>("camera", "camerastopshake", "カメラの手振れ終了"),
    CommandInfo::Of<CameraStopShakePermanentCommand>("camera", "camerastopshakepermanent", "カメラ揺れ終了"),
});

}  // namespace

}  // namespace Corvane::EpisodeEngine

/*
 * Gives scripts the commands that bring skeletons, signs and face images on show, and the one that
 * moves them. PreExecute registers the files; Execute fetches the skeleton data and passes it to
 * the SpineManager with a placement. The playing commands share SkeletonCommand::Play, which adds
 * the delay and can hold the script until the play is over. If data is missing, the error is
 * logged where it is fetched and nothing is shown.
 */
#include "game/data/DataManager.h"
#include "game/episode/actors/ActorManager.h"
#include "game/episode/camera/CameraManager.h"
#include "game/episode/commands/EpisodeCommand.h"
#include "game/episode/commands/FileParameters.h"
#include "game/episode/managers/ResourceManager.h"
#include "game/episode/spine/SpineManager.h"
#include "game/framework/Common.h"
#include "game/puppet/model/face/FacialSet.h"
#include "game/puppet/model/humanoid/IHumanoidPuppet.h"

namespace Corvane::EpisodeEngine {
namespace {

// Of the skeleton of class T on the root of a template.
template <class T>
engine::Ref<engine::SkeletonData> SkeletonIn(EpisodeEngine& episode, const std::string& id) {
  // Takes the data from a component of the template, whereas LoadedData below fetches a data asset
  // directly.
  auto source = episode.Resource().GetAsset<engine::SceneObject>(id);
  auto skeleton = source ? source->Get<T>() : nullptr;
  if (skeleton && skeleton->Data()) return skeleton->Data();
  // Names the first link that is missing: the template, then its skeleton, then the data of that.
  // The empty result tells the caller to show nothing.
  engine::Log::Error(std::string(!source     ? "The template"
                                 : !skeleton ? "The skeleton"
                                             : "The skeleton data") +
                     " is missing: " + id);
  return {};
}

// Adds the placement parameters to whichever command it wraps. Base depends on the template
// argument, so Optional is found only through this->.
template <class Base>
struct Placed : Base {
  FloatParameter X = this->Optional("X", "x軸の表示位置"), Y = this->Optional("Y", "y軸の表示位置");
  FloatParameter Sx = this->Optional("Sx", "x軸の拡大率", "1"), Sy = this->Optional("Sy", "y軸の拡大率", "1");
  FloatParameter Angle = this->Optional("Angle", "角度");

  // What the script leaves out falls back to a scale of 1, not to the present state of the
  // skeleton.
  SpineManager::Placement Place() const {
    return {{X.GetValue(), Y.GetValue(), 0}, {Sx.GetValue(1), Sy.GetValue(1), 1}, Angle.GetValue()};
  }
};

// Base of the commands that play a skeleton. Derived types set ResourceId in PreExecute, and
// LoadedData relies on it in Execute.
struct SkeletonCommand : EpisodeCommand {
  StringParameter AnimationName = Required("AnimationName", "再生するアニメーションの名前");
  EnumParameter<SpineManager::TargetLayer> Layer = Optional("Layer", "表示対象のレイヤー", "Main");
  FloatParameter Delay = Optional("Delay", "再生前の遅延時間", "0");
  BoolParameter Loop = Optional("Loop", "ループ再生するかどうか");
  BoolParameter Wait = Optional("Wait", "アニメーションの終了を待機するかどうか");

  engine::Ref<engine::SkeletonData> LoadedData() const {
    auto data = Engine().Resource().GetAsset<engine::SkeletonData>(ResourceId);
    if (!data) engine::Log::Error("The skeleton data is missing: " + ResourceId);
    return data;
  }
  void Play(SpineManager::Id id, SpineManager::Data data, SpineManager::Playing playing, bool isDeleted, bool waits,
            SpineManager::Placing placing) {
    if (!data) return;
    // The delay is filled in here for all callers, so whatever they put into playing.Delay is
    // overwritten.
    playing.Delay = Delay.GetValue();
    auto played = Engine().Spine().Play(id, data, Layer.GetValue(), playing, isDeleted, std::move(placing));
    // A loop is not waited for, even if the script asks: its routine ends once the loop has
    // started, so it would not mark an end. A play that is already over needs no waiting either.
    if (!Wait.GetValue(waits) || playing.Loop || !played->Routine.IsRunning()) return;
    // The lambda shares the record, so it can still be read after the manager has dropped it.
    // Stopping the skeleton early also ends the routine and so lets the script go on.
    ExecutionRoutine = Engine().HoldUntil([played] { return !played->Routine.IsRunning(); });
  }

  std::string ResourceId;
};

struct SourcedSkeletonCommand : SkeletonCommand {
  StringParameter Src = Required("Src", "再生するSpine");
  // Without an Id, Src serves as one, so playing the same Src twice replaces the first skeleton.
  // Showing two side by side takes different ids.
  StringParameter Id = Optional("Id", "識別するためのID", "Srcで指定した文字列");
  FloatParameter Alpha = Optional("Alpha", "アニメーションのAlpha値", "1");
  FloatParameter TimeScale = Optional("TimeScale", "アニメーションのTimeScale値", "1");
  BoolParameter Delete = Optional("Delete", "アニメーション後に自動で削除するかどうか", "true");

  // Loops unless told otherwise, and does not hold the script by default. The place is worked out
  // before the delay and stays as it is, unlike that of a sign, which is found when the skeleton
  // appears.
  void PlayAt(SpineManager::Data data, SpineManager::Placement place) {
    SpineManager::Playing playing{AnimationName.GetValue(), Alpha.GetValue(1), TimeScale.GetValue(1), 0,
                                  Loop.GetValue(true)};
    Play(Id.GetValue(Src.GetValue()), data, playing, Delete.GetValue(true), /*waits=*/false,
         [place](engine::RectTransform&) { return place; });
  }
};

struct SpinePlayCommand : Placed<SourcedSkeletonCommand> {
  void PreExecute() override {
    ResourceId = Src.GetValue();
    // A name that contains "_r_" is registered only if IsAdult holds; other names are registered
    // in either case.
    if (Common::Data().IsAdult || ResourceId.find("_r_") == ResourceId.npos) Engine().Resource().Register(ResourceId);
  }
  void Execute() override { PlayAt(SkeletonIn<engine::Skeleton2D>(Engine(), ResourceId), Place()); }
};

struct SpinePlayRandomCommand : SourcedSkeletonCommand {
  FloatParameter MinX = Optional("MinX", "x座標の最小値"), MaxX = Optional("MaxX", "x座標の最大値");
  FloatParameter MinY = Optional("MinY", "y座標の最小値"), MaxY = Optional("MaxY", "y座標の最大値");
  FloatParameter MinSx = Optional("MinSx", "x軸の最小拡大率"), MaxSx = Optional("MaxSx", "x軸の最大拡大率");
  FloatParameter MinSy = Optional("MinSy", "y軸の最小拡大率"), MaxSy = Optional("MaxSy", "y軸の最大拡大率");
  FloatParameter MinAngle = Optional("MinAngle", "最小角度"), MaxAngle = Optional("MaxAngle", "最大角度");
  AssetFileListParameter Resources = Optional("Resources", "アニメーションの再生に必要なリソース一覧");

  void PreExecute() override {
    // The prefix goes into the resource name alone: Src "a" loads "RScene/a", but the fallback id
    // is still "a".
    Engine().Resource().Register(ResourceId = "RScene/" + Src.GetValue());
    // Further files that the animation needs, registered together with it so that they are loaded
    // beforehand.
    for (const AssetFile& file : Resources.GetValue())
      Engine().Resource().Register(file.AssetName, file.AssetBundleName);
  }
  void Execute() override {
    // The values are picked anew at each Execute. The two scales are picked separately, so the
    // proportions of the skeleton can change.
    PlayAt(LoadedData(), {{Between(MinX, MaxX), Between(MinY, MaxY), 0},
                          {Between(MinSx, MaxSx), Between(MinSy, MaxSy), 1},
                          Between(MinAngle, MaxAngle)});
  }
};

// From the word that a script writes to the animation's name in the shared sign skeleton. Words
// must match exactly: "驚き、気づき" and "驚き" are two different signs.
const std::map<std::string, std::string> signAnimations{{"ガヤガヤ", "gaya01"},
                                                        {"ガサッ", "gasa01"},
                                                        {"ピピピ/着信", "000003"},
                                                        {"疑問", "000004"},
                                                        {"ごきげん", "000005"},
                                                        {"楽しい", "000006"},
                                                        {"汗/動揺", "000007"},
                                                        {"げんなり", "000008"},
                                                        {"驚き、気づき", "000009"},
                                                        {"驚き", "000010"},
                                                        {"怒り", "000011"},
                                                        {"悲しい/ショック", "000012"},
                                                        {"気づき/ひらめき", "000013"},
                                                        {"安堵", "000014"},
                                                        {"もじゃもじゃ", "000015"},
                                                        {"睡眠", "000016"},
                                                        {"痛い", "000017"},
                                                        {"点々", "000018"},
                                                        {"ゴゴゴゴゴ", "000019"},
                                                        {"ドカッバキッ", "000020"}};

// Plays a sign, by the face of an actor if Id names one that has a face, and otherwise at the
// given place.
struct SpineOnomatopoeiaCommand : Placed<SkeletonCommand> {
  StringParameter AnimationId = Optional("AnimationId", "識別するためのID", "アニメーションの名前");
  StringParameter Id = Optional("Id", "表示対象の3Dモデルの識別ID");

  void PreExecute() override {
    // The signs share one skeleton, so the resource does not depend on AnimationName.
    Engine().Resource().Register(ResourceId = "Spine/Onomatopoeia/episode_manpu01_SkeletonData");
  }
  void Execute() override {
    auto sign = signAnimations.find(AnimationName.GetValue());
    // An unknown word ends the command before anything is played.
    if (sign == signAnimations.end()) return engine::Log::Error("There is no such sign: " + AnimationName.GetValue());
    // Runs when the skeleton appears, after the delay, so it finds the face where it is then. The
    // parameters are copied in, and mutable allows the copy of the place to be shifted.
    auto placing = [&episode = Engine(), place = Place(), id = Id.GetValue(),
                    isUi = Layer.GetValue() == SpineManager::TargetLayer::Ui](engine::RectTransform& layer) mutable {
      auto* actor = episode.Actor().GetActor(id);
      auto face = actor && actor->HumanoidPuppetScript ? actor->HumanoidPuppetScript->GetFacialSet() : nullptr;
      // Without an id, an actor, a puppet or a face, the script's X and Y are the position itself.
      if (!face) return place;
      CameraManager& cameras = episode.Camera();
      // The face goes from the 3D world to the screen, then from the screen into the layer's
      // rectangle. The second step needs the camera belonging to the layer, or the sign would land
      // beside the face.
      engine::Vec3 seen = cameras.Camera3D()->WorldToScreen(face->Transform()->Position());
      // X and Y now count from the face: with the face at 120, 300 and X 10, Y 20 the sign lies at
      // 130, 320 with z -50. If the point cannot be converted, the place stays unshifted.
      if (auto at = layer.ScreenToLocal({seen.x, seen.y}, isUi ? cameras.UiCamera() : cameras.Camera2D()))
        place.Position += {at->x, at->y, -50};
      return place;
    };
    // The fallback id is the animation's name, so "疑問" plays as "000004" and the same sign again
    // replaces the first. A sign that does not loop holds the script unless Wait says otherwise,
    // and goes when it ends.
    Play(AnimationId.GetValue(sign->second), LoadedData(), {.AnimationName = sign->second, .Loop = Loop.GetValue()},
         /*isDeleted=*/true, /*waits=*/true, placing);
  }
};

// Src is the resource and the id at once, so showing the same face again reuses its graphic and
// changes the skin.
struct FaceImageCommand : EpisodeCommand {
  StringParameter Src = Required("Src", "読み込む画像"), SkinName = Required("SkinName", "スキンの名前");

  void PreExecute() override { Engine().Resource().Register(Src.GetValue()); }
  void Execute() override {
    auto data = SkeletonIn<engine::SkeletonGraphic2D>(Engine(), Src.GetValue());
    if (data) Engine().Spine().ShowFaceSpine(Src.GetValue(), data, SkinName.GetValue());
  }
};

struct FaceImageRemoveCommand : EpisodeCommand {
  void Execute() override { Engine().Spine().HideFaceSpine(); }
};

// The target is a whole placement: a command that gives X alone also brings Y, scale and angle to
// their defaults. To keep a scale of 2, the script has to repeat it.
struct SpineMoveCommand : Placed<EpisodeCommand> {
  StringParameter Id = Required("Id", "識別するためのID");
  FloatParameter Duration = Optional("Duration", "時間", "0");
  EnumParameter<EaseType> Ease = Optional("EaseType", "イージング", "Linear");

  void Execute() override { Engine().Spine().Move(Id.GetValue(), Duration.GetValue(), Place(), Ease.GetValue()); }
};

// Ties the command names to the types above; a new command needs an entry here as well as its
// type.
const EpisodeCommands spinePlayCommands({
    CommandInfo::Of<FaceImageCommand>("image", "faceimage", "フェイス画像の表示"),
    CommandInfo::Of<FaceImageRemoveCommand>("image", "faceremove", "フェイス画像の削除"),
    CommandInfo::Of<SpineMoveCommand>("spine", "spinemove", "spineを動かす"),
    CommandInfo::Of<SpineOnomatopoeiaCommand>("spine", "spineonomatopoeia", "漫符・オノマトペの再生"),
    CommandInfo::Of<SpinePlayCommand>("spine", "spineplay", "Spineの生成"),
    CommandInfo::Of<SpinePlayRandomCommand>("spine", "spineplayrandom", "Spineアニメーションのランダム再生"),
});

}  // namespace

}  // namespace Corvane::EpisodeEngine

/*
 * Gives episode scripts their commands for skeletons that the SpineManager already holds, and for
 * the sounds and effects that their animation events set off. A command reads its parameters in
 * Execute and hands the values to the manager, which looks the skeleton up by id. Commands that
 * need files register them in PreExecute and keep the names in a field, so PreExecute has to come
 * before Execute. The table at the end ties the command names to the types.
 */
#include "engine/render/Screen.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/core/define/Ui.h"
#include "game/episode/commands/FileParameters.h"
#include "game/episode/commands/Scattered.h"
#include "game/episode/managers/EpisodeEffectManager.h"
#include "game/episode/managers/ResourceManager.h"
#include "game/episode/spine/SpineManager.h"

namespace Corvane::EpisodeEngine {
namespace {

struct SpineCommand : EpisodeCommand {
  StringParameter Id = Required("Id", "識別するためのID");
};

// One type serves three script commands: the table passes the skeleton's method as a member
// pointer. The methods must share the signature of AddSkin, from which Operation is taken.
struct SkinCommand : SpineCommand {
  using Operation = decltype(&UiSkeletonAnimation::AddSkin);
  // Changing a skin may leave the name out and then means "default"; adding and removing must name
  // one. The test reads the argument and not Apply, because SkinName is declared first and so is
  // initialised before Apply.
  SkinCommand(Operation operation, const char* description)
      : SkinName(operation == &UiSkeletonAnimation::ChangeSkin ? Optional("SkinName", description, "default")
                                                               : Required("SkinName", description)),
        Apply(operation) {}

  void Execute() override {
    // SkeletonOf gives none for an unknown id and also while the play is still in its delay; the
    // skin is then left as it is.
    if (auto skeleton = Engine().Spine().SkeletonOf(Id.GetValue())) ((*skeleton).*Apply)(SkinName.GetValue("default"));
  }

  StringParameter SkinName;
  Operation Apply;
};

struct SpineChangeMaterialCommand : SpineCommand {
  ColorParameter TintColor = Optional("TintColor", "TintColor(16進数カラーコード)", "#FFFFFFFF");
  ColorParameter BlackPoint = Optional("BlackPoint", "BlackPoint(16進数カラーコード)", "#00000000");
  FloatParameter Duration = Optional("Duration", "アニメーションにかける時間", "0");
  EnumParameter<EaseType> Ease = Optional("EaseType", "イージング", "Linear");

  void Execute() override {
    Engine().Spine().ChangeMaterial(Id.GetValue(), TintColor.GetValue(engine::Color::White()),
                                    BlackPoint.GetValue(engine::Color::Black()), Duration.GetValue(), Ease.GetValue());
  }
};

struct SpineMosaicCommand : SpineCommand {
  FloatParameter PixelSize = Required("PixelSize", "モザイクパラメータ");

  void Execute() override {
    // Fits the mosaic to the screen, by width in portrait and by height otherwise. On a screen
    // twice as wide as CorvaneWidth in portrait, a PixelSize of 10 is passed on as 20. The cast to
    // float keeps the fraction of the ratio.
    float scale = CorvaneTransformUtility::IsPortrait() ? float(engine::Screen::Width()) / Define::Ui::CorvaneWidth
                                                        : float(engine::Screen::Height()) / Define::Ui::CorvaneHeight;
    Engine().Spine().Mosaic(Id.GetValue(), PixelSize.GetValue() * scale);
  }
};

struct SpinePlayAnimationCommand : SpineCommand {
  StringParameter AnimationName = Required("AnimationName", "再生するアニメーションの名前");
  FloatParameter Track = Optional("Track", "再生するtrack番号", "0");
  FloatParameter Alpha = Optional("Alpha", "アニメーションのAlpha値", "1");
  FloatParameter AlphaDuration = Optional("AlphaDuration", "アニメーションのAlpha値の切り替え時間", "0");
  FloatParameter TimeScale = Optional("TimeScale", "アニメーションのTimeScale値", "1");
  FloatParameter TimeScaleDuration = Optional("TimeScaleDuration", "アニメーションのTimeScale値の切り替え時間", "0");
  FloatParameter Delay = Optional("Delay", "再生前の遅延時間", "0");
  BoolParameter Loop = Optional("Loop", "ループ再生するかどうか", "true");

  void Execute() override {
    SpineManager::Playing playing{AnimationName.GetValue(), Alpha.GetValue(1), TimeScale.GetValue(1), Delay.GetValue(),
                                  Loop.GetValue(true)};
    // During a skip a play that does not loop is dropped whole, with its alpha and time scale
    // changes. A loop is still started, since it goes on after the skip.
    if (Engine().IsSkip && !playing.Loop) return;
    Engine().Spine().PlayAnimation(Id.GetValue(), WholeOf(Track), playing, AlphaDuration.GetValue(),
                                   TimeScaleDuration.GetValue());
  }
};

// Empties one track and leaves the skeleton in place, whereas SpineStopCommand removes the
// skeleton itself.
struct SpineStopAnimationCommand : SpineCommand {
  FloatParameter Track = Optional("Track", "停止するtrack番号", "0");

  void Execute() override { Engine().Spine().StopAnimation(Id.GetValue(), WholeOf(Track)); }
};

// Does not derive from SpineCommand, because the Id there is required and leaving it out here
// means every skeleton.
struct SpineStopCommand : EpisodeCommand {
  StringParameter Id = Optional("Id", "対象のID(省略した場合は全てのSpineアニメーション)");

  void Execute() override { Id.HasValue() ? Engine().Spine().Stop(Id.GetValue()) : Engine().Spine().StopAll(); }
};

struct EventCommand : EpisodeCommand {
  StringParameter SpineId = Required("SpineId", "対象のSpineアニメーションID");
  StringParameter EventName = Required("EventName", "対象のイベント名");
};

struct SpineEventSoundSettingCommand : EventCommand {
  SoundFileListParameter Voice = Optional("Voice", "再生するボイス"), Se = Optional("Se", "再生するSE");
  FloatParameter Interval = Optional("Interval", "ボイスのインターバル", "0");
  FloatParameter SeInterval = Optional("SeInterval", "SEのインターバル", "ボイスのインターバル");

  void PreExecute() override {
    // The list is stored in the field and the loop runs over the field, so Execute uses the same
    // files whose sheets were registered here.
    for (const SoundFile& voice : VoiceFiles = Voice.GetValue())
      Engine().Resource().RegisterVoiceSheet(voice.CueSheetName, false);
    for (const SoundFile& se : SeFiles = Se.GetValue()) Engine().Resource().RegisterSheet(se.CueSheetName);
  }
  void Execute() override {
    int interval = WholeOf(Interval);
    // Replaces what was bound to the event name before, counters included. SeInterval falls back
    // to the voice's: with Interval 3 and no SeInterval both wait 3 events, while a SeInterval of
    // 1 gives 3 and 1.
    Engine().Spine().AddEventSound(
        EventName.GetValue(),
        {{VoiceFiles, interval}, {SeFiles, SeInterval.HasValue() ? WholeOf(SeInterval) : interval}});
  }

  std::vector<SoundFile> VoiceFiles, SeFiles;
};

// Src, Id, Min and Max come from Scattered. SpineId names the skeleton at which the effect is
// shown; the binding itself goes by the event name, whichever skeleton raises it.
struct SpineEventEffectSettingCommand : Scattered<EventCommand> {
  void PreExecute() override { Engine().Resource().Register(EffectName = Src.GetValue()); }
  void Execute() override {
    auto effect = Engine().Resource().GetAsset<engine::SceneObject>(EffectName);
    // Without the asset nothing is bound, and an earlier binding of the same event stays in force.
    // The id of the effect falls back to the name of its asset.
    if (effect)
      Engine().Spine().AddEventEffect(EventName.GetValue(),
                                      {SpineId.GetValue(), Id.GetValue(EffectName), effect, Min(), Max()});
  }

  std::string EffectName;
};

// The manager's method is a template argument, so the two removals below are distinct types that
// share this body. An empty event name clears the bindings of all events.
template <auto Remove>
struct EventRemoveCommand : EpisodeCommand {
  StringParameter EventName = Optional("EventName", "対象のイベント名");

  void Execute() override { (Engine().Spine().*Remove)(EventName.GetValue()); }
};
struct SpineEventEffectRemoveCommand : EventRemoveCommand<&SpineManager::RemoveEventEffect> {};
struct SpineEventSoundRemoveCommand : EventRemoveCommand<&SpineManager::RemoveEventSound> {};

struct EffectPlayFollowBoneCommand : EpisodeCommand {
  StringParameter Src = Required("Src", "再生するエフェクト");
  StringParameter SpineId = Required("SpineId", "追従対象のアニメーションID");
  StringParameter BoneName = Required("BoneName", "追従対象のboneの名前");
  StringParameter Id = Optional("Id", "識別するためのID");
  FloatParameter Delay = Optional("Delay", "再生前の遅延時間");  // without effect

  // The prefixed name is both the resource and the fallback id: Src "spark" without an Id plays
  // under "Effect/spark", not "spark".
  void PreExecute() override { Engine().Resource().Register(EffectName = "Effect/" + Src.GetValue()); }
  void Execute() override {
    auto effect = Engine().Resource().GetAsset<engine::SceneObject>(EffectName);
    auto skeleton = Engine().Spine().SkeletonOf(SpineId.GetValue());
    // Both must be there: the effect hangs on a bone of the skeleton, which does not exist until
    // the delay of its own play is over.
    if (effect && skeleton)
      Engine().Effect().PlayEffectFollow(Id.GetValue(EffectName), effect, skeleton->Target(), BoneName.GetValue());
  }

  std::string EffectName;
};

// The three skin entries share the type SkinCommand, so Called gives each of them a name of its
// own.
const EpisodeCommands spineCommands({
    CommandInfo::Of<EffectPlayFollowBoneCommand>("effect", "effectplayfollow", "bone追従エフェクトの再生"),
    CommandInfo::Of<SkinCommand>("spine", "spineaddskin", "spineアニメーションのスキンを追加",
                                 &UiSkeletonAnimation::AddSkin, "追加するスキンの名前")
        .Called("SpineAddSkinCommand"),
    CommandInfo::Of<SkinCommand>("spine", "spinechangeskin", "Spineアニメーションのスキンを変更",
                                 &UiSkeletonAnimation::ChangeSkin, "変更するスキンの名前")
        .Called("SpineChangeSkinCommand"),
    CommandInfo::Of<SkinCommand>("spine", "spineremoveskin", "Spineアニメーションのスキンを削除",
                                 &UiSkeletonAnimation::RemoveSkin, "削除するスキンの名前")
        .Called("SpineRemoveSkinCommand"),
    CommandInfo::Of<SpineChangeMaterialCommand>("spine", "spinechangematerial", "Spineのmaterial変更"),
    CommandInfo::Of<SpineEventEffectRemoveCommand>("spine", "spineeveneffectremove",
                                                   "Spineイベントのエフェクト設定削除"),
    CommandInfo::Of<SpineEventEffectSettingCommand>("spine", "spineeventeffect", "Spineイベントのエフェクト設定"),
    CommandInfo::Of<SpineEventSoundRemoveCommand>("spine", "spineevensoundremove", "Spineイベントのサウンド設定削除"),
    CommandInfo::Of<SpineEventSoundSettingCommand>("spine", "spineeventsound", "Spineイベントのサウンド設定"),
    CommandInfo::Of<SpineMosaicCommand>("spine", "spinemosaic", "モザイクパラメータを指定する"),
    CommandInfo::Of<SpinePlayAnimationCommand>("spine", "spineplayanimation", "Spineのアニメーション再生"),
    CommandInfo::Of<SpineStopAnimationCommand>("spine", "spinestopanimation", "Spineのアニメーション停止"),
    CommandInfo::Of<SpineStopCommand>("spine", "spinestop", "Spineの削除"),
});

}  // namespace

}  // namespace Corvane::EpisodeEngine

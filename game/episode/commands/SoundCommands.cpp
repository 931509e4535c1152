/*
 * Turns script commands of the "sound" group into calls on the game's SoundManager and the
 * episode's own sound manager, and lists them in one table. Commands that play sounds register
 * their sheets in PreExecute, so that has to run before Execute, which finds the names already
 * stored. They share one path, apart from the loops: an optional delay, the Start of the concrete
 * command, then volume and fade-in. Commands that fade share a flag between the fade's callback
 * and the routine that waits for it.
 */
#include "game/audio/SoundGroup.h"
#include "game/audio/SoundLoader.h"
#include "game/audio/SoundManager.h"
#include "game/episode/commands/EpisodeCommand.h"
#include "game/episode/commands/FileParameters.h"
#include "game/episode/managers/EpisodeSoundManager.h"
#include "game/episode/managers/ResourceManager.h"
#include "game/framework/Common.h"

namespace Corvane::EpisodeEngine {
namespace {

using Corvane::Framework::ISoundPlayer;

constexpr const char* WaitsForFadeText = "フェードの終了を待機するかどうか";

// Starts a cue after a delay, at a volume and with a fade.
struct PlaySoundCommand : EpisodeCommand {
  StringParameter CueSheetName = Required("CueSheetName", "ファイル名");
  FloatParameter Volume = Optional("Volume", "再生時の音量(0.0〜1.0)", "1");
  FloatParameter FadeTime = Optional("FadeTime", "フェードイン時間[秒]", "0");
  FloatParameter Delay = Optional("Delay", "再生前の遅延時間[秒]", "0");

  virtual engine::Ref<ISoundPlayer> Start() = 0;
  // Stores the name as well as registering it, because Start and the loading checks read Sheet and
  // not the parameter. An override must fill Sheet too.
  void PreExecute() override { Engine().Resource().RegisterSheet(Sheet = CueSheetName.GetValue()); }
  // Checked once, before the delay: with IsSkip set no routine is made and the sound is left out.
  void Execute() override {
    if (!Engine().IsSkip) ExecutionRoutine = Play(Engine(), *this);
  }
  static engine::Routine Play(EpisodeEngine&, PlaySoundCommand& sound) {
    if (float delay = sound.Delay.GetValue(); delay > 0) co_await engine::Seconds(delay);
    sound.StartAndFade();
  }
  // Gives the started player, or none when Start had nothing to give, so a caller must test it.
  // Volume is set before the fade-in begins.
  engine::Ref<ISoundPlayer> StartAndFade() {
    engine::Ref<ISoundPlayer> player = Start();
    if (!player) return {};
    player->SetVolume(Volume.GetValue(1));
    if (float seconds = SecondsOf(FadeTime); seconds > 0) player->FadeIn(seconds);
    return player;
  }

  std::string Sheet;
};

struct BgmPlayCommand : PlaySoundCommand {
  BoolParameter Wait = Optional("Wait", WaitsForFadeText, "false");

  engine::Ref<ISoundPlayer> Start() override {
    engine::Ref<ISoundPlayer> player = Common::Sound().Bgm().Play(Sheet);
    if (!player) engine::Log::Error("チャンネルが未開放です(ファイル名：" + Sheet + ")");
    return player;
  }
  // Replaces the base's Execute and does not look at IsSkip, so music is started during a skip as
  // well.
  void Execute() override { ExecutionRoutine = PlayMusic(Engine(), *this); }
  static engine::Routine PlayMusic(EpisodeEngine&, BgmPlayCommand& music) {
    if (float delay = music.SecondsOf(music.Delay); delay > 0) co_await engine::Seconds(delay);
    // Loading that goes on during the delay counts towards it: with a delay of 2 seconds and a
    // sheet that is ready 3 seconds after the start, the music begins after about 3 seconds, not
    // 5.
    SoundLoader& loader = Common::Sound().Loader();
    while (loader.IsLoading(music.Sheet) && !loader.HasFailed(music.Sheet)) co_await engine::NextFrame();
    // Reached when loading has ended, has failed or was not under way at all; just a complete
    // sheet goes on to play.
    if (!loader.IsComplete(music.Sheet)) co_return engine::Log::Error("The music is not loaded: " + music.Sheet);
    engine::Ref<ISoundPlayer> player = music.StartAndFade();
    while (music.Wait.GetValue() && player && player->IsFading()) co_await engine::NextFrame();
  }
};

struct SePlayCommand : PlaySoundCommand {
  BoolParameter Loop = Optional("Loop", "ループ再生するかどうか", "false");

  engine::Ref<ISoundPlayer> Start() override { return Common::Sound().Se().Play(Sheet, Loop.GetValue()); }
};

struct VoicePlayCommand : PlaySoundCommand {
  StringParameter CueName = Optional("CueName", "再生するSE(キュー名)");

  void PreExecute() override { Engine().Resource().RegisterVoiceSheet(Sheet = CueSheetName.GetValue()); }
  engine::Ref<ISoundPlayer> Start() override {
    // Without CueName the cue is taken to have the sheet's name: sheet "a" alone plays cue "a" of
    // sheet "a".
    engine::Ref<ISoundPlayer> player = Common::Sound().PlayLoadedVoice(Sheet, CueName.GetValue(Sheet));
    // EpisodeSoundManager::OnUpdate looks for this category and silences the loop and skeleton
    // voices while it plays; a voice without it would not do that.
    if (player) player->SetCategory(Engine().Sound().CategoryEpisodeMessageVoice);
    return player;
  }
};

// Fades one cue of a group, or all.
struct FadeSoundCommand : EpisodeCommand {
  StringParameter CueName = Optional("CueName", "ファイル名(省略した場合は全て)");
  BoolParameter Wait = Optional("Wait", WaitsForFadeText, "false");

  // To be called at the fade's end; the script waits for that if it says so, but no longer than the fade should take.
  engine::Callback Awaited(float seconds, engine::Action atEnd = {}) {
    // Shared, because the callback and the waiting routine each hold it and either may be the last
    // to let go.
    auto isOver = std::make_shared<bool>(false);
    if (Wait.GetValue()) ExecutionRoutine = WaitForFade(Engine(), isOver, seconds);
    return {Engine(), [=] {
              *isOver = true;
              if (atEnd) atEnd();
            }};
  }
  static engine::Routine WaitForFade(EpisodeEngine&, std::shared_ptr<bool> isOver, float seconds) {
    constexpr float spare = 0.5f;  // a fade that is overtaken by a stop never calls back
    // For a fade of 2 seconds the wait gives up after 2.5, so the script goes on even if the
    // callback does not come.
    double latest = engine::Time::Now() + seconds + spare;
    while (!*isOver && engine::Time::Now() < latest) co_await engine::NextFrame();
  }
};

struct StopSoundCommand : FadeSoundCommand {
  using Group = SoundGroup& (SoundManager::*)();
  explicit StopSoundCommand(Group group) : GroupOf(group) {}

  FloatParameter FadeTime = Optional("FadeTime", "指定の時間(秒)フェードアウトしながら停止する", "0");

  void Execute() override {
    // The pointer to member picks the group, so one class serves both BGM and SE. The lambdas
    // below copy this handle, since they run after Execute has returned.
    engine::Ref<SoundGroup> group = (Common::Sound().*GroupOf)();
    float seconds = SecondsOf(FadeTime);
    if (seconds <= 0) return CueName.HasValue() ? group->Stop(CueName.GetValue()) : group->StopAll();
    if (!CueName.HasValue()) return group->FadeOutAll(seconds, Awaited(seconds, [group] { group->StopAll(); }));
    // Awaited is called just for a player that was found; otherwise the script would wait for a
    // fade that does not begin. The end stops that very player, not whatever bears the name by
    // then.
    if (auto player = group->FindPlayer(CueName.GetValue()))
      player->FadeOut(seconds, Awaited(seconds, [=] { group->Stop(player); }));
  }

  Group GroupOf;
};

struct BgmFadeCommand : FadeSoundCommand {
  FloatParameter Volume = Optional("Volume", "フェード後の音量(0.0〜1.0)", "0.5");
  FloatParameter Time = Optional("Time", "フェードする時間(秒)", "1");

  void Execute() override {
    SoundGroup& group = Common::Sound().Bgm();
    float seconds = SecondsOf(Time, 1), volume = Volume.GetValue(0.5f);
    if (seconds <= 0) return;
    if (!CueName.HasValue()) return group.FadeAll(seconds, volume, Awaited(seconds));
    if (auto player = group.FindPlayer(CueName.GetValue())) player->Fade(seconds, volume, Awaited(seconds));
  }
};

struct VoiceLoadCommand : EpisodeCommand {
  StringParameter CueSheetName = Required("CueSheetName", "キューシート名");

  void PreExecute() override { Engine().Resource().RegisterVoiceSheet(CueSheetName.GetValue()); }
};

struct VoiceStopCommand : EpisodeCommand {
  StringParameter CueSheetName = Required("CueSheetName", "キューシート名");
  StringParameter CueName = Optional("CueName", "対象のキュー名(省略した場合は全てのVOICE)");

  void Execute() override {
    SoundGroup& voices = Common::Sound().Voice();
    CueName.HasValue() ? voices.Stop(CueSheetName.GetValue(), CueName.GetValue()) : voices.StopAll();
  }
};

struct SoundLoopStartCommand : EpisodeCommand {
  StringParameter Id = Required("Id", "識別ID");
  SoundFileListParameter Voice = Optional("Voice", "再生するボイス"), Se = Optional("Se", "再生するSE");
  FloatParameter Interval = Optional("Interval", "インターバル時間", "2");

  void PreExecute() override {
    VoiceFiles = Voice.GetValue();
    SeFiles = Se.GetValue();
    for (const SoundFile& voice : VoiceFiles) Engine().Resource().RegisterVoiceSheet(voice.CueSheetName, false);
    for (const SoundFile& se : SeFiles) Engine().Resource().RegisterSheet(se.CueSheetName);
  }
  // The lists go over by value, so the command keeps its own and can run again.
  void Execute() override { Engine().Sound().StartLoopSound(Id.GetValue(), VoiceFiles, SeFiles, Interval.GetValue(2)); }

  std::vector<SoundFile> VoiceFiles, SeFiles;
};

struct SoundLoopStopCommand : EpisodeCommand {
  StringParameter Id = Optional("Id", "ID(省略した場合は全て)");

  // An empty id, as from a script that leaves Id out, ends all loops.
  void Execute() override { Engine().Sound().StopLoopSound(Id.GetValue()); }
};

// Scripts may say it; the volumes are the player's.
struct MasterVolumeCommand : EpisodeCommand {
  FloatParameter BgmVolume = Optional("BgmVolume", "BGMの音量(0.0〜1.0)", "現在値");
  FloatParameter SeVolume = Optional("SeVolume", "SEの音量(0.0〜1.0)", "現在値");
  FloatParameter VoiceVolume = Optional("VoiceVolume", "Voiceの音量(0.0〜1.0)", "現在値");
};

// StopSoundCommand stands here twice, told apart by the group it is given; Called sets a name for
// each, as the type alone would give both the same.
const EpisodeCommands soundCommands({
    CommandInfo::Of<BgmFadeCommand>("sound", "bgmfade", "BGMのフェード"),
    CommandInfo::Of<BgmPlayCommand>("sound", "bgmplay", "BGMの再生"),
    CommandInfo::Of<StopSoundCommand>("sound", "bgmstop", "BGMの停止", &SoundManager::Bgm).Called("BgmStopCommand"),
    CommandInfo::Of<MasterVolumeCommand>("sound", "mastervolume", "音量の設定"),
    CommandInfo::Of<SePlayCommand>("sound", "seplay", "SEの再生"),
    CommandInfo::Of<StopSoundCommand>("sound", "sestop", "SEの停止", &SoundManager::Se).Called("SeStopCommand"),
    CommandInfo::Of<SoundLoopStartCommand>("sound", "soundloopstart", "サウンドのループ再生開始"),
    CommandInfo::Of<SoundLoopStopCommand>("sound", "soundloopstop", "サウンドのループ再生停止"),
    CommandInfo::Of<VoiceLoadCommand>("sound", "voiceload", "Voiceの読み込み"),
    CommandInfo::Of<VoicePlayCommand>("sound", "voiceplay", "Voiceの再生"),
    CommandInfo::Of<VoiceStopCommand>("sound", "voicestop", "Voiceの停止"),
});

}  // namespace

}  // namespace Corvane::EpisodeEngine

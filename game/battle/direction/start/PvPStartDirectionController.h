/*
 * Declares the controller of the arena's face-off, which is driven in a fixed order: the setters
 * and LoadPuppet, then Play once its stream has given its value, then the finished stream. Stop
 * also leads to that stream, so a caller can wait for one signal in either case.
 */
#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/net/records/Kinds.h"
#include "game/puppet/assets/PuppetRenderCamera.h"
#include "game/widgets/fwd.h"

class PuppetViewer;
namespace CorvaneServer {
// Enough to pass the kind by value in these signatures. Code that names a value, such as Npc,
// needs the full definition.
enum class SabbathUserKind;
}

// The face-off before an arena battle. The player is at the left.
class PvPStartDirectionController : public ControllerBase {
public:
  using UserKind = CorvaneServer::SabbathUserKind;

  // What is needed to load one side's puppet.
  struct Leader {
    CorvaneServer::CharacterKind Character = CorvaneServer::CharacterKind::Iroha;
    std::string Costume;
    int Arousal = 0;
  };

  // Filled by OnInitialization from the two transforms below and read by LoadPuppet, so another
  // view must be set between the two.
  PuppetRenderCamera::CameraPosition LeftCameraSetting, RightCameraSetting;

  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;

  PvPStartDirectionController& SetScore(int leftScore, int rightScore, UserKind rightUserKind);
  PvPStartDirectionController& SetAka(const std::string& leftAka, const std::string& rightAka, UserKind rightUserKind);
  PvPStartDirectionController& SetUserName(const std::string& leftUserName, const std::string& rightUserName,
                                           UserKind rightUserKind);
  PvPStartDirectionController& SetUserIcon(const std::string& leftUserIcon, const std::string& rightUserIcon);
  PvPStartDirectionController& SetRankIcon(const std::string& leftRankIcon, const std::string& rightRankIcon);
  // One value when both stand; then Play.
  engine::Stream<> LoadPuppet(const Leader& left, const Leader& right);
  void Play();
  void Stop();
  engine::Stream<> OnFinishedAsObserverable() const { return _onFinishedSubject; }

private:
  void Finish();

  engine::Ref<engine::SceneObject> _directionObject;
  engine::Ref<engine::Director> _director;
  engine::Ref<PuppetViewer> _leftPuppetViewer, _rightPuppetViewer;
  engine::Ref<engine::Transform> _leftCameraSetting, _rightCameraSetting;
  engine::Ref<engine::RichText> _leftScoreText, _rigthScoreText;
  engine::Ref<engine::Label> _leftAkaText, _rightAkaText, _leftUserNameText, _rightUserNameText;
  engine::Ref<ImageLoader> _leftUserIcon, _rightUserIcon, _leftRankIcon, _rightRankIcon;
  engine::Ref<engine::Button> _speedUpButton;
  // Time scale while sped up, an absolute value: at 3 a timeline of 6 s that follows scaled time
  // takes 2 s.
  float _speedUptimeScale = 3;
  // Whether the end also clears both viewers and unloads their world.
  bool _unloadViewWorldAfterPlay = true;
  // _stopped ties the director's stop to Finish until OnClose; _closing holds the hiding due one
  // frame after the end, which a new LoadPuppet cancels.
  engine::SubscriptionSlot _stopped, _closing;
  engine::Subject<> _onFinishedSubject;
  FIELDS_ON(ControllerBase, _directionObject, _director, _leftPuppetViewer, _rightPuppetViewer, _leftCameraSetting,
            _rightCameraSetting, _leftScoreText, _rigthScoreText, _leftAkaText, _rightAkaText, _leftUserNameText,
            _rightUserNameText, _leftUserIcon, _rightUserIcon, _leftRankIcon, _rightRankIcon, _speedUpButton,
            _speedUptimeScale, _unloadViewWorldAfterPlay)
};

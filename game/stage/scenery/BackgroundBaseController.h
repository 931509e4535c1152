#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/stage/scenery/Stage.h"

// Owns the stage of a screen: loads its preset, builds it and sends it events.
class BackgroundBaseController : public ControllerBase {
public:
  BackgroundBaseController();
  ~BackgroundBaseController() override;

  using ControllerBase::Close;
  using ControllerBase::Hide;
  using ControllerBase::Show;
  void Initialization() override;
  void Show() override;
  void Hide() override;
  void Close() override;
  void NotifyChangeSpeed(float speed) override { ChangeSpeed(speed); }
  void OnRemove() override;

  bool IsLoading() const { return _isLoading; }
  bool IsValid() const { return _stage && _stage->IsValid(); }
  bool IsEmpty() const { return !_stage || _stage->IsEmpty(); }
  bool IsError() const { return _stage && _stage->IsError(); }
  engine::Ref<engine::Transform> StageTransform() const { return _stage->Transform(); }

  // In place of the present stage. Nothing while another load runs.
  BackgroundBaseController& Load(const std::string& fileName);
  void Unload();
  void ChangeSpeed(float speed);
  // Dropped while the stage is not valid.
  template <class T>
  void SendEvent(T&& param) {
    if (_stage) _stage->Send<std::remove_reference_t<T>>(param);
  }

protected:
  virtual void LoadStart() {}
  // Unload has come between.
  virtual void LoadCancel() {}
  // Also when it has failed: the stage is empty then.
  virtual void LoadEnd() {}

  // Presets are downloads unless a subclass puts another here.
  std::unique_ptr<BackgroundCore3d::IStageLoader> _loader;

private:
  void EndLoad();

  engine::Ref<BackgroundCore3d::Stage> _stage;
  engine::Run _load;
  bool _isLoading = false;  // until the build has ended
  FIELDS_ON(ControllerBase)
};

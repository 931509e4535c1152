#pragma once
#include "game/framework/loading/LoadingDisposable.h"
#include "game/framework/window/WindowBase.h"

// A cover that stays as long as anybody needs it.
class LoadingWindow : public WindowBase {
public:
  struct Holder {
    engine::Ref<::LoadingScreen> LoadingScreen;
    FIELDS(LoadingScreen)
  };

  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

  // Needed until the returned object goes or End is called.
  LoadingDisposable Begin(const std::string& accumulationTag);
  void End(const std::string& accumulationTag);
  engine::Ref<::LoadingScreen> LoadingScreen();

private:
  Holder _holder;
  std::map<std::string, int> _accumulations;
  FIELDS_ON(WindowBase, _holder)
};

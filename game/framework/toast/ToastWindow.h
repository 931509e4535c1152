/*
 * A window for the toast screen, which its holder names.
 */
#pragma once
#include "game/framework/window/WindowBase.h"

class ToastWindow : public WindowBase {
public:
  struct Holder {
    engine::Ref<::ToastScreen> ToastScreen;
    FIELDS(ToastScreen)
  };

  using WindowBase::Show;
  void Initialization() override;
  void Show() override;
  /* The function has the name of the class it returns, so the type needs the leading colons. */
  engine::Ref<::ToastScreen> ToastScreen();

private:
  Holder _holder;
  FIELDS_ON(WindowBase, _holder)
};

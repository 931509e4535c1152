/*
 * Supplies the default card and rune objects of a window by looking them up among its own
 * templates.
 */
#include "game/card/core/ICardWindow.h"

#include "game/card/core/CardController.h"
#include "game/card/core/CardData.h"
#include "game/card/core/ICardListData.h"
#include "game/framework/window/WindowBase.h"
#include "game/rune/IRuneListData.h"
#include "game/rune/RuneData.h"

// The implementing class must also derive from WindowBase; otherwise this reference cast throws
// std::bad_cast.
WindowBase& ICardWindow::Self() { return dynamic_cast<WindowBase&>(*this); }

engine::Ref<CardController> ICardWindow::CardController() { return Self().GetController<::CardController>(); }

engine::Ref<ICardListData> ICardWindow::CardListData() { return Self().GetData<CardData>(); }

engine::Ref<IRuneListData> ICardWindow::RuneListData() { return Self().GetData<RuneData>(); }

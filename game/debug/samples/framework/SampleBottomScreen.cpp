/*
 * Hands its single panel to the base's helper, which sets it up under this screen.
 */
#include "game/debug/samples/framework/SampleBottomScreen.h"

#include "game/debug/samples/framework/SampleBottomPanel.h"

REGISTER(SampleBottomScreen);

void SampleBottomScreen::OnInitialization() { SetParentAndRootAndInitializationUis(*this, {SampleBottomPanel}); }

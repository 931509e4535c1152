/*
 * Switches the drawer object off on creation, if one is assigned.
 */
#include "game/boot/NavigationDrawer.h"

REGISTER(NavigationDrawer);

void NavigationDrawer::OnCreate() {
  if (_navigationDrawer) _navigationDrawer->SetActive(false);
}

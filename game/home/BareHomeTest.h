#pragma once

// For tests of other things, which enter the home scene without the boot: until the app shuts down, home is only a
// backdrop with the frame around it. It asks the server nothing and is ready at once.
void UseBareHome();

#pragma once

// Lets the fight begin that the server has sent, once the battle scene shows. When it accepted the fight, the
// player had logged in so often.
void f_BeginBattle(int logins);

#pragma once

// Lets the fight begin that the server has sent, once the battle scene shows.
void f_BeginBattle();

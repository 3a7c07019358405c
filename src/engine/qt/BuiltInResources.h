#pragma once

// Before anything asks Qt for a file of ours.
void openBuiltInResources();

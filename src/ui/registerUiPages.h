#pragma once

// Tells the page manager the classes of the pages in this folder.
void registerUiPages();

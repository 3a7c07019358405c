/*
 * Declares the one call that registers the boot pages and menu entries.
 */
#pragma once

void registerBootPages();

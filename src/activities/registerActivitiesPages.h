#pragma once

// Tells the page manager the classes of the pages in this folder, and the main menu its doors.
void registerActivitiesPages();

#pragma once

// Puts the files of a title's resource list for the current device into the documents folder, as
// its download would, but as links. Files that are there already stay. The downloader counts a
// title's files once, at start-up: install before that for a lobby that knows of it.
void installTitle(int gameId);

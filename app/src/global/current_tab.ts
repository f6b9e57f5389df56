/** The tab frame's selected tab: 0 home, 1 learn-decoration, 2 find-designer, 3 boards or designer centre, 4 mine. */
export const currentTab = { index: 0 };

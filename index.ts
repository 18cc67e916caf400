/*
 * Loads App and both guard modules, then registers App as root.
 */
import { registerRootComponent } from "expo";

import { App } from "@/core/app/App";
import "@/ui/lists/guardFlashList";
import "@/ui/lists/guardVirtualizedList";

registerRootComponent(App);

import { registerRootComponent } from "expo";

import { App } from "@/core/app/App";
import "@/ui/lists/guardFlashList";

registerRootComponent(App);

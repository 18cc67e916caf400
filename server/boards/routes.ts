import "./routes/keywords.ts";
import "./routes/lists.ts";
import "./routes/polls.ts";
import "./routes/pushService.ts";
import "./routes/typed.ts";

import "./routes/follows.ts";
import "./routes/honors.ts";
import "./routes/rankings.ts";

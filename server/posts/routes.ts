import "./routes/comments.ts";
import "./routes/list.ts";
import "./routes/market.ts";
import "./routes/post.ts";
import "./routes/usersPosts.ts";
import "./routes/write.ts";

import "./routes/locations.ts";
import "./routes/inquiries.ts";
import "./routes/profile.ts";
import "./routes/withdrawal.ts";
import "./routes/friends.ts";
import "./routes/keywordNotifications.ts";

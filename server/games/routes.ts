import "./routes/attendance.ts";
import "./routes/detail.ts";
import "./routes/schedule.ts";

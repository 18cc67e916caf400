import "./routes/locations.ts";
import "./routes/inquiries.ts";

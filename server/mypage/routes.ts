import "./routes/locations.ts";

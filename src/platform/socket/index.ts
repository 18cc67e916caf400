import { io } from "socket.io-client";

interface LiveSocket {
  /** "connect" comes with the first connection and with each one after a loss. */
  on<Payload>(event: string, listener: (payload: Payload) => void): void;
  emit(event: string, payload: object): void;
  close(): void;
}

/** A Socket.IO connection of its own; the same library serves phones and browsers. */
export function openSocket(address: string): LiveSocket {
  const socket = io(address, {
    path: "/socket.io",
    transports: ["websocket"],
    forceNew: true,
    reconnectionAttempts: 30,
    reconnectionDelay: 2000,
    reconnectionDelayMax: 2000,
    randomizationFactor: 0,
  });
  return {
    on: (event, listener) => void socket.on(event, listener),
    emit: (event, payload) => void socket.emit(event, payload),
    close: () => void socket.disconnect(),
  };
}

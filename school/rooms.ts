import type { Server as HttpServer } from 'node:http';
import { Server } from 'socket.io';

/** The server of the video rooms: it carries the messages by which those in a room connect with each other. */
export function openRooms(server: HttpServer) {
  const io = new Server(server);
  const nameOf = (meeting_id: unknown, institute_id: unknown) => JSON.stringify([`${meeting_id}`, `${institute_id}`]);

  /** Every room, and whose sockets are in it. */
  const memberships = () =>
    [...io.sockets.adapter.rooms]
      .filter(([name]) => name.startsWith('['))
      .map(([name, sockets]) => {
        const [room_id, institute_id] = JSON.parse(name);
        return { room_id, institute_id, userArray: [...sockets].map((socket_id) => ({ socket_id })) };
      });

  io.on('connection', (socket) => {
    socket.on('create or join', async (meeting_id, institute_id, userID) => {
      const name = nameOf(meeting_id, institute_id);
      await socket.join(name);
      const { size } = io.sockets.adapter.rooms.get(name)!;
      io.to(name).emit('user-joined', socket.id, size, meeting_id, institute_id, userID, memberships(), null, null);
    });
    socket.on('signal', (to, text) => void io.to(to).emit('signal', socket.id, text));
    socket.on('disconnecting', () => void socket.to([...socket.rooms]).emit('user-left', socket.id));
  });

  // Calls between two devices: the second member of a room hears of the first, and each hears what the other says.
  io.of('/demo').on('connection', (socket) => {
    socket.on('create or join', async (room) => {
      const first = !socket.nsp.adapter.rooms.get(`room ${room}`)?.size;
      await socket.join(`room ${room}`);
      socket.emit(first ? 'created' : 'joined');
    });
    socket.on('ready', (room) => void socket.to(`room ${room}`).emit('ready'));
    for (const event of ['offer', 'answer', 'candidate'])
      socket.on(event, (message) => void socket.to(`room ${message.room}`).emit(event, message));
  });

  return {
    /** Breaks every connection, as a network does that is gone for a moment. */
    lose: () => {
      for (const socket of io.sockets.sockets.values()) socket.conn.close();
    },
    stop: () => void io.close(),
  };
}

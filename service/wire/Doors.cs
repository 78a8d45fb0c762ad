namespace Wendlow.Server;

/// Lets in only so many calls of one caller at once, from the first byte to the last. Those outside take neither a thread nor memory.
sealed class Doors(int most)
{
    readonly Dictionary<string, Door> _doors = [];

    public async Task Enter(string caller, Func<Task> work, CancellationToken gone)
    {
        Door? door;
        lock (_doors)
        {
            if (!_doors.TryGetValue(caller, out door))
                _doors[caller] = door = new(new(most));
            door.Callers++;
        }
        try
        {
            await door.Room.WaitAsync(gone);
            try
            {
                await work();
            }
            finally
            {
                door.Room.Release();
            }
        }
        finally
        {
            lock (_doors)
                if (--door.Callers == 0)
                    _doors.Remove(caller);
        }
    }

    sealed record Door(SemaphoreSlim Room)
    {
        public int Callers { get; set; }
    }
}

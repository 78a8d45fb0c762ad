namespace Wendlow.Server;

/// Lets in only so many calls of one caller at once. Those outside take neither a thread nor memory for what they bring.
sealed class Doors(int most)
{
    readonly Dictionary<string, Door> _doors = [];

    public async Task<T> Enter<T>(string caller, Func<Task<T>> work, CancellationToken gone)
    {
        Door? door;
        lock (_doors)
        {
            if (!_doors.TryGetValue(caller, out door)) _doors[caller] = door = new(new(most));
            door.Callers++;
        }
        try
        {
            await door.Room.WaitAsync(gone);
            try
            {
                return await work();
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

namespace Wendlow.Server;

/// Connections that only read, as many as are asked for at once. Each sees what was stored last, and waits for nobody.
sealed class Readers(string file) : IDisposable
{
    readonly Stack<Database> _idle = [];
    bool _closed;

    public T Read<T>(Func<Database, T> read)
    {
        var reader = TakeIdle() ?? new(file, "PRAGMA query_only = ON");
        try
        {
            return read(reader);
        }
        finally
        {
            lock (_idle)
            {
                if (_closed)
                    reader.Dispose();
                else _idle.Push(reader);
            }
        }
    }

    public void Dispose()
    {
        lock (_idle)
        {
            _closed = true;
            while (_idle.TryPop(out var reader))
                reader.Dispose();
        }
    }

    Database? TakeIdle()
    {
        lock (_idle)
        {
            ObjectDisposedException.ThrowIf(_closed, this);
            return _idle.TryPop(out var reader) ? reader : null;
        }
    }
}

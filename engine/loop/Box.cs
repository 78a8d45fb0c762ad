namespace Engine;

/// The loop's place for a value that can be replaced. The last one is disposed with it.
sealed class Box<T>(T value) : IDisposable
{
    public T Value { get; set; } = value;

    public void Dispose() => (Value as IDisposable)?.Dispose();
}

namespace Engine;

/// Holds the value of a `PerLoop` or a `PerRun`, and disposes the last one when the loop or the run ends.
sealed class Box<T>(T value) : IDisposable
{
    public T Value { get; set; } = value;

    public void Dispose() => (Value as IDisposable)?.Dispose();
}

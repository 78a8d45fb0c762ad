namespace Wendlow;

/// A reply in the envelope of the content services. The game's own clients read it as a `ContentBackendResult`.
public sealed class ResponseData<T>
{
    public bool Success { get; set; }
    public int Code { get; set; }
    public T? Data { get; set; }
}

namespace Olvix;

/// Deletes the document that the request names.
public sealed class DeleteQuery
{
    public string? Type { get; set; }

    /// The player who asks for it.
    public string? UserId { get; set; }
}

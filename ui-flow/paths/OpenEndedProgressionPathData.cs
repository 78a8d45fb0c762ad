namespace Vistrel;

/// An open-ended path as it is stored.
public sealed class OpenEndedProgressionPathData
{
    public string Path { get; set; } = "";

    /// The completed leaves by id or place, in the order of their completion.
    public List<string> OpenEndedPaths { get; set; } = [];

    /// The places of the leaves that have data, and at the same positions their JSON texts.
    public List<int> ExtraDataKeys { get; set; } = [];
    public List<string> ExtraData { get; set; } = [];
}

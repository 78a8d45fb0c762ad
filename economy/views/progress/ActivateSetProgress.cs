namespace Tallymar;

/// Shows a node once the whole is reached, or only until then.
public sealed class ActivateSetProgress(Node? target, bool invert = false) : ISetProgress
{
    public void SetProgress(float t) => target?.Active = t >= 1 != invert;
}

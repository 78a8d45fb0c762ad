namespace Tallymar;

/// Hands the share on as it comes.
public sealed class FillSetProgress(Action<float> setFill) : ISetProgress
{
    public void SetProgress(float t) => setFill(t);

    public void SetFill(float t) => setFill(t);
}

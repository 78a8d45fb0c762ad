namespace Tallymar;

/// Draws a share of a whole, such as the fill of a bar.
public interface ISetProgress
{
    /// 0 to 1.
    void SetProgress(float t);

    /// At once, for what is complete already.
    void SetFill(float t);
}

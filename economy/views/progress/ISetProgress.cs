namespace Tallymar;

/// Draws a share of a whole, such as the fill of a bar.
public interface ISetProgress
{
    /// 0 to 1.
    void SetProgress(float t);

    /// Forgets the shares that are still to be shown. Only those who take their time have any.
    void Reset() { }
}

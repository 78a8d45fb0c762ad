namespace Vistrel;

/// Something that appears and goes, perhaps with an animation that can be waited for.
public interface IDisplayableView
{
    Task Show(CancellationToken token);
    Task Hide(CancellationToken token);
}

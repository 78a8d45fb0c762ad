namespace Vistrel;

/// Hears the back key, which on a desk is Escape.
public interface IAndroidBackListener
{
    Task ListenToBack(CancellationToken cancellationToken);
}

namespace Vistrel;

/// A screen whose view can stand elsewhere than its loader puts it.
public interface IHostedViewController
{
    /// Asked when the screen opens.
    ViewHost? Host { get; set; }
}

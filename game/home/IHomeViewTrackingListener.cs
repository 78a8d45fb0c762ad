namespace Wendlow;

/// Whoever keeps statistics of how far players come.
public interface IHomeViewTrackingListener
{
    void OnOutOfContent();
    void OnLevelUp();
}

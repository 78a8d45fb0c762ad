namespace LiveOps;

/// Content whose result is collected after its period has ended.
public interface IExpireCollectableFeatureContent
{
    bool IsCollectQueued();
    IViewController GetCollectViewController();

    /// Gets the screen of `GetCollectViewController` ready for the result that waits.
    void InitCollect();

    /// Takes the result out of the queue. It pays nothing: that is up to the screen.
    void Collect();
}

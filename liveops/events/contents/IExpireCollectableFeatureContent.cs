namespace LiveOps;

/// Content whose result is collected after its period has ended.
public interface IExpireCollectableFeatureContent
{
    bool IsCollectQueued();
    IViewController GetCollectViewController();

    /// Gets the screen of `GetCollectViewController` ready for the result that waits.
    void InitCollect();

    void Collect();
}

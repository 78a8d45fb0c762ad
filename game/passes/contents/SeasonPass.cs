namespace Wendlow;

/// What both kinds of pass share: they run in seasons, are the item type of their points, and say once that a season is over.
public abstract class SeasonPass : BaseGameEvent, ICappedItemConfig, IActivatedFeatureContent, IUnlockableFeature, IFeature, IExpireCollectableFeatureContent,
    IPassContent, INotificationProvider
{
    bool _isActive;

    public bool IsActive => _isActive && IsUnlocked;
    public bool IsEnabled => Enabled;
    public string? UnlockItemType => UnlockRequirementItemConfig?.TypeName;
    public int MinAmount => 0;

    public bool IsFull => EconomyManager.Current?.AmountOf(this) >= MaxAmount();

    int ICappedItemConfig.MaxAmount => MaxAmount();

    /// The points at which the last tier is complete. She can earn more, but they bring nothing.
    public abstract int MaxAmount();

    public abstract List<int> GetTierGoals();

    public abstract int GetCurrentTier(int amount);

    public abstract int GetNextTierIndex(int amount);

    public abstract int GetCurrentAmount(int amount, int currentTierIndex);

    public (int Current, int Goal, int Tier) ProgressInTier(int amount)
    {
        var next = Math.Max(0, GetNextTierIndex(amount));
        var goal = GetTierGoals().ElementAtOrDefault(next);
        return (amount >= MaxAmount() ? goal : PointsInTier(amount), goal, next);
    }

    /// The rewards that wait for her.
    public abstract int GetNotificationCount();

    public virtual (string? Text, bool Shown) GetNotificationAlert()
    {
        var count = GetNotificationCount();
        return ($"{count}", count > 0);
    }

    /// Her level is asked by `IsUnlocked`.
    public bool GetConditionsEvaluation() => true;

    public abstract void Activate(IFeature feature);

    public abstract void Deactivate(long timestamp);

    public void StartSession(IFeature feature) => _isActive = true;

    public void EndSession(IFeature feature) => _isActive = false;

    /// Where the number of a season that has ended waits for its popup.
    public abstract string ExpiryKey();

    public bool IsCollectQueued() => Preferences.Player.Has(ExpiryKey());

    public abstract IViewController GetCollectViewController();

    public abstract void InitCollect();

    public void Collect()
    {
        if (!IsCollectQueued())
            return;
        Preferences.Player.Remove(ExpiryKey());
        Preferences.Player.Save();
    }

    /// What she has of the tier that she works on, while the pass is not finished.
    protected abstract int PointsInTier(int amount);
}

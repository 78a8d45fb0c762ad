namespace Tallymar;

/// How much of a collection the player has, and whether its reward waits for her or has been paid.
public class CollectionEconomyItemView : RefreshingEconomyItemView
{
    /// On while the collection is complete, also once its reward has been paid.
    public BoolStateChanger? ClaimableStateChanger { get; init; }
    public BoolStateChanger? ClaimedStateChanger { get; init; }

    /// Without one the amount is not written either.
    public ISetProgress? SetProgress { get; init; }

    public ICollectionItemConfig? Config => Factory as ICollectionItemConfig;

    /// Logs what is missing.
    public bool Initialized()
    {
        if (Economy == null)
            Log.Error("_economy not set");
        if (Config == null)
            Log.Error("Config not set");
        return Economy != null && Config != null;
    }

    public void SetProgressBar()
    {
        if (!Initialized())
            return;
        var collection = Config!;
        var tracked = collection.GetTrackedItemAmount(Economy!);
        var max = collection.MaxAmount;
        var share = LimitedEconomyItemView.Share(tracked, max);
        AmountText?.Text = OutOf(tracked, max.GetPrettyNumber());
        // A moving bar would fill up and begin anew.
        if (collection.AllItemsCollected(Economy!) && SetProgress is ImageFillSetProgressAnimated moving)
            moving.SetFill(share);
        else
            SetProgress?.SetProgress(share);
    }

    public void UpdateStateChangers()
    {
        if (!Initialized())
            return;
        var complete = Config!.AllItemsCollected(Economy!);
        ClaimableStateChanger?.SetState(complete);
        ClaimedStateChanger?.SetState(complete && Economy!.GetItem(Config) is TrackItemCollectionCurrencyItem { IsClaimed: true });
    }

    protected override void SetAmountText(int amount)
    {
        if (Initialized() && SetProgress != null)
            SetProgressBar();
    }

    protected override void SetAmount(float amount)
    {
        if (!Initialized())
            return;
        base.SetAmount(amount);
        UpdateStateChangers();
    }
}

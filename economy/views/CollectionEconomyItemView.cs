namespace Tallymar;

/// How much of a collection the player has, and whether its reward waits for her or has been paid.
public class CollectionEconomyItemView : LimitedEconomyItemView
{
    public BoolStateChanger? ClaimableStateChanger { get; init; }
    public BoolStateChanger? ClaimedStateChanger { get; init; }

    public ICollectionItemConfig? Config => Factory as ICollectionItemConfig;

    public override int Amount => Config?.GetTrackedItemAmount(Economy!) ?? 0;
    public override int MaxAmount => Config?.ItemsToTrack.Count ?? 1;

    protected override void SetAmount(float amount)
    {
        base.SetAmount(amount);
        var complete = Config != null && amount >= MaxAmount;
        ClaimableStateChanger?.SetState(complete);
        ClaimedStateChanger?.SetState(complete && Economy!.GetItem(Config) is TrackItemCollectionCurrencyItem { ClaimedReward: true });
    }
}

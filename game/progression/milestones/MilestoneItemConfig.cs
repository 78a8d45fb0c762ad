namespace Wendlow;

/// A goal for the long run. It is reached when a counter is high enough, stays so when the counter falls, and can be claimed once.
public class MilestoneItemConfig : ScriptableObjectItemConfig, ICappedItemConfig
{
    readonly MilestoneBackendData _data;

    public MilestoneItemConfig(MilestoneBackendData data, IReadOnlyList<ItemVisualConfig> visualsTemplate)
    {
        _data = data;
        TypeName = $"quest_{data.Id}";
        DevMenuCategory = "Milestones";
        ItemVisualConfigs =
        [
            .. visualsTemplate.Select(template => template with
            {
                SingularName = data.Title ?? "",
                PluralName = data.Title ?? "",
                Description = data.Description ?? "",
                OnClickViewController = null,
                MinVisibleAmount = 2,
                JsonData = "",
            }),
        ];
    }

    public int MaxAmount => 1;
    public int MinAmount => 0;
    public string? ImageURL => _data.ImageURL;

    /// Null for a counter that the game does not have; it stands at 0 for ever.
    public IItemFactory? Tracker => _data.Tracker.GetItemFactory();

    public MilestoneCurrencyItem Milestone => (MilestoneCurrencyItem)Wallet.Economy.GetItem(this)!;
    public int Progress => Wallet.Economy.AmountOf(Tracker);

    public virtual bool Completed => Progress >= Target || Milestone.Completed;
    public virtual bool Claimed => Milestone.Claimed;
    public virtual bool Claimable => !Claimed && Completed;

    public override Type ItemTransactorType => typeof(MilestoneItemTransactor);

    int Target => _data.TargetAmount;

    public override IEconomyItem Create(int amount) => new MilestoneCurrencyItem(amount, completed: false, TypeName);

    /// Remembers that it was reached.
    public void UpdateCompletion()
    {
        if (!Completed || Milestone is not { Completed: false } stored)
            return;
        stored.Completed = true;
        Wallet.Economy.UpdateItem(stored);
    }

    public float GetNormalizedProgress() => Target < 1 ? 1 : (float)Counted() / Target;

    /// "3/10".
    public string GetProgress() => Counted().OutOf(Target);

    /// Only marks it: whoever claims pays.
    public void Claim() => Wallet.Economy.AddItem(Create(1));

    /// Null stands for a type that the game does not know.
    public List<IEconomyItem?> GetRewards() => [.. (_data.Rewards ?? []).Select(line => line.ItemTypeName.GetEconomyItem(line.Amount))];

    /// Also stores that the goal has been reached, since the counter may fall again.
    int Counted()
    {
        UpdateCompletion();
        return Claimable || Claimed ? Target : Math.Clamp(Progress, 0, Math.Max(0, Target));
    }
}

namespace Tallymar;

/// A balance that does not grow beyond its cap.
public class CappedItemConfig : ScriptableObjectItemConfig, ICappedItemConfig
{
    public int Cap { get; set; } = 100;

    /// The same thing without a cap; the two are counted together. Whoever gives more than has room here gives the rest as this, or it is lost.
    public ScriptableObjectItemConfig? CombinedItemConfig { get; set; }

    public virtual int MaxAmount => OverriddenCap != 0 ? OverriddenCap : Cap;
    public virtual int MinAmount => 0;

    public override Type ItemTransactorType => typeof(CappedItemTransactor);

    /// 0 unless the service has set one.
    protected int OverriddenCap { get; set; }

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);

    /// `json` is one number, which counts instead of the game's own cap; 0 gives that back.
    public override void OverrideConfig(IReadOnlyDictionary<string, IItemFactory> items, string json) => OverriddenCap = Json.Read<int>(json);

    public int CombinedAmountIn(Economy economy) => economy.AmountOf(this) + (CombinedItemConfig is { } other ? economy.AmountOf(other) : 0);

    public int RoomIn(Economy economy) => Math.Max(0, MaxAmount - CombinedAmountIn(economy));

    public void AddToMaxAmount(int amount) => SetMaxAmount(Cap + amount);

    /// Changes the game's own cap in the middle of a run, which is rare enough to stand out in the log.
    public void SetMaxAmount(int amount)
    {
        Log.Error($"CAP = {Cap} new cap = {amount}");
        Cap = amount;
    }
}

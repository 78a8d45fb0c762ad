namespace Tallymar;

/// Base of the counters that show how far a balance is from a limit: "2/3", and a bar.
public abstract class LimitedEconomyItemView : RefreshingEconomyItemView
{
    public ISetProgress? SetProgress { get; init; }
    public BoolStateChanger? IsFullStateChanger { get; init; }

    public abstract int MaxAmount { get; }

    protected override void SetAmountText(int amount)
    {
        if (Economy != null)
            AmountText?.Text = OutOf(amount, MaxAmount);
    }

    protected override void SetAmount(float amount)
    {
        base.SetAmount(amount);
        if (Economy != null)
            SetProgress?.SetProgress(Share(amount, MaxAmount));
    }

    /// Nothing to reach counts as reached.
    internal static float Share(float amount, float goal) => goal > 0 ? amount / goal : amount >= goal ? 1 : 0;
}

namespace Tallymar;

/// A counter that shows how far a balance is from a limit: "2/3", a bar, and another look when it is reached.
public abstract class LimitedEconomyItemView : RefreshingEconomyItemView
{
    public ISetProgress? SetProgress { get; init; }
    public BoolStateChanger? IsFullStateChanger { get; init; }

    public abstract int MaxAmount { get; }

    /// The format gets both numbers.
    protected override string FormatAmount(int amount) => string.Format(AmountFormat == "" ? "{0}/{1}" : Terms.OrText(AmountFormat), amount, MaxAmount);

    protected override void SetAmount(float amount)
    {
        base.SetAmount(amount);
        SetProgress?.SetProgress(Share(amount, MaxAmount));
        IsFullStateChanger?.SetStateAnimated(amount >= MaxAmount, this);
    }

    /// Nothing to reach counts as reached.
    internal static float Share(float amount, float goal) => goal > 0 ? amount / goal : amount >= goal ? 1 : 0;
}

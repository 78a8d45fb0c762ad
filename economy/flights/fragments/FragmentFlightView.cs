namespace Tallymar;

/// Base of the flights that show several pictures of their item.
public abstract class FragmentFlightView : FlightView
{
    protected FragmentFlightView() => Add(Fragments);

    public FragmentCloud Fragments { get; } = new();
    public int MinimumFragments { get; init; } = 1;
    public int MaximumFragments { get; init; } = 12;

    /// Instead of the item's own; set it before `Init`.
    public Picture? Icon { get; set; }

    /// Without one: the middle of the screen.
    public IMoveTarget MoveTarget { get; set; } = new StaticTarget(default);

    public ITriggerEffect? FragmentReachEndEffect { get; set; }
    public ITriggerEffect? FirstFragmentReachEndEffect { get; set; }

    /// Seconds for which the view stays after its flight.
    public float DestroyDelay { get; init; } = 0.5f;

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        Fragments.Lay(Math.Abs((long)item.Amount), MinimumFragments, MaximumFragments, Icon ?? VisualConfig.Icon);
    }
}

namespace Wendlow;

/// A page of the shop that consists of sections, whose entries can change with the day of her own calendar.
public abstract class SectionsViewController<TView> : ContainerFragmentViewController<TView> where TView : Node, IDisplayableView
{
    public IReadOnlyList<BaseContainerFragmentViewController> OfferwallSections { get; set; } = [];

    public DateTime NextRefreshTime => DaySeed.NextRefreshTime;
    public int CurrentSeed => DaySeed.Today(Name);

    public override async Task Deactivate(CancellationToken token)
    {
        if (View.IsAlive())
            View.Active = false;
        foreach (var section in OfferwallSections)
            await section.Deactivate(token);
    }
}

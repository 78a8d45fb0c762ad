namespace Wendlow;

/// Sections as a page of the shop. As the wall of the day it has other entries after midnight.
public class OfferwallFragmentViewController : SectionsViewController<OfferwallView>, INotificationProvider
{
    /// Off for a page that only holds sections: it is never new, and leaves the claims alone.
    public bool IsOfferwall { get; set; }

    bool IsNew => IsOfferwall && WendlowUserDataManager.GetOfferwallSeed() != CurrentSeed;

    public override async Task Unload(CancellationToken token)
    {
        await base.Unload(token);
        foreach (var section in OfferwallSections)
            await section.Unload(token);
    }

    public override async Task Activate(CancellationToken token)
    {
        var seed = CurrentSeed;
        // Before the entries read the claims, or yesterday's would mark them.
        if (IsOfferwall)
            WendlowUserDataManager.SetOfferwallSeed(seed);
        foreach (var section in OfferwallSections)
        {
            (section as IOfferwallSectionFragmentViewController)?.SetSeed(DaySeed.Mix(seed, section.Name));
            section.SetContainer(View.ViewContainer);
            await section.Load(Stack, token);
        }
        View.TimerText?.Init(NextRefreshTime);
        View.Active = true;
        foreach (var section in OfferwallSections)
            await section.Activate(token);
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        foreach (var section in OfferwallSections)
            section.AddActions(stack, containingController, actions, token);
        actions.Add(NowAndThen.Look(() => IsNew, () => Activate(token)));
    }

    public override void InitView(OfferwallView view) { }

    public virtual (string? Text, bool Shown) GetNotificationAlert() => IsOfferwall ? (Terms.Get("NEW"), IsNew) : ("", false);

    public virtual int GetNotificationCount() => IsNew ? OfferwallSections.OfType<OfferwallSectionFragmentViewController>().Sum(it => it.ProductCount) : 0;
}

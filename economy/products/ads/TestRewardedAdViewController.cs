/*
 * Stands in for a real viewer: `ViewAd` pushes this controller onto the flow stack, and what
 * `InternalPush` returns says whether the reward was earned. `StackHandle` has to be set before
 * that.
 */
namespace Tallymar;

/// For developers: a countdown in the place of an advertisement. Whoever closes it at zero has watched one.
public class TestRewardedAdViewController : ManagedResultViewController<bool, TestRewardedAdView>, IRewardedAdViewer
{
    public TestRewardedAdViewController() => ViewLoader = ViewLoader.Template(() => new TestRewardedAdView());

    public FlowStackHandle StackHandle { get; set; } = null!;

    /// Seconds.
    public int MinimumTimeToWait { get; set; } = 5;

    public virtual bool PlacementAvailable(string placement) => true;

    public virtual Task<bool> ViewAd(string productName, string placement, CancellationToken token) => StackHandle.FlowStack!.Push(this);

    public override void InitView(TestRewardedAdView view) { }

    protected override async Task<bool> InternalPush(FlowStack stack, TestRewardedAdView view, CancellationToken token)
    {
        var watched = false;
        var timeLeft = MinimumTimeToWait;
        await RunActions(actions =>
        {
            view.SetTimeLeft(timeLeft);
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, () =>
            {
                // Closing with 1 second left gives false, at 0 true.
                watched = timeLeft < 1;
                Close();
            });
            // Each tick takes one second off, so 5 needs five ticks. At zero no tick is added, and
            // only closing is left.
            if (timeLeft > 0)
                actions.Add("Tick", end => Game.Seconds(1, end), () => timeLeft--);
        });
        return watched;
    }
}

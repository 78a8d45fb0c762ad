namespace Wendlow;

/// Shows the player how far she has come, and what lies ahead.
public sealed class ExperienceLevelsViewController : ManagedViewController<ExperienceLevelsView>, IHUDFilter
{
    public Assets Assets { get; set; } = null!;

    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    public override void InitView(ExperienceLevelsView view)
    {
        var levels = Assets.Items.Experience;
        var points = EconomyManager.Instance.ProgressionCurrencyAmount;
        view.Face = ProfileIconItemView.GetLocalUserAvatar?.IconSprite;
        view.Init(levels, points, levels.TiersReached(points), isLevelUp: false);
    }

    protected override Task InternalPush(FlowStack stack, ExperienceLevelsView view, CancellationToken token) =>
        RunActions(actions => actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close));
}

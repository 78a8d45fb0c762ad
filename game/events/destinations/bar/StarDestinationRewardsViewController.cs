/*
 * Keeps what `Init` is given until the view is there, then hands it over in `InitView`, so `Init`
 * has to be called before each push that should show new values.
 */
namespace Wendlow;

/// Shows what there is to win at the far place that the player visits.
public sealed class StarDestinationRewardsViewController : ManagedViewController<StarDestinationRewardsView>
{
    /// <summary>
    /// Pushed without `Init`, the popup would have no rows and no name.
    /// </summary>
    IReadOnlyList<StarDestinationRewardItem> _tierItems = [];
    string _name = "";
    int _score;

    public void Init(string name, IReadOnlyList<StarDestinationRewardItem> tierItems, int score)
    {
        _name = name;
        _tierItems = tierItems;
        _score = score;
    }

    public override void InitView(StarDestinationRewardsView view) => view.Init(_name, _tierItems, _score);

    public override Task InternalPush(FlowStack stack, StarDestinationRewardsView view, CancellationToken token) =>
        RunActions(actions => actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close));
}

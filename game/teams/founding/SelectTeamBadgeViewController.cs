/*
 * Lets the player mark a badge and returns its index. Init must come first, as it sets the badge
 * that is marked at the start; InitView then makes a cell for each sprite, and InternalPush
 * listens to the cells until the popup closes.
 */
namespace Wendlow;

/// Answers with the badge that was marked last; only the cross takes the choice back.
public sealed class SelectTeamBadgeViewController : ManagedResultViewController<int, SelectTeamBadgeView>
{
    int _currentBadge;

    public SelectTeamBadgeViewController() => ViewLoader = ViewLoader.Template(() => new SelectTeamBadgeView());

    public void Init(int currentBadge) => _currentBadge = currentBadge;

    /// <summary>
    /// A sprite's place in the list becomes the badge's Index. Without sprites there are no cells,
    /// and the result is the number given to Init.
    /// </summary>
    public override void InitView(SelectTeamBadgeView view) => view.TeamItemViewPool.SetForEach(
        (WendlowManager.TeamAvatarSprites ?? []).Select((sprite, index) => new TeamBadgeData(index, sprite) { Selected = index == _currentBadge }),
        (badge, cell) => cell.Init(badge));

    protected override async Task<int> InternalPush(FlowStack stack, SelectTeamBadgeView view, CancellationToken token)
    {
        var chosen = _currentBadge;
        var cells = view.TeamItemViewPool.GetItemViews();
        await RunActions(actions =>
        {
            actions.Add(new FlowAction(view.CloseButton.OnClickAsync, () =>
            {
                // If badge 3 was set at the start and 7 is marked, the cross returns 3 and
                // ConfirmButton returns 7.
                chosen = _currentBadge;
                Close();
            }));
            actions.Add(new FlowAction(view.ConfirmButton.OnClickAsync, Close));
            foreach (var cell in cells)
                actions.Add(new FlowAction(cell.SelectButton.OnClickAsync, () => Mark(cell)));
        });
        return chosen;

        void Mark(TeamBadgeListItemView marked)
        {
            chosen = marked.GetItem()!.Index;
            // Goes through all cells, so that the earlier mark is taken away.
            foreach (var cell in cells)
            {
                var badge = cell.GetItem()!;
                badge.Selected = cell == marked;
                cell.SetSelected(badge.Selected);
            }
        }
    }
}

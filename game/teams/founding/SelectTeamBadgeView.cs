/*
 * Shows a popup with a grid of badges, four to a row, above a button to confirm. TeamItemViewPool
 * starts empty, and the controller fills it when it sets up the view.
 */
namespace Wendlow;

/// All badges that a team can have.
public sealed class SelectTeamBadgeView : DOTweenViewPopupAnimation
{
    public SelectTeamBadgeView()
    {
        var badges = new Grid { Columns = 4, Least = 200, Even = true, Cell = new(200), Gap = new(Gaps.M) };
        TeamItemViewPool = new(badges, () => new());
        var middle = new Row { Justify = Align.Center, Children = [badges] };
        Popup = new(Terms.Get("Teams/ChooseBadge")) { Broad = Sizes.BroadPopup, Children = [middle, ConfirmButton] };
    }

    public ItemViewPool<TeamBadgeListItemView> TeamItemViewPool { get; }
    public PushButton ConfirmButton { get; } = new(Terms.Get("Okay"));
    public Button CloseButton => Popup.Close;
}

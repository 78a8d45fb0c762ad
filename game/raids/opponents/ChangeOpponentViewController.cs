/*
 * Runs the popup that lists possible opponents and returns the one whose raid button was pressed.
 * Init must come before the push, because InitView fills the view from `_players`, and
 * InternalPush then ties its actions to the rows made there.
 */
namespace Wendlow;

/// Answers with the player who is to be raided instead, or with none.
public sealed class ChangeOpponentViewController : ManagedResultViewController<WendlowUserData?, ChangeOpponentView>
{
    IReadOnlyList<WendlowUserData> _players = [];

    public ChangeOpponentViewController() => ViewLoader = ViewLoader.Template(() => new ChangeOpponentView());

    public ProfilePopupViewController ProfilePopupViewController { get; set; } = null!;

    public void Init(IReadOnlyList<WendlowUserData> players) => _players = players;

    public override void InitView(ChangeOpponentView view) => view.Init(_players);

    protected override async Task<WendlowUserData?> InternalPush(FlowStack stack, ChangeOpponentView view, CancellationToken token)
    {
        // Stays null when the popup is closed without a choice, and that is the answer then.
        WendlowUserData? chosen = null;
        await RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            foreach (var row in view.AttackUsers.GetItemViews())
                actions.Add(new FlowAction(row.AttackButton.OnClickAsync, () =>
                {
                    chosen = row.User;
                    Close();
                }));
            // Looking at a profile neither chooses the player nor closes this popup.
            foreach (var row in view.AttackUsers.GetItemViews())
                actions.Add(new FlowAction(row.FaceButton.OnClickAsync, () => stack.Push(ProfilePopupViewController, row.User!.PlayerId!)));
        });
        return chosen;
    }
}
